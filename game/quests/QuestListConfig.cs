namespace Wendlow;

/// What the quests of one place are drawn from.
public sealed class QuestListConfig
{
    public QuestPlacementConfig PlacementConfig { get; set; } = null!;

    /// A day needs three different ones.
    public IReadOnlyList<IQuestConditionConfig> CityTaskItemConfigs { get; set; } = [];
}
