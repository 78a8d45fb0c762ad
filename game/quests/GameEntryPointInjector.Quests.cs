namespace Wendlow;

/// The quests, which need the economy to count on.
partial class GameEntryPointInjector
{
    /// The list of achievements is empty, so there are no static quests: each was handed out once and is saved whole.
    void StartQuests()
    {
        assets.Quests.DailyQuestList.CityTaskItemConfigs = [.. assets.Content.Quests.Daily.Select(Condition)];
        assets.Quests.WeeklyQuestList.CityTaskItemConfigs = [.. assets.Content.Quests.Weekly.Select(Condition)];
        var achievements = assets.Quests.AchievementQuestList;
        achievements.CityTaskItemConfigs = [];
        assets.Quests.QuestsInjector.Init(WendlowManager.UserDataManager, EconomyInjector.Economy, achievements.CityTaskItemConfigs);
    }

    static IQuestConditionConfig Condition(Quest quest)
    {
        QuestConditionConfig condition = quest.Gain == null
            ? new TriggerQuestConfig { TriggerName = quest.Tracker }
            : new EconomyQuestConfig { TriggerName = quest.Tracker, ItemTypeName = quest.Gain, QuestType = EconomyQuestType.Gain };
        condition.TargetAmount = quest.Target;
        condition.RewardItem = new(quest.Reward.ItemTypeName, quest.Reward.Amount);
        return condition;
    }
}
