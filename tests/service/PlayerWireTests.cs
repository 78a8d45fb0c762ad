/*
 * Checks the encrypted calls for player data down to their bytes, and the refusals for calls that
 * are forged, broken or too large. A request is built by hand from caller.Envelope, which signs,
 * packs and encrypts, then sent with caller.Answer and opened with the vector it was sent with.
 * World.Clock shifts time for the whole service, while StoppedClock drives Repeats alone to hit
 * its limits exactly.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Text;
using Wendlow.Server;

namespace Tests.Service;

/// What goes over the wire between the game and its player data, and what is turned away.
public class PlayerWireTests
{
    /// <summary>
    /// Fixed, because an answer can be compared byte by byte only if the vector is the same each
    /// time.
    /// </summary>
    static readonly byte[] Vector = [.. Enumerable.Range(0, 16).Select(it => (byte)it)];

    [Fact]
    public async Task Answers_recorded_calls_to_the_byte()
    {
        await using var world = await World.Start(documents =>
        {
            // The expected answer to count depends on these documents. Ids are 24 hexadecimal
            // digits with leading zeros: 1199 ends in 4af.
            for (var i = 0; i < 1200; i++)
                documents.Put("player", $"{i:x24}", new() { ["useDevMode"] = false, ["Username"] = "P" + i });
        });
        var caller = world.Caller();
        // Tokens and body are written out instead of computed, so a change to signing or
        // encryption fails here, even if both sides of the service still agree with each other.
        var time = caller.Envelope.Headers(HttpMethod.Get, "time", "35835d39acc59e5cf1b6cc628713640765ba2b1e", "", 1767225600, Vector);
        var count = caller.Envelope.Headers(HttpMethod.Post, "count", "ce10c94035a57f856a8f294b274169b39e8c370b", "", 1767225600, Vector);
        count.Content = new StringContent("+HuZwAw6MNznmqBsL2bIvqrjF4TabXNRpPS3E7BnNNW2Nx1AIu4O2qG3bKOcFigVeFkd6KTfKbpykv2eoTKssdmWLXZHVsscj6vFsue3dPY=");

        var (body, encrypted) = await caller.Answer(time);
        var now = (long)caller.Envelope.Open(body, encrypted, Vector)["data"]!["TimeUtc"]!;

        Assert.InRange(DateTimeOffset.UtcNow.ToUnixTimeSeconds() - now, 0, 5);
        Assert.Equal(("UXTvAjN+WuA4fYshvTAHKYUrKUDOXnOvpftDZF6pnUdJxgaNyHRLU/XN5Njwfcve", true), await caller.Answer(count));
    }

    /// Each case: what is sent instead of an honest save, and the number of the refusal.
    public static TheoryData<string, int> Attacks => new()
    {
        { "wrong token", 3 },
        { "foreign application key", 3 },
        { "changed body", 3 },
        { "another player's key", 4 },
        { "another machine's player", 4 },
        { "unknown endpoint", 1 },
        { "no vector", 2 },
        { "no base64", 2 },
        { "broken gzip", 2 },
        { "broken JSON", 2 },
        { "a list", 2 },
        { "too deep", 2 },
        { "a member twice", 2 },
        { "zeros that unpack to 64 MB", 2 },
        { "100 MB", 2 },
        { "a text as score", 2 },
    };

    [Theory]
    [MemberData(nameof(Attacks))]
    public async Task Refuses_in_its_own_words_and_changes_nothing(string attack, int code)
    {
        await using var world = await World.Start();
        var victim = await world.Caller().Start();
        await victim.Save("""{"Username":"Ada","AppleAccessToken":"secret-token"}""");
        // Drops what the victim's calls may have logged. The guest's start below must then leave
        // no line, for exactly one is expected at the end.
        world.Log.Clear();
        var guest = await world.Caller(World.GuestKey).Start();
        var caller = victim;
        var endpoint = "player-data";
        var json = """{"Username":"Eve","AppleAccessToken":"stolen"}""";
        var id = victim.Player;
        if (attack == "foreign application key")
            caller = world.Caller(new string('f', 40));
        if (attack == "another player's key")
            caller = guest;
        // The reverse of the case above: the key is good, but the player belongs to the guest's
        // machine.
        if (attack == "another machine's player")
            id = guest.Player;
        // Written to the log as it came, this line break would split the entry in two.
        if (attack == "unknown endpoint")
            endpoint = "drop\ntables";
        if (attack == "broken JSON")
            json = """{"Username":"Eve""";
        if (attack == "a list")
            json = """["Username"]""";
        if (attack == "too deep")
            json = $$"""{"Username":{{new string('[', 100)}}{{new string(']', 100)}}}""";
        if (attack == "a member twice")
            json = """{"Username":"Eve","Username":"Eva"}""";
        if (attack == "a text as score")
            json = """{"Username":"Eve","PlayerScore":"zzz"}""";
        // Signed over the honest text before the body is exchanged. That makes "changed body" a
        // wrong signature, code 3, while bodies that cannot be unpacked get code 2.
        var token = caller.Envelope.Token(endpoint, json, id, 7);
        var request = caller.Envelope.Headers(HttpMethod.Post, endpoint, attack == "wrong token" ? new string('0', 40) : token, id, 7, Vector);
        if (attack == "no vector")
            request.Headers.Remove("payload-session");
        // Close packs and encrypts, Encrypt leaves out the packing. The 64 MiB of zeros are small
        // on the wire and grow when unpacked; the 100 MiB are large on the wire already.
        request.Content = new StringContent(attack switch
        {
            "changed body" => caller.Envelope.Close("""{"Username":"Eva"}"""u8.ToArray(), Vector),
            "no base64" => "<html>",
            "broken gzip" => caller.Envelope.Encrypt("not packed at all"u8.ToArray(), Vector),
            "zeros that unpack to 64 MB" => caller.Envelope.Close(new byte[64 << 20], Vector),
            "100 MB" => new string('A', 100 << 20),
            _ => caller.Envelope.Close(Encoding.UTF8.GetBytes(json), Vector),
        });

        var (body, encrypted) = await caller.Answer(request);

        Assert.Equal($$"""{"success":false,"code":{{code}},"id":null,"data":null}""", caller.Envelope.Open(body, encrypted, Vector).ToJsonString());
        var line = Assert.Single(world.Log);
        Assert.DoesNotContain('\n', line);
        foreach (var secret in new[] { "secret-token", "Eve", token, World.ApplicationKey, World.ApiSecret })
            Assert.DoesNotContain(secret, line);
        Assert.Equal("Ada", (string?)(await victim.Get("player-data", victim.Player))["data"]!["Username"]);
        // The guest's player was the target in one of the cases, so it too must have stayed
        // without a name.
        Assert.Null((await guest.Get("player-data", guest.Player))["data"]!["Username"]);
    }

    [Fact]
    public async Task Only_this_machine_is_heard()
    {
        await using var world = await World.Start();
        var port = new Uri(world.Connection.Address).Port;
        var doors = IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Where(it => it.Port == port).ToArray();
        // Assert.All passes on an empty list, so a listener must be found first.
        Assert.NotEmpty(doors);
        Assert.All(doors, it => Assert.True(IPAddress.IsLoopback(it.Address)));
    }

    [Fact]
    public async Task A_repeated_call_gets_the_first_answer()
    {
        await using var world = await World.Start();
        var caller = world.Caller();
        var first = await StartAfter(0);
        var repeated = await StartAfter(2);
        var late = await StartAfter(70);

        Assert.Equal(first, repeated);
        Assert.NotEqual(first, late);

        // Seconds and installation are set back each time so that the calls are signed alike. The
        // offset replaces the former one: the calls lie at 0, 2 and 70 seconds, and at 70 the
        // first answer is forgotten.
        async Task<string> StartAfter(int seconds)
        {
            world.Clock.Offset = TimeSpan.FromSeconds(seconds);
            caller.Seconds = 1767225600;
            caller.Installation = "";
            return (await caller.Start()).Player;
        }
    }

    // Signatures count in seconds, so two equal wishes of one second look the same.
    [Theory]
    [InlineData(0.9, false)]
    [InlineData(1, true)]
    [InlineData(59, true)]
    [InlineData(60, false)]
    public void A_repeat_comes_a_second_later_at_the_earliest(double seconds, bool known)
    {
        var clock = new StoppedClock();
        var repeats = new Repeats(clock);
        repeats.Keep("token", [1]);
        // An answer is known from one second after it was kept until just before sixty.
        clock.Now += TimeSpan.FromSeconds(seconds);
        Assert.Equal(known, repeats.Find("token") != null);
    }

    sealed class StoppedClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = DateTimeOffset.UnixEpoch;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
