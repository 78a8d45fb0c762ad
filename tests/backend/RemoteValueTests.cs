/*
 * Checks how FirebaseManager finds a setting: a developer's override comes before the value from
 * the service, and that before the default given to Declare. Serving sets up a small server with a
 * table of settings, and Start points the game's services at it and runs Init. FirebaseManager is
 * static, so each test declares and serves what it needs before it reads. The tests also cover
 * what hangs on these values: switches on a page, trials and the developer's menu.
 */
using Tests.Service;
using Wendlow;
using Wendlow.Content;
using static Olvix.FirebaseOverrideDevMenuTabController;

namespace Tests.Backend;

/// Settings can be changed from outside, but nothing that is sent can break the game.
public class RemoteValueTests
{
    /// <summary>
    /// The defaults are 1, 7 and 0.5, so a row that expects true, 7 and 0.5 has fallen through to
    /// them. An override of "x" cannot be read and leaves the served 0 in force. Where nothing is
    /// served, an override of "0" changes nothing either.
    /// </summary>
    [Theory]
    // served, developer's own, as flag, as number, as decimal
    [InlineData(null, null, true, 7, 0.5f)]
    [InlineData("", null, true, 7, 0.5f)]
    [InlineData("null", null, true, 7, 0.5f)]
    [InlineData("x", null, true, 7, 0.5f)]
    [InlineData("1", null, true, 1, 1)]
    [InlineData("True", null, true, 1, 1)]
    [InlineData("0", null, false, 0, 0)]
    [InlineData("false", null, false, 0, 0)]
    [InlineData("0", "1", true, 1, 1)]
    [InlineData("0", "x", false, 0, 0)]
    [InlineData(null, "0", true, 7, 0.5f)]
    public void What_cannot_be_read_gives_way_to_the_next_best(string? served, string? own, bool flag, int number, float part)
    {
        // Null leaves the settings out of the table, which is another case than serving them
        // without a text.
        using var server = served == null ? Serving() : Serving(("flag", served), ("number", served), ("part", served));
        using var loop = new GameLoop();
        // One text goes to all three keys, so that each row tests it as flag, whole number and
        // decimal.
        foreach (var key in new[] { "flag", "number", "part" })
            Preferences.Device.Set("RemoteConfigOverride_" + key, own);

        FirebaseManager.Declare(new Dictionary<string, string> { ["flag"] = "1", ["number"] = "7", ["part"] = "0.5" });
        loop.Run(() => Start(server));

        Assert.Equal((flag, number, part), (FirebaseManager.GetRemoteConfigBoolValue("flag"),
            FirebaseManager.GetRemoteConfigIntValue("number"), FirebaseManager.GetRemoteConfigFloatValue("part")));
    }

