/*
 * Joins two events, stays away until both are over and comes back twice, first on a line that
 * fails for the league's standings, then on a good one. The first return pays the gift of the
 * flight alone, the second the league's prize. Dice and the season count are compared after each
 * return, so a reward that is lost or paid twice shows up.
 */
using LiveOps;
using Tests.Backend;
using Wendlow;

namespace Tests.Events;

/// She has joined the league and the balloon flight, and comes back when both are over.
public sealed class WeekAwayTests : EventGame<GameEventTrailmoorLeague>
{
    const int FirstPrize = 50, FirstGift = 5;

    static readonly DateTimeOffset Tuesday = new(2027, 3, 2, 10, 0, 0, TimeSpan.Zero);

    [Fact]
    public void The_results_come_one_after_the_other_and_a_season_without_standings_waits_for_them()
    {
        BeginAtHome();
        GoTo(Tuesday);
        ClaimLevels();
        EarnPoints(1000);
        SetBalance(Items.Dice, 200);
        BoardController.Assets.Events.EventFeatureController.Update();
        foreach (var running in BoardController.Assets.Events.EventFeatureController.GetActiveFeatures())
            if (running.GetGameEvent() is { } gameEvent)
            {
                Loop.Run(() => gameEvent.Join());
                Loop.Run(() => gameEvent.IncreaseScore(60));
            }
        // Tuesday 10:00 plus five days and 13 hours is Sunday 23:00.
        GoTo(Tuesday.AddDays(5).AddHours(13));
        using var line = BeginOnBadLine(() => true, "pvp-get-group");

        Player.WaitFor(text => text.StartsWith("The standings did not arrive"), "the notice");
        Player.Tap("Continue");
        Player.WaitFor("You have landed");
        var dice = Owned("Dice");
        Player.Tap("Collect");
        Player.WaitFor("Roll");
        Player.Wait(3);
        // Without standings the season stays uncounted and its 50 dice unpaid; the 5 of the flight
        // do not wait for it.
        Assert.Equal((dice + FirstGift, 0), (Owned("Dice"), WendlowUserDataManager.TrailmoorLeagueSeasons));

        line.Faults = _ => Fault.None;
        SaveAndBegin();
        Player.Tap("Collect");
        Player.WaitFor("Up to Wood!");
        Player.Wait(2);
        Player.Tap("Onwards");
        Player.WaitFor("Roll");
        Assert.Equal((dice + FirstGift + FirstPrize, 1), (Owned("Dice"), WendlowUserDataManager.TrailmoorLeagueSeasons));
    }

    /// <summary>
    /// Lets the flight run beside what the base admits, so that two results meet on her return.
    /// </summary>
    private protected override bool Meets(BaseGameEvent content) => base.Meets(content) || content is GameEventAirLift;
}
