using Tests.Service;
using Wendlow;
using Wendlow.Content;

namespace Tests.Backend;

/// Settings can be changed from outside, but nothing that is sent can break the game.
public class RemoteValueTests
{
    [Theory]
    // served, developer's own, as flag, as number, as decimal
    [InlineData(null, null, true, 7, 0.5f)]
    [InlineData("", null, true, 7, 0.5f)]
    [InlineData("x", null, true, 7, 0.5f)]
    [InlineData("1", null, true, 1, 1)]
    [InlineData("True", null, true, 1, 0.5f)]
    [InlineData("0", null, false, 0, 0)]
    [InlineData("false", null, false, 0, 0.5f)]
    [InlineData("0", "1", true, 1, 1)]
    [InlineData("0", "x", false, 0, 0)]
    public void What_cannot_be_read_gives_way_to_the_next_best(string? served, string? own, bool flag, int number, float part)
    {
        var settings = new[] { "flag", "number", "part" }.Where(_ => served != null).Select(it => $$"""{"config_key":"{{it}}","config_value":"{{served}}"}""");
        using var server = new SmallServer("200 OK",
            System.Text.Encoding.UTF8.GetBytes($$"""{"success":true,"code":0,"data":[{{string.Join(',', settings)}}]}"""));
        using var loop = new GameLoop();
        foreach (var key in new[] { "flag", "number", "part" })
            Preferences.Device.Set("RemoteConfigOverride_" + key, own);

        FirebaseManager.Declare(new Dictionary<string, string> { ["flag"] = "1", ["number"] = "7", ["part"] = "0.5" });
        loop.Run(() => FirebaseManager.Init(new(server.Address)));

        Assert.Equal((flag, number, part), (FirebaseManager.GetRemoteConfigBoolValue("flag"),
            FirebaseManager.GetRemoteConfigIntValue("number"), FirebaseManager.GetRemoteConfigFloatValue("part")));
    }

    [Fact]
    public async Task The_service_sends_the_table_that_the_game_falls_back_on()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world);
        var defaults = RemoteValues.Texts(GameContent.Shipped);

        anna.Loop.Run(() => FirebaseManager.Init(world.Connection.ForContent()));

        Assert.All(defaults, it => Assert.Equal(it.Value, FirebaseManager.GetRemoteConfigStringValue(it.Key)));
        Assert.Equal([1, 2, 3, 5, 10], FirebaseManager.GetRemoteConfigValue<List<int>>("DiceMultipliers") ?? []);
        Assert.Equal(60, FirebaseManager.GetRemoteConfigValue<DiceSettings>("dice_settings")?.MaxAmount);
        Assert.Null(FirebaseManager.GetRemoteConfigValue<List<int>>("dice_settings"));
        Assert.False(FirebaseManager.HasRemoteConfigValue("EconomyOverride"));
    }

    [Fact]
    public void A_switch_shows_what_it_holds_once_the_service_has_been_asked()
    {
        using var server = new SmallServer("200 OK", """{"success":true,"code":0,"data":[{"config_key":"teams","config_value":"1"}]}"""u8.ToArray());
        using var loop = new GameLoop();
        var switches = new[] { new FirebaseBoolCheck { Field = "teams" }, new FirebaseBoolCheck { Field = "teams", Inverse = true } };
        var page = Engine.Scene.Current.Add(new Node { Children = switches });
        Assert.All(switches, it => Assert.True(it.Shown));

        loop.Run(() => FirebaseManager.Init(new(server.Address)));
        page.Active = false;
        page.Active = true;

        Assert.Equal([true, false], switches.Select(it => it.Shown));
    }
}
