using Wendlow;
using Wendlow.Server;

namespace Tests.Profile;

public sealed class UserSettingsTests : MenuGame
{
    // The other language has English numbers, since all games that run side by side share a culture.
    public UserSettingsTests() => Prepare = () =>
        Terms.Add("en-GB", new Dictionary<string, string> { ["Language/Name"] = "Pirate", ["Roll"] = "Heave" });

    static UserSettingsView Settings => Scene.First<UserSettingsView>()!;

    [Fact]
    public void The_switches_take_effect_at_once()
    {
        OpenSettings();
        Assert.Equal([true, true, true, false],
            new[] { Settings.MusicToggle, Settings.SfxToggle, Settings.HapticToggle, Settings.BatteryToggle }.Select(it => it.On));
        foreach (var toggle in new[] { Settings.MusicToggle, Settings.HapticToggle, Settings.BatteryToggle })
        {
            Player.Tap(toggle);
            Player.Wait(0.5f);
        }
        Assert.Equal((true, false, false, 30), (SettingsData.IsMusicMuted, SettingsData.IsSfxMuted, SettingsData.IsHapticEnabled, Window.FrameRate));
        Player.Tap(Settings.SfxToggle);
        Assert.True(SettingsData.IsSfxMuted);

        Player.Tap(Settings.MusicSlider);
        Assert.True(Settings.MusicToggle.On);
        var chosen = Settings.MusicSlider.Value;
        for (var i = 0; i < 2; i++)
        {
            Player.Tap(Settings.MusicToggle);
            Player.Wait(0.5f);
        }
        Assert.Equal(chosen, Settings.MusicSlider.Value, 0.01);
        Choose("Copy");
        Assert.Equal(OlvixApi.PlayerID, Clipboard.Text);
    }

    [Fact]
    public void A_switch_counts_also_while_the_screen_waits_for_the_service()
    {
        OpenSettings();
        Preferences.Device.Set("Kolvane_Device_Id", "another");
        Choose("Delete my account");
        Settings.ConfirmDeleteAccountButton.Press();
        Settings.HapticToggle.Press();
        Assert.False(SettingsData.IsHapticEnabled);
    }

    [Fact]
    public void Another_language_begins_the_game_anew_and_loses_nothing()
    {
        OpenSettings();
        SetBalance(Items.Cash, 777);
        Player.Tap("Pirate");
        Player.WaitFor("Heave");
        Assert.Equal(777, Owned("Cash"));
        Assert.True(Player.Sees("Board"));
    }

    [Fact]
    public void A_deleted_player_is_gone_and_stays_gone()
    {
        OpenSettings();
        var player = OlvixApi.PlayerID;
        SettingsData.IsHapticEnabled = false;
        (string Collection, string Field)[] traces = [(FeedbackApi.Collection, "player"), (Agenda.Collection, "Player")];
        WaitFor(world =>
        {
            foreach (var (collection, field) in traces)
                world.Documents.Put(collection, "hers", new() { [field] = player, ["Due"] = long.MaxValue });
            return Task.CompletedTask;
        });
        Choose("Delete my account");
        Choose("Keep it");
        Choose("Delete my account");
        SetBalance(Items.Cash, 777);
        Player.Tap("Delete for good");
        Player.WaitFor("Account deleted");
        // The document is looked at every half minute, but must not be saved again.
        Player.Wait(40);
        Assert.True(SettingsData.IsHapticEnabled);

        Player.Tap("Begin a new journey");
        Loop.StepUntil(() => WendlowUserDataManager.HasData);
        Assert.NotEqual(player, OlvixApi.PlayerID);
        WaitFor(world =>
        {
            Assert.Null(world.Documents.Get(Accounts.Players, player));
            Assert.All(traces, trace => Assert.Null(world.Documents.Get(trace.Collection, "hers")));
            return Task.CompletedTask;
        });
    }

    [Fact]
    public void A_refused_deletion_says_so_and_changes_nothing()
    {
        OpenSettings();
        var player = OlvixApi.PlayerID;
        Preferences.Device.Set("Kolvane_Device_Id", "another");
        Choose("Delete my account");
        Player.Tap("Delete for good");
        Loop.StepUntil(() => Settings.FindAll<Label>().Any(label => label.Text.Contains("could not be deleted")));
        Assert.Equal(player, OlvixApi.PlayerID);
    }

    void OpenSettings()
    {
        BeginAtHome();
        OpenMenu();
        Choose("Settings");
    }
}
