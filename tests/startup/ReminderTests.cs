/*
 * Checks which notices reach a player who has left the window. `Desktop.Notifier` is replaced by a
 * recorder, `App.Tell` reports that focus is lost or regained, and `After` moves the device clock
 * and returns what came in that time.
 */
using Tallymar;
using Wendlow;

namespace Tests.Startup;

public sealed class ReminderTests : WholeGame
{
    /// <summary>
    /// `After` clears this list and returns the same instance, so a result has to be checked before
    /// the next call.
    /// </summary>
    readonly List<string> _notices = [];

    [Fact]
    public void Who_has_turned_away_is_told_of_her_shields_once_and_of_her_dice_when_they_are_full()
    {
        Desktop.Notifier = (_, text) => _notices.Add(text);
        BeginAtHome();
        // Dice and a shield are spent so that both have something to grow back.
        Wallet.Spend("Dice".GetEconomyItem(20)!, "Test");
        Wallet.Spend("ShieldItemConfig".GetEconomyItem(1)!, "Test");

        // Nobody raids her yet.
        App.Tell(focused: false, paused: false);
        Assert.Empty(After(minutes: 6));
        App.Tell(focused: true, paused: false);
        Learn(50);
        Player.Wait(1);

        App.Tell(focused: false, paused: false);
        // Nothing comes after 4 minutes, the shields are told of by the 6th, and the next 50
        // minutes bring the dice alone, so the shields are not repeated.
        Assert.Empty(After(minutes: 4));
        Assert.Equal([Terms.Get("Raid/PushLifebuoys")], After(minutes: 2));
        Assert.Equal(["Your dice are full again."], After(minutes: 50));

        // Coming back withdraws what was planned, and even 25 hours with the game in focus bring
        // no notice. The clock is then put back by the same 25 hours.
        App.Tell(focused: true, paused: false);
        Assert.Equal((false, false), (PushManager.IsScheduled("DICES_FULL_rep0"), PushManager.IsScheduled("DailyRewardPush")));
        Assert.Empty(After(minutes: 25 * 60));
        DeviceClock.Move(TimeSpan.FromHours(-25));
        App.Tell(focused: false, paused: false);
        Assert.False(PushManager.IsScheduled("LifeBouyPush"));
    }

    [Fact]
    public void Each_event_of_the_week_calls_her_when_it_begins()
    {
        Desktop.Notifier = (title, _) => _notices.Add(title);
        BeginAtHome();
        var weekly = Wendlow.Content.GameContent.Shipped.Events.Select(it => it.Name).ToHashSet();
        foreach (var content in WendlowManager.EventConfig.EventContent.Where(it => weekly.Contains(it.TypeName)))
        {
            content.Enabled = true;
            content.UnlockRequirementItemConfig = null;
        }
        // The reminders are planned anew every 30 seconds.
        Player.Wait(31);

        App.Tell(focused: false, paused: false);
        // The names listed must be among the notices of the week; others may come as well.
        Assert.Superset(
            new HashSet<string> { "League", "Balloon flight", "Road race", "Race to the gate", "Crew battle", "Team chest", "Team race" },
            After(minutes: 7 * 24 * 60).ToHashSet());
    }

    List<string> After(int minutes)
    {
        _notices.Clear();
        DeviceClock.Move(TimeSpan.FromMinutes(minutes));
        Player.Wait(1.1f);
        return _notices;
    }
}
