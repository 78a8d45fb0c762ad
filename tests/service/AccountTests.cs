using System.Text.Json.Nodes;
using Wendlow.Server;

namespace Tests.Service;

/// Players keep who they are and what they own, whatever happens to the service.
public class AccountTests
{
    [Fact]
    public async Task A_save_replaces_what_it_sends_and_keeps_the_rest()
    {
        await using var world = await World.Start();
        var caller = await world.Caller().Start();
        Assert.Equal($$"""{"_id":"{{caller.Player}}","useDevMode":false}""", (await Load(caller)).ToJsonString());

        await caller.Save("""{"Username":"Ada\u0007 Löv","Currencies":{"a":1},"PlayerScore":3}""");
        await caller.Save("""{"_id":"0","Currencies":{"b":2.50},"TeamId":null}""");

        var expected = """{"_id":"ID","useDevMode":false,"Username":"Ada Löv","Currencies":{"b":2.50},"PlayerScore":3,"TeamId":null}""";
        Assert.Equal(expected.Replace("ID", caller.Player), (await Load(caller)).ToJsonString(Wendlow.Server.Json.Plain));
    }

    /// U+202E turns what follows around; U+200D joins the signs of one emoji or of a script.
    [Theory]
    [InlineData("\u202Eevil\u200B", "evil")]
    [InlineData(" \u200D\u2060\u0301 ", "Ada")]
    [InlineData("\u3164\u115F\u1160 \uFFA0\u2800\U000E0041", "Ada")]
    [InlineData("Z\u0301\u0302\u0303\u0304\u0305\u0306\u0307a", "Z\u0301\u0302\u0303\u0304a")]
    [InlineData("👩🏽\u200D✈\uFE0F Việt नमस्ते", "👩🏽\u200D✈\uFE0F Việt नमस्ते")]
    public async Task A_name_fits_its_row_and_can_be_seen(string chosen, string kept)
    {
        await using var world = await World.Start();
        var caller = await world.Caller().Start();
        await caller.Save("""{"Username":"Ada"}""");

        await caller.Save($$"""{"Username":"{{chosen}}"}""");

        Assert.Equal(kept, (string?)(await Load(caller))["Username"]);
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("service.json")]
    [InlineData("half of service.json")]
    [InlineData("this machine's key")]
    [InlineData("all keys")]
    public async Task The_next_start_finds_the_player_again(string lost)
    {
        await using var world = await World.Start();
        var caller = await world.Caller().Start();
        await caller.Save("""{"Username":"Ada"}""");
        await world.Stop();
        var file = Path.Combine(world.Folder, "service.json");
        if (lost == "service.json")
            File.Delete(file);
        if (lost == "half of service.json")
            File.WriteAllText(file, File.ReadAllText(file)[..99]);
        if (lost == "this machine's key")
            File.WriteAllText(file, File.ReadAllText(file).Replace("\"local\"", "\"other\""));
        if (lost == "all keys")
            File.WriteAllText(file, """{"Machines":null}""");

        await world.Run();

        var again = world.Caller();
        again.Installation = caller.Installation;
        await again.Start();
        Assert.Equal(caller.Player, again.Player);
        Assert.Equal("Ada", (string?)(await Load(again))["Username"]);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    [Fact]
    public async Task A_sign_in_brings_the_same_player_to_every_machine()
    {
        await using var world = await World.Start();
        var home = await world.Caller().Start();
        var guest = await world.Caller(World.GuestKey).Start();
        var link = $$"""{"FacebookId":"f-1","FacebookIdField":"useDevMode","PlayerKey":"{{home.Player}}"}""";

        Assert.False((bool)(await guest.Post("connect-to-fb-cloud", link, guest.Installation))["success"]!);
        Assert.Equal(home.Player, (string?)(await home.Post("connect-to-fb-device", link, home.Installation))["data"]!["PlayerKey"]);
        await guest.Save("""{"FacebookId":"f-1"}""");
        Assert.Null((await Load(guest))["FacebookId"]);
        Assert.Equal(home.Player, (string?)(await guest.Post("connect-to-fb-cloud", link, guest.Installation))["data"]!["PlayerKey"]);

        await guest.Start();
        Assert.Equal(home.Player, guest.Player);
        Assert.False((bool)(await Load(guest))["useDevMode"]!);

        // An older version does not say which game of its machine is saving.
        foreach (var (game, hasJourney) in new[] { (home, false), (guest, true) })
            Assert.Equal(hasJourney, (bool)(await game.Post("player-data", """{"PlayerScore":3}""", home.Player))["success"]!);
    }

    [Theory]
    [InlineData("her document is lost", true)]
    [InlineData("she has deleted it", false)]
    [InlineData("she is simulated", false)]
    public async Task Nobody_else_comes_back_in_the_name_of_a_player_whose_document_is_gone(string why, bool mayComeBack)
    {
        await using var world = await World.Start();
        var owner = await world.Caller().Start();
        if (why == "she has deleted it")
            Assert.True(new AccountDeletion(world.Documents, world.Clock).Delete(owner.Player, "d"));
        else world.Documents.Delete(Accounts.Players, owner.Player);
        if (why == "she is simulated")
        {
            world.Documents.Delete(Accounts.Installations, owner.Installation);
            world.Documents.Put(Person.Collection, owner.Player, []);
        }

        var thief = await world.Caller(World.GuestKey).Post("player-data", $$"""{"Installation":"{{Accounts.NewId()}}"}""", owner.Player);
        Assert.False((bool)thief["success"]!);
        Assert.Equal(mayComeBack, (bool)(await owner.Save("""{"Username":"Ada"}"""))["success"]!);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Nobody_is_forgotten_because_a_guest_has_named_her_id_as_an_installation(bool isDocumentLostAlone)
    {
        await using var world = await World.Start();
        var file = new WorldFile(world.Folder, world.Clock, world.Log.Add);
        var owner = await world.Caller().Start();
        await owner.Save("""{"Username":"Ada"}""");
        file.CopyDaily();
        var guest = Accounts.NewId();
        await world.Caller(World.GuestKey).Post("player-data", $$"""{"Installation":"{{owner.Player}}","DeviceId":"x"}""", guest);
        Assert.True(new AccountDeletion(world.Documents, world.Clock, file.Forget).Delete(guest, "x"));

        if (isDocumentLostAlone)
            world.Documents.Delete(Accounts.Players, owner.Player);
        else
        {
            await world.Stop();
            Damage.Halve(world.Database);
            await world.Run();
        }

        Assert.True((bool)(await owner.Save("""{"Username":"Ada"}"""))["success"]!);
    }

    [Fact]
    public async Task A_buoy_stops_one_raid()
    {
        await using var world = await World.Start();
        var victim = await world.Caller().Start();
        var raider = await world.Caller(World.GuestKey).Start();
        await victim.Save("""{"Lifebuoys":1,"PlayerScore":50}""");
        var raid = $$"""{"_id":null,"AttackerId":"{{raider.Player}}","PlayerId":"{{victim.Player}}","Local":2,"City":1,"Saved":true,"AttackRange":7.5}""";

        var first = (await raider.Post("attacks", raid))["data"]!;
        var second = (await raider.Post("attacks", raid))["data"]!;
        Assert.Equal((true, false, 1.0), ((bool)first["Saved"]!, (bool)second["Saved"]!, (double)first["AttackRange"]!));
        Assert.False((bool)(await victim.Post("attacks", raid))["success"]!);

        var id = (string)first["_id"]!;
        Assert.False((bool)(await raider.Post("delete", Deletion(raider), id))["success"]!);
        Assert.Equal(2, await Waiting());
        Assert.True((bool)(await victim.Post("delete", Deletion(victim), id))["data"]!);
        Assert.True((bool)(await victim.Post("delete", Deletion(victim), id))["data"]!);
        Assert.Equal(1, await Waiting());

        static string Deletion(Caller caller) => $$"""{"Type":"attacks","UserId":"{{caller.Player}}"}""";
        async Task<int> Waiting() => (int)(await victim.Post("count", $$"""{"Match":{"PlayerId":"$id {{victim.Player}}"},"Type":"attacks"}"""))["data"]!;
    }

    /// The program is killed in the middle of playing, again and again: what was answered is there, and the file is whole.
    [Fact]
    public async Task A_killed_service_keeps_what_it_answered()
    {
        await using var world = await World.Start();
        var caller = await world.Caller().Start();
        await world.Stop();
        var random = new Random(1);
        var answered = 0;
        for (var round = 0; round < 3; round++)
        {
            using var service = await world.RunAlone();
            await caller.Save("{}");
            var kill = Task.Delay(random.Next(50, 300)).ContinueWith(_ => service.Kill());
            try
            {
                while (true)
                {
                    var reply = await caller.Save($$"""{"PlayerScore":{{answered + 1}},"Padding":"{{new string('x', random.Next(50000))}}"}""");
                    Assert.True((bool)reply["success"]!);
                    answered++;
                }
            }
            catch (HttpRequestException)
            {
                await kill;
                await service.WaitForExitAsync();
            }
            using var documents = new WorldFile(world.Folder, world.Clock, world.Log.Add).Open();
            // The last save may have been stored without its answer.
            Assert.InRange((int?)documents.Get("player", caller.Player)!["PlayerScore"] ?? 0, answered, answered + 1);
        }
        Assert.Empty(world.Log);
        Assert.NotEqual(0, answered);
    }

    static async Task<JsonNode> Load(Caller caller) => (await caller.Get("player-data", caller.Player))["data"]!;
}
