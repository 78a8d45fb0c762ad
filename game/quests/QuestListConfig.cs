namespace Wendlow;

/// What the quests of one placement are drawn from: those of the day, of the week, or the achievements.
public sealed class QuestListConfig
{
    public QuestPlacementConfig PlacementConfig { get; set; } = null!;

    /// For the quests of a day it needs three different ones.
    public IReadOnlyList<IQuestConditionConfig> CityTaskItemConfigs { get; set; } = [];
}
