using Wendlow;

namespace Tests.Startup;

public sealed class FirstArrivalTests : WholeGame
{
    [Fact]
    public void An_arrival_that_is_cut_short_is_repeated_and_pays_once()
    {
        ChangeDocument(_ => { });
        Begin();
        Loop.StepUntil(() => Scene.First<LocalsIntroductionView>() != null);
        var cash = Owned("Cash");

        SaveAndBegin();
        Loop.StepUntil(() => Scene.First<LocalsIntroductionView>() != null);
        Assert.True(WendlowUserDataManager.WasFirstStart);
        Player.WaitFor("Roll");
        Assert.Equal((false, cash), (WendlowUserDataManager.WasFirstStart, Owned("Cash")));
    }
}