    [Fact]
    public async Task The_service_sends_the_table_that_the_game_falls_back_on()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world);
        var defaults = RemoteValues.Texts(GameContent.Shipped);

        // Anna is never started: only Init runs on her loop, so the values do not depend on a
        // document.
        anna.Loop.Run(() => FirebaseManager.Init(world.Connection.ForContent()));

        Assert.All(defaults, it => Assert.Equal(it.Value, FirebaseManager.GetRemoteConfigStringValue(it.Key)));
        Assert.Equal([1, 2, 3, 5, 10], FirebaseManager.GetRemoteConfigValue<List<int>>("DiceMultipliers") ?? []);
        Assert.Equal(60, FirebaseManager.GetRemoteConfigValue<DiceSettings>("dice_settings")?.MaxAmount);
        // A record read as the wrong type gives null and does not throw.
        Assert.Null(FirebaseManager.GetRemoteConfigValue<List<int>>("dice_settings"));
        Assert.False(FirebaseManager.HasRemoteConfigValue("EconomyOverride"));
    }

    [Fact]
    public void A_switch_shows_what_it_holds_once_the_service_has_been_asked()
    {
        using var server = Serving(("teams", "1"));
        using var loop = new GameLoop();
        // Two switches on one field, the second reversed, so at most one of them should show once
        // the value is known.
        var switches = new[] { new FirebaseBoolCheck { Field = "teams" }, new FirebaseBoolCheck { Field = "teams", Inverse = true } };
        var page = Scene.Current.Add(new Node { Children = switches });
        Assert.All(switches, it => Assert.True(it.Shown));

        loop.Run(() => Start(server));
        // The switches take up the new value when their page is shown again, so it is turned off
        // and on.
        page.Active = false;
        page.Active = true;

        Assert.Equal([true, false], switches.Select(it => it.Shown));
    }

    [Fact]
    public void A_record_is_parsed_once_and_what_is_wrong_with_it_is_said_once()
    {
        // The list is cut off and cannot be parsed, so the declared [3] must take its place.
        using var server = Serving(("steps", "[1,2"));
        using var loop = new GameLoop();
        var errors = new List<string>();
        loop.Logged += line => errors.AddRange(line.Level == LogLevel.Error ? [line.Text] : []);
        FirebaseManager.Declare(new Dictionary<string, string> { ["steps"] = "[3]" });
        loop.Run(() => FirebaseManager.Init(new(server.Address)));

        Assert.Equal([3], FirebaseManager.GetList<int>("steps")!);
        // Both ways of reading share one parsed list. Whoever changes it changes it for the others
        // too.
        Assert.Same(FirebaseManager.GetList<int>("steps"), FirebaseManager.GetRemoteConfigValue<List<int>>("steps"));
        Assert.Null(FirebaseManager.GetList<int>("nothing"));
        // The setting was read three times by now, but the broken text is reported once.
        Assert.StartsWith("Could not get value steps in type ", Assert.Single(errors));
        // A setting that is neither served nor declared reads as false or -1.
        Assert.Equal((false, -1), (FirebaseManager.GetRemoteConfigBoolValue("nothing"), FirebaseManager.GetRemoteConfigIntValue("nothing")));
        // Neither served nor declared here, so the 5 is built in. It is the limit that keeps
        // log_event6 from being offered in the next test.
        Assert.Equal(5, FirebaseManager.GetRemoteConfigIntValue("max_log_event_id"));
        Assert.False(FirebaseManager.Initialized);
    }

    [Fact]
    public void What_the_service_changes_while_the_game_runs_arrives_by_itself_and_trials_are_offered_again()
    {
        using var server = Serving(("price", "1"), ("log_event2", "trial"), ("log_event6", "beyond the last"));
        using var loop = new GameLoop();
        var trials = new List<string>();
        loop.Run(() => Start(server, async trial => trials.Add(trial)));
        Assert.Equal(1, FirebaseManager.GetRemoteConfigIntValue("price"));

        // Only the server's answer changes. The test calls nothing to refresh, so the game has to
        // ask again by itself while the loop steps.
        server.Answer("200 OK", Table(("price", "2"), ("log_event2", "trial")));
        loop.StepUntil(() => FirebaseManager.GetRemoteConfigIntValue("price") == 2, 700);

        // Offered once at the start and once after the refresh, although its value stayed the
        // same. The text of log_event6 never turns up.
        Assert.Equal(["trial", "trial"], trials);
    }

    [Fact]
    public void A_developer_overrides_a_flag_at_once_and_a_text_with_the_next_switch()
    {
        using var server = Serving(("teams", "1"), ("greeting", "Hello"));
        using var loop = new GameLoop();
        loop.Run(() => Start(server));
        var tab = new FirebaseOverrideDevMenuTabController
        {
            ConfigOverridables = [new("teams", RemoteConfigSettingType.Bool), new("greeting", RemoteConfigSettingType.String)],
        };
        var rows = tab.GetTabData().Content;
        tab.Init(FirebaseManager.RefreshRemoteConfig);
        var teams = new FirebaseBoolConfigCondition("teams");

        // Row 0 is teams and row 1 greeting. Place 0 switches the override on or off, and place 1
        // holds its value.
        T Item<T>(int row, int place) where T : DevMenuItem => (T)((DevMenuLayoutItem)rows[row]).Items[place];
        void Switch(int row, int place, bool on) => Item<DevMenuToggleItem>(row, place).OnToggleAction!(on);

        // Only prepares the value false. The override itself is still off, so teams stays true
        // below.
        Switch(0, 1, false);
        Item<DevMenuInputItem>(1, 1).SetText("Hej");
        // Entering a text has turned on the override of its row, but the game reads the old
        // greeting until the next refresh.
        Assert.True(teams.Evaluate() && Item<DevMenuToggleItem>(1, 0).GetState());
        Assert.Equal("Hello", FirebaseManager.GetRemoteConfigStringValue("greeting"));

        // Turning on the override of teams refreshes the settings, and that also brings the
        // greeting entered before.
        Switch(0, 0, true);
        Assert.False(teams.Evaluate());
        Assert.Equal("Hej", FirebaseManager.GetRemoteConfigStringValue("greeting"));

        Switch(0, 0, false);
        Assert.True(teams.Evaluate());
    }

    /// <summary>
    /// Wraps the settings as the service does: a success flag, and a list of keys with their values
    /// as text.
    /// </summary>
    static byte[] Table(params (string Key, string Value)[] settings) => System.Text.Encoding.UTF8.GetBytes(
        Json.Write(new { success = true, data = settings.Select(it => new { config_key = it.Key, config_value = it.Value }) }));

    static SmallServer Serving(params (string, string)[] settings) => new("200 OK", Table(settings));

    /// <summary>
    /// Sets Services before Init, with the same backend in both. The task has to run on a GameLoop,
    /// as the callers do with loop.Run.
    /// </summary>
    static Task Start(SmallServer server, FirebaseManager.SetStringDelegate? logABTest = null)
    {
        var content = new ContentBackend(server.Address);
        FirebaseManager.Services = new LocalMobileServices(content, new(new(null, "", "", false, server.Address)));
        return FirebaseManager.Init(content, logABTest: logABTest);
    }
}
