using Tests.Backend;
using Wendlow;

namespace Tests.Events;

public sealed class LostPointsTests : EventGame<GameEventTrailmoorLeague>
{
    [Theory]
    [InlineData(Fault.CallIsLost)]
    [InlineData(Fault.AnswerIsLost)]
    public void Points_earned_in_a_gap_of_the_network_count_once(Fault fault)
    {
        BeginAtHome();
        ClaimLevels();
        EarnPoints(1000);
        using var line = BeginOnBadLine(() => false, "pvp-increase-dev");
        ExpectError("Work in the background failed");
        Loop.StepUntil(() => Scene.First<HomeView>() is { Shown: true }, what: "the home screen");
        Player.Wait(1);
        var league = WendlowManager.EventConfig.EventContent.OfType<GameEventTrailmoorLeague>().Single();
        var season = league.GetGameEvent(HomeScreen.EventFeatureController.GetActiveFeature(league.TypeName).Feature)!;
        Loop.Run(() => season.Join());

        line.Faults = call => call.Contains("pvp-increase-dev") ? fault : Fault.None;
        Earn(3);
        line.Faults = _ => Fault.None;
        Earn(1);
        var score = 0;
        Loop.Run(async () => score = await season.GetLocalPlayerScore());
        Assert.Equal((4, 4), (score, Owned(league.TypeName)));

        void Earn(int points)
        {
            Wallet.Economy.AddItem(league.Create(points));
            Player.Wait(5);
            Loop.StepUntil(() => !Loop.WorksOutside);
        }
    }
}
