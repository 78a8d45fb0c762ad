using System.Globalization;
using Tallymar;
using Tests.Backend;
using Tests.Service;
using Tests.Startup;
using Wendlow;
using Wendlow.Server;

namespace Tests.Safekeeping;

/// After damage the same player plays on if anything of hers is left, and is told once what has happened.
public sealed class RecoveryTests : WholeGame
{
    /// After the first the world is set back as a whole, after the second only her document.
    static readonly Dictionary<string, Action<string>> Mishaps = new()
    {
        ["halved"] = Damage.Halve,
        ["a wrong letter"] = file => Damage.Replace(file, "\"Currencies\":", "\"Currancies\":"),
    };

    public static TheoryData<string> MishapNames => [.. Mishaps.Keys];

    [Theory]
    [MemberData(nameof(MishapNames))]
    public void A_damaged_world_goes_on_from_its_copy(string mishap)
    {
        var player = PlayAsAnna();
        var day = DateTime.Now.AddDays(-3);
        WaitFor(async world =>
        {
            await world.Stop();
            new WorldFile(world.Folder, new WorldClock { Offset = day - DateTime.Now }, world.Log.Add).CopyDaily();
            Mishaps[mishap](world.Database);
            await world.Run();
        });

        Begin();
        Player.WaitFor(text => text.Contains(day.ToString("d MMMM yyyy", CultureInfo.InvariantCulture)));
        Player.Tap("Go on");

        AssertPlaysOn(player);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_an_open_game_still_has_is_not_lost_with_the_worlds_file(bool closesSoon)
    {
        PlayAsAnna();
        WaitFor(world =>
        {
            new WorldFile(world.Folder, world.Clock, world.Log.Add).CopyDaily();
            return Task.CompletedTask;
        });
        Begin();
        Player.WaitFor("Roll");
        Wallet.Economy.AddItem("Cash".GetEconomyItem(5000));
        var cash = Owned("Cash");
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        WaitFor(async world =>
        {
            await world.Stop();
            Damage.Halve(world.Database);
            await world.Run();
        });
        if (closesSoon)
        {
            App.Quit();
            Loop.StepUntil(() => App.Over);
        }
        else
        {
            // Nobody touches the game, and then it is killed.
            Player.Wait(35);
            Loop.Restart(() => Task.CompletedTask);
            Loop.Step();
        }

        Begin();
        Player.WaitFor("Roll");
        Assert.Equal((cash, false), (Owned("Cash"), Player.Sees("Journey restored")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_stands_open_brings_back_a_journey_that_no_copy_knows(bool isFirstQuestionLost)
    {
        var player = PlayAsAnna();
        using var line = BeginOnBadLine(() => false, "player-data-missed");
        Player.WaitFor("Roll");
        // The game has just looked whether anything is missed, and does so again in half a minute.
        Loop.StepUntil(() => line.Calls.Count(it => it == "GET player-data-missed") == 2);
        WaitFor(async world =>
        {
            await world.Stop();
            Damage.Halve(world.Database);
            await world.Run();
        });
        // The game sends this call twice before it gives up.
        var asked = 0;
        line.Faults = call => isFirstQuestionLost && call.Contains("missed") && asked++ < 2 ? Fault.CallIsLost : Fault.None;
        // Nobody touches the game, and then it is killed.
        Player.Wait(isFirstQuestionLost ? 45 : 35);
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();

        Begin();
        AssertPlaysOn(player);
    }

    [Fact]
    public void Without_a_copy_she_hears_that_a_new_journey_begins()
    {
        var player = PlayAsAnna();
        WaitFor(async world =>
        {
            await world.Stop();
            Damage.Halve(world.Database);
            await world.Run();
        });

        Begin();
        Player.WaitFor("Journey lost");
        Player.Tap("Go on");
        Player.WaitFor("Roll");

        Assert.NotEqual(player, OlvixApi.PlayerID);
    }

    [Fact]
    public void With_a_wrong_letter_and_no_copy_she_plays_on_and_hears_that_something_may_be_missing()
    {
        var player = PlayAsAnna();
        WaitFor(async world =>
        {
            await world.Stop();
            Mishaps["a wrong letter"](world.Database);
            await world.Run();
        });

        Begin();
        Player.WaitFor("Journey damaged");
        Player.Tap("Go on");

        AssertPlaysOn(player);
    }

    [Fact]
    public void Without_preferences_she_is_offered_her_journey_and_the_back_key_does_not_give_it_up()
    {
        var player = PlayAsAnna();
        Preferences.Device.Clear();

        Begin();
        Player.WaitFor(text => text.Contains("Anna"));
        Player.Strike(Key.Escape);
        Player.WaitFor("Begin anew?");
        Player.Strike(Key.Escape);
        Player.Tap("Go on with it");

        AssertPlaysOn(player);
    }

    [Fact]
    public void A_journey_that_she_has_turned_down_is_not_offered_after_a_deletion_either()
    {
        var anna = PlayAsAnna();
        Preferences.Device.Clear();
        Begin();
        Player.Tap("Begin anew");
        Player.Tap("Yes, begin anew");
        Player.WaitFor("Roll");
        var second = OlvixApi.PlayerID;
        Assert.NotEqual(anna, second);

        Loop.Run(async () => Assert.True(await KolvaneAnalytics.Instance!.RequestAccountDeletion(second, "")));
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        Preferences.Device.Clear();
        Begin();

        Player.WaitFor("Roll");
        Assert.DoesNotContain(OlvixApi.PlayerID, new[] { anna, second });
    }

    /// Plays and saves as Anna, closes the game, and gives her id.
    string PlayAsAnna()
    {
        BeginAtHome();
        WendlowUserDataManager.Data.Username = "Anna";
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        var player = OlvixApi.PlayerID;
        Reported();
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        return player;
    }

    void AssertPlaysOn(string player)
    {
        Player.WaitFor("Roll");
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Equal((player, "Anna"), (OlvixApi.PlayerID, WendlowUserDataManager.Data.Username));
    }
}
