using LiveOps;
using Tests.Backend;
using Wendlow;

namespace Tests.Events;

public sealed class LostPointsTests : EventGame<GameEventTrailmoorLeague>
{
    static GameEventTrailmoorLeague League => WendlowManager.EventConfig.EventContent.OfType<GameEventTrailmoorLeague>().Single();

    static GameEvent Season => League.GetGameEvent(HomeScreen.EventFeatureController.GetActiveFeature(League.TypeName).Feature)!;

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
        Loop.Run(() => Season.Join());

        line.Faults = call => call.Contains("pvp-increase-dev") ? fault : Fault.None;
        Earn(3);
        line.Faults = _ => Fault.None;
        Earn(1);
        Assert.Equal((4, 4), (Score(), Owned(League.TypeName)));
    }

    [Fact]
    public void Points_that_she_earns_once_more_after_a_crash_count_once()
    {
        BeginAtHome();
        ClaimLevels();
        EarnPoints(1000);
        Loop.Run(() => Season.Join());
        Earn(2);
        Loop.Run(SaveAll);
        Earn(3);

        Begin();
        Loop.Step();
        Loop.StepUntil(() => Scene.First<HomeView>() is { Shown: true }, what: "the home screen");
        Player.Wait(1);
        Earn(1);
        Assert.Equal(5, Score());
        Earn(4);
        Assert.Equal(7, Score());
    }

    [Fact]
    public void Who_has_no_place_in_her_group_any_more_joins_anew()
    {
        BeginAtHome();
        ClaimLevels();
        EarnPoints(1000);
        Loop.Run(() => Season.Join());
        Earn(3);
        using (var documents = new Wendlow.Server.Documents(Database))
        {
            var groups = new Wendlow.Server.EventGroups(documents);
            groups.RowsOf(OlvixApi.PlayerID!).ForEach(groups.Remove);
        }

        Score();
        Assert.Equal((false, 0), (Season.IsJoined(), Owned(League.TypeName)));
        Loop.Run(() => Season.Join());
        Earn(2);
        Assert.Equal((2, 2), (Score(), Owned(League.TypeName)));
    }

    void Earn(int points)
    {
        Wallet.Economy.AddItem(League.Create(points));
        Player.Wait(5);
        Loop.StepUntil(() => !Loop.WorksOutside);
    }

    int Score()
    {
        var score = 0;
        Loop.Run(async () => score = await Season.GetLocalPlayerScore());
        return score;
    }
}
