using Tests.Home;
using Wendlow;

namespace Tests.Startup;

/// The computer's clock is wrong for one start and right again at the next: its battery is empty, or another system has set it.
public sealed class WrongClockTests() : HomeGame(new(Seed: 7))
{
    static PassAssets Passes => BoardController.Assets.Passes;
    static bool RunsTravelPass => HomeScreen.EventFeatureController.IsFeatureActive(TravelPassEventContent.StoredName);

    [Theory]
    [InlineData(-2)]
    [InlineData(-300 * 24)]
    public void A_clock_that_is_behind_takes_no_pass_away(int hours)
    {
        BeginWithPasses();
        StartAfter(hours);
        StartAfter(-hours);
        Assert.Equal((1, 20, true), (Owned("GoldPass"), Owned("PassEventContent"), RunsTravelPass));
    }

    [Fact]
    public void A_clock_that_was_ahead_stops_neither_passes_nor_quests_nor_the_others()
    {
        BeginWithPasses();
        StartAfter(70 * 24);
        BoardController.Assets.Outreach.FeedbackScreen.SetAutoShown();
        StartAfter(-70 * 24);
        var (quests, points) = (WendlowUserDataManager.GetDailyResetDate(), PointsOfOthers());
        StartAfter(8 * 24);
        Assert.Equal((true, true, true), (RunsTravelPass, WendlowUserDataManager.GetDailyResetDate() > quests, PointsOfOthers() > points));
        var form = BoardController.Assets.Outreach.FeedbackScreen;
        form.Init(() => true);
        Assert.True(form.ShouldAutoShow);
    }

    void BeginWithPasses()
    {
        BeginAtHome();
        Wallet.Economy.AddItem(Items.TravelPassUnlock.Create(1));
        Player.Wait(1);
        SetBalance(Passes.TravelPass, 20);
        SetBalance(Items.GoldPass, 1);
    }

    void StartAfter(int hours)
    {
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
        // The game closes first: calls that it makes while the service is away would fail.
        Loop.Restart(() => Task.CompletedTask);
        Loop.Step();
        DeviceClock.Move(TimeSpan.FromHours(hours));
        WaitFor(world => world.RunAgain(TimeSpan.FromHours(hours)));
        Begin();
        Loop.Step();
        Loop.StepUntil(() => Scene.First<HomeView>() is { Shown: true }, what: "the home screen");
        Player.Wait(3);
    }

    long PointsOfOthers()
    {
        var points = 0L;
        Loop.Run(async () =>
            points = (await WendlowManager.TeamsManager.GetRankedTeams(regional: false, TopListPeriodType.AllTime, 0, 50))!.Sum(team => (long)team.Score));
        return points;
    }
}
