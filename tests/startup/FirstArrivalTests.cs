/*
 * Plays a newcomer's first start up to the board. One test restarts in the middle of the
 * introduction, the other watches the daily quests while the arrival goes on.
 */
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
        // Taken when the introduction appears. The same amount at the end shows that the repeated
        // arrival paid nothing twice.
        var cash = Owned("Cash");

        SaveAndBegin();
        Loop.StepUntil(() => Scene.First<LocalsIntroductionView>() != null);
        // The interrupted start still counts as the first. The mark falls only once the board is
        // reached.
        Assert.True(WendlowUserDataManager.WasFirstStart);
        Player.WaitFor("Roll");
        Assert.Equal((false, cash), (WendlowUserDataManager.WasFirstStart, Owned("Cash")));
    }

    [Fact]
    public void What_a_newcomer_sets_out_with_advances_no_quest()
    {
        ChangeDocument(_ => { });
        Begin();
        Loop.StepUntil(() => Scene.First<HomeView>(hidden: true) != null);
        var quests = BoardController.Assets.Quests;
        var system = quests.QuestsInjector.QuestSystem;
        Loop.StepUntil(() => system.GetQuests(quests.DailyQuests).Count > 0);
        // Keeps just the quests for gaining something, which starting goods could advance, and
        // sets them up again before the arrival ends.
        quests.DailyQuestList.CityTaskItemConfigs = [.. quests.DailyQuestList.CityTaskItemConfigs.Where(it => it.ConditionTypeName.StartsWith("Gain"))];
        quests.QuestsScreen.SetupDailyQuests();

        Player.WaitFor("Roll");
        // Two quests are running, and both must still stand at 0.
        Assert.Equal([0, 0], system.GetQuests(quests.DailyQuests).Select(quest => quest.Amount));
        Assert.Empty(Scene.First<QuestProgressionHUDView>(hidden: true)!.ItemViewPool.GetItemViews());
    }
}
