namespace Tallymar;

/// Knows all trackers and placements, and puts the quest system together once the main economy stands.
public sealed class QuestsDependencyInjector
{
    QuestSystem? _questSystem;

    public IReadOnlyList<ItemQuestTracker> ItemTrackerConfigs { get; set; } = [];
    public IReadOnlyList<TriggerQuestTracker> TriggerTrackerConfigs { get; set; } = [];
    public IReadOnlyList<QuestPlacementConfig> QuestPlacementConfigs { get; set; } = [];
    public ItemVisualsHandle ItemVisualsHandle { get; set; } = new();

    public QuestSystem QuestSystem => _questSystem ?? throw new InvalidOperationException("The quests have not been loaded yet.");

    /// Trackers of moments are also currencies, which count for a lifetime: these belong into the main economy.
    public IEnumerable<IItemFactory> TriggerItemFactories => TriggerTrackerConfigs;

    /// A static condition has one quest for good, which is stored in short.
    public void Init(ISaveData saveData, Economy economy, IEnumerable<IQuestConditionConfig> staticItems)
    {
        foreach (var tracker in ItemTrackerConfigs)
            tracker.Init(economy, ItemVisualsHandle);
        _questSystem = new(saveData, [.. ItemTrackerConfigs, .. TriggerTrackerConfigs], QuestPlacementConfigs, staticItems, economy);
    }
}
