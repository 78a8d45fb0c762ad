namespace Wendlow;

/// The quests, which need the economy to count on.
partial class GameEntryPointInjector
{
    /// No achievement stands from the start: every quest is one that was handed out and saved.
    void StartQuests()
    {
        var achievements = assets.Quests.AchievementQuestList;
        achievements.CityTaskItemConfigs = [];
        assets.Quests.QuestsInjector.Init(WendlowManager.UserDataManager, Injector.Economy, achievements.CityTaskItemConfigs);
    }
}
