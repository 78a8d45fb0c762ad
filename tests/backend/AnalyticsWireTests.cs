using System.Text;

namespace Tests.Backend;

/// Whatever the analytics service says, the game goes on.
public class AnalyticsWireTests
{
    [Theory]
    [InlineData("200 OK", """{"success":true,"error":null}""", true, null)]
    [InlineData("200 OK", """{"error":"full"}""", true, "Kolvane: Error received from log_event.php")]
    [InlineData("200 OK", "[1]", false, "Kolvane: Error received from log_event.php")]
    [InlineData("200 OK", "Hello", false, "Kolvane: Error received from log_event.php")]
    [InlineData("200 OK", "", false, "Kolvane: Unparceable json from log_event.php")]
    [InlineData("500 Broken", "{}", false, "Kolvane: No answer from log_event.php")]
    public void Only_an_object_is_an_answer(string status, string body, bool answered, string? complaint)
    {
        using var server = new SmallServer(status, Encoding.UTF8.GetBytes(body));
        using var loop = new GameLoop();
        string? logged = null;
        loop.Logged += line => logged = line.Text.Split('?')[0];
        var www = new KolvaneWww(new(null, "00c0ffee", "0123456789abcdef0123456789abcdef01234567", Logging: true, server.Address));

        loop.Run(async () => Assert.Equal(answered, await www.Post("log_event.php?v=2", new() { ["token"] = "mine", ["none"] = null }) != null));

        Assert.Equal(complaint, logged);
        // The signature of "00c0ffee" alone: that token takes the place of "mine", and a field without a value is left out.
        Assert.StartsWith("POST /log_event.php?v=2&auth=6ae900c8f356fe3242b785895b3afb000369730b ", server.Asked);
    }
}
