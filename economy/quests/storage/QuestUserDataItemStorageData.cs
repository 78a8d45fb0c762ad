namespace Tallymar;

public sealed class QuestUserDataItemStorageData<TItem> : IdentifiableUserDataItemStorageData<TItem> where TItem : QuestItem
{
    /// The static quests by the ids of their conditions, each as placement, progress and mark: "Achievements,7,False".
    public Dictionary<string, string> CompactItemData { get; set; } = [];
}
