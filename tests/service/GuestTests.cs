/*
 * Plays host and guest against a world that each networked test starts for itself, to hold what an
 * invitation opens and what stays shut. Guests.Add gives a guest her application key and writes
 * her connection file; world.Caller takes that key, and Start gives the caller a player to speak
 * for. A call for something of another player is answered with code 4. The remaining tests cover
 * the address in invitations, the claim of a running service on its folder, and the command line.
 */
using System.Net;
using System.Net.Http.Json;
using System.Text.Json;
using System.Text.Json.Nodes;
using Wendlow.Content;
using Wendlow.Server;

namespace Tests.Service;

/// A second machine in the same world.
public class GuestTests
{
    [Fact]
    public async Task An_invited_guest_gets_in_with_her_file_counts_once_and_reaches_nothing_of_the_host()
    {
        await using var world = await World.Start();
        var host = await world.Caller().Start();
        await host.Save("""{"Username":"Ada","AppleAccessToken":"secret"}""");
        var page = await world.Http.GetStringAsync($"{world.Connection.Address}i/{host.Player}");
        Assert.Contains($"--invited-by {host.Player}", page);
        Assert.DoesNotContain("Ada", page);
        var file = Path.Combine(world.Folder, "bea.world.json");
        var key = Guests.Add(world.Folder, "bea", file, "127.0.0.1", inviter: null, Assert.Fail).ApplicationKey;
        // She calls once while her inviter is still null, so the second Add meets a guest who
        // exists and has been heard. It must add the inviter and leave her key alone.
        await world.Caller(key).Get("time");
        // Only now does the host enter who has invited her.
        Guests.Add(world.Folder, "bea", file, "127.0.0.1", host.Player, Assert.Fail);

        Assert.Equal(key, JsonSerializer.Deserialize<Connection>(File.ReadAllText(file))!.ApplicationKey);
        var guest = await world.Caller(key).Start();
        // A second start by the same guest: the count of 1 below shows that guests are counted,
        // not starts.
        await world.Caller(key).Start();

        Assert.Equal(4, (int)(await guest.Post("get_invitations.php", """{"claim":"x"}""", host.Player))["code"]!);
        Assert.Equal(4, (int)(await guest.Post("get_code.php", """{"c":"BONVOYAGE","claim":"x"}""", host.Player))["code"]!);
        Assert.Equal(1, (int)(await host.Post("get_invitations.php", """{"claim":"x"}""", host.Player))["data"]!);
        Assert.Equal(4, (int)(await guest.Get("player-data", host.Player))["code"]!);
        Assert.Equal(4, (int)(await guest.Post("player-data", """{"Username":"Eve"}""", host.Player))["code"]!);
        // Here the host's player is named in the body instead of the id of the call, and this way
        // is shut as well.
        Assert.Equal(4, (int)(await guest.Post("recovery-resume", $$"""{"PlayerKey":"{{host.Player}}"}""", guest.Installation))["code"]!);
        Assert.Equal(4, (int)(await guest.Post("connect-to-fb-device", $$"""{"FacebookId":"f","PlayerKey":"{{host.Player}}"}"""))["code"]!);
        var seen = (await guest.Post("find", """{"Type":"player"}""")).ToJsonString();
        Assert.Contains("Ada", seen);
        Assert.DoesNotContain("secret", seen);
        // The host's installation under the guest's key must not lead to the host's player.
        guest.Installation = host.Installation;
        Assert.NotEqual(host.Player, (await guest.Start()).Player);
    }

    [Fact]
    public async Task A_world_that_listens_to_the_network_invites_to_an_address_that_others_reach()
    {
        await using var world = await World.Start();
        world.Http.DefaultRequestHeaders.Add("Ravov-V2", "True");
        Assert.Equal("", await Link());
        await world.Stop();
        // Listen is set between Stop and Run, so that the next start takes it up.
        world.Listen = IPAddress.Any;
        await world.Run();
        Assert.Matches(@"^http://[\d.]+:\d+/i/$", await Link());

        async Task<string?> Link()
        {
            var values = await world.Http.GetFromJsonAsync<JsonObject>($"{world.Connection.Address}go/get_remote_config.php");
            return (string?)values!["data"]!.AsArray().Single(it => (string?)it!["config_key"] == "InvitationLinkBase")!["config_value"];
        }
    }

    [Fact]
    public async Task A_folder_is_served_once_and_the_game_finds_its_service()
    {
        await using var world = await World.Start();
        await Assert.ThrowsAsync<WorldTakenException>(() => Wendlow.Server.Service.Start(world.Folder));
        Assert.Equal(world.Connection, Wendlow.Server.Service.Find(world.Folder));
    }

    /// <summary>
    /// Read answers null for what it refuses: an option without its value, an unreadable address, a
    /// missing guest name, or names like "local" and "../anna".
    /// </summary>
    [Theory]
    [InlineData("--folder a --listen 0.0.0.0", true)]
    [InlineData("guest anna --address den.local", true)]
    [InlineData("--listen nonsense", false)]
    [InlineData("--folder", false)]
    [InlineData("guest", false)]
    [InlineData("guest local", false)]
    [InlineData("guest ../anna", false)]
    public void Only_arguments_that_make_sense_are_taken(string line, bool taken) => Assert.Equal(taken, Arguments.Read(line.Split(' ')) != null);
}
