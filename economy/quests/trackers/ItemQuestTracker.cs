namespace Tallymar;

/// Advances quests as balances of the main economy change.
public sealed class ItemQuestTracker : IQuestTracker
{
    Dictionary<string, List<QuestItem>>? _itemTypeToQuestItemMap;
    Economy? _economy;
    Economy? _questEconomy;
    ItemVisualsHandle? _itemVisualsHandle;

    /// Stored with its quests.
    public string TypeName { get; set; } = "";

    /// Without one its quests show the item that they count.
    public Picture? QuestIcon { get; set; }

    /// A term whose text has the progress as {0} and the goal as {1}.
    public string QuestDescription { get; set; } = "";

    /// Hears of each of its quests.
    public Action<IQuestTracker, int, int>? QuestProgressAction { get; set; }

    public void Init(Economy economy, ItemVisualsHandle itemVisualsHandle)
    {
        _economy?.UnregisterItemUpdatedCallback(OnItemUpdated);
        _economy = economy;
        _itemVisualsHandle = itemVisualsHandle;
        economy.RegisterItemUpdatedCallback(OnItemUpdated);
    }

    /// `mainEconomy` plays no part: the other `Init` listens to it.
    public void Init(Economy questEconomy, Economy mainEconomy)
    {
        _questEconomy = questEconomy;
        _itemTypeToQuestItemMap = [];
    }

    public void RegisterQuest(QuestItem questItem)
    {
        if (questItem.GetCondition<EconomyQuestConfig>() is not { } condition || _itemTypeToQuestItemMap is not { } map)
            return;
        map.TryAdd(condition.ItemTypeName, []);
        map[condition.ItemTypeName].Add(questItem);
    }

    public void UnregisterQuest(QuestItem questItem)
    {
        if (questItem.GetCondition<EconomyQuestConfig>() is { } condition)
            _itemTypeToQuestItemMap?.GetValueOrDefault(condition.ItemTypeName)?.Remove(questItem);
    }

    public Picture? GetQuestIcon(QuestItem questItem) => QuestIcon ?? GetCollectionIcon(questItem);

    public Picture? GetCollectionIcon(QuestItem questItem) => LookOf(questItem)?.Icon;

    public Picture? GetRewardIcon(QuestItem questItem, Economy economy) => _itemVisualsHandle.RewardIcon(questItem, economy);

    /// Gives the term's key, not its text. No screen shows it.
    public string GetQuestTitle(QuestItem questItem) =>
        string.Format(QuestDescription, questItem.GetClampedAmount(), questItem.MaxAmount, LookOf(questItem)?.GetName(questItem.MaxAmount));

    public string GetQuestDescription(QuestItem questItem) => questItem.Describe(QuestDescription);

    /// Null when the change is nothing to this quest.
    static int? ProgressFor(QuestItem quest, int balance, int change) => quest.GetCondition<EconomyQuestConfig>()?.QuestType switch
    {
        EconomyQuestType.Have => balance - quest.Amount,
        EconomyQuestType.HaveRetained => Math.Max(0, balance - quest.Amount),
        EconomyQuestType.Gain when change > 0 => change,
        EconomyQuestType.Spend when change < 0 => -change,
        _ => null,
    };

    IItemVisualConfig? LookOf(QuestItem quest) =>
        _itemVisualsHandle?.GetVisualConfig(_economy?.GetFactory(quest.GetCondition<EconomyQuestConfig>()?.ItemTypeName));

    void OnItemUpdated(IEconomyItem? item, IItemFactory itemFactory, int amount)
    {
        if (_itemTypeToQuestItemMap == null)
            Log.Error("_itemTypeToQuestItemMap is null for item " + item?.TypeName);
        else if (item?.TypeName != null)
            Count(_itemTypeToQuestItemMap.GetValueOrDefault(item.TypeName), item.Amount, amount);
        else if (_itemTypeToQuestItemMap.ContainsKey(itemFactory.TypeName))
            // Single pieces that are used up have no balance, which is a fault only where a quest counts on one.
            Log.Error("Item or item type name is null");
    }

    void Count(List<QuestItem>? quests, int balance, int change)
    {
        if (quests == null)
            return;
        // A listener may end or start quests meanwhile.
        foreach (var quest in quests.ToArray())
            if (ProgressFor(quest, balance, change) is { } progress)
            {
                var before = quest.Amount;
                _questEconomy!.AddProgress(quest, progress);
                Guard.CallAll(QuestProgressAction, this, before, quest.Amount);
            }
    }
}
