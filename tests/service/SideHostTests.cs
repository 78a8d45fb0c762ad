/*
 * Exercises the newsletter, creator, feedback and sign-in addresses of a running service. A test
 * starts its own World, sends encrypted JSON through ContentWireTests.AskEncrypted and checks the
 * decoded code, a fragment of the reply or the number of documents kept. No state passes from one
 * test to another, but within the newsletter test the order of calls matters, because each answer
 * depends on the calls before it.
 */
using System.Text.Json.Nodes;
using Wendlow.Server;

namespace Tests.Service;

/// Newsletter, feedback, creators and the tokens of a sign-in.
public class SideHostTests
{
    static async Task<JsonNode> Ask(World world, string path, string json) => JsonNode.Parse(await ContentWireTests.AskEncrypted(world, path, json))!;

    [Fact]
    public async Task The_newsletter_confirms_after_a_while_and_pays_once()
    {
        await using var world = await World.Start();
        // `more` is spliced in behind the game's name, so it must begin with a comma of its own.
        async Task<int> Code(string word, string more = "") =>
            (int)(await Ask(world, $"newsletter/{word}.php", $$"""{"i":"x","game":"WDLO"{{more}} }"""))["code"]!;

        // To a sign-up 2 says that the address is none, and 4 that it waits to be confirmed. Elsewhere 2 means waiting.
        Assert.Equal(2, await Code("signup", ",\"e\":\"ada@nowhere\""));
        Assert.Equal(4, await Code("signup", ",\"e\":\"ada@example.org\""));
        Assert.Equal(2, await Code("is_confirmed"));
        Assert.NotEqual(0, await Code("claim", ",\"claim\":\"1\""));
        // Moving the clock by 21 seconds is all that turns the waiting 2 into 0 and lets the claim
        // refused above succeed.
        world.Clock.Offset = TimeSpan.FromSeconds(21);
        Assert.Equal(0, await Code("is_confirmed"));
        Assert.Equal(0, await Code("claim", ",\"claim\":\"1\""));
        Assert.Equal(0, await Code("claim", ",\"claim\":\"1\""));
        Assert.Equal(0, await Code("reset"));
        Assert.Equal(3, await Code("is_confirmed"));
        Assert.Equal(1, await Code("claim", ",\"claim\":\"2\""));
    }

    [Theory]
    [InlineData("newsletter/is_confirmed.php", """{"i":"","game":"WDLO"}""", "\"code\":1")]
    [InlineData("creators/validate_code.php", """{"code":" mira "}""", "\"Name\":\"Mira Maps It\"")]
    [InlineData("creators/validate_code.php", """{"code":"nobody"}""", "\"success\":false")]
    [InlineData("sign-in/exchange.php", """{"code":"c"}""", "\"refresh_token\":\"")]
    [InlineData("sign-in/refresh.php", """{"refresh_token":null}""", "\"success\":false")]
    [InlineData("sign-in/refresh.php", """{"refresh_token":"hers"}""", "\"refresh_token\":\"hers\"")]
    public async Task Each_host_answers_what_it_is_asked(string path, string json, string part)
    {
        await using var world = await World.Start();
        Assert.Contains(part, await ContentWireTests.AskEncrypted(world, path, json));
    }

    [Theory]
    [InlineData("feedback/send-feedback.php", """{"feedback":"More cities, please"}""", FeedbackApi.Collection, 2)]
    [InlineData("creators/transaction.php", """{"code":"MIRA","transaction_id":"t"}""", CreatorApi.Purchases, 1)]
    public async Task Every_letter_is_kept_and_every_purchase_once(string path, string json, string collection, int kept)
    {
        await using var world = await World.Start();
        // Both replies are the same, so only the count tells the cases apart: two equal letters
        // make 2 documents, while two purchases with transaction "t" make 1.
        for (var i = 0; i < 2; i++)
            Assert.Equal("""{"success":true,"code":0,"data":0}""", await ContentWireTests.AskEncrypted(world, path, json));
        Assert.Equal(kept, world.Documents.Count(new(collection)));
    }
}
