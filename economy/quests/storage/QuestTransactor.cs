/*
 * Holds quests in two stores behind one transactor: ordinary ones lie in the page's `Items` and
 * are found by number, static ones in `_staticQuests` under the id of their condition. `StaticKey`
 * decides where a quest belongs. Loading takes two calls in this order: reading the page migrates
 * quests that have become static, then `Init(Economy)` expands the short records into
 * `_staticQuests`. `EndTransaction` turns them back into records, so changes to static quests
 * reach the page only there.
 */
using System.Globalization;

namespace Tallymar;

/// Keeps quests as single pieces. A static one, whose condition the game knows from its start, is there only once and is stored in short.
public class QuestTransactor<TItem> : IdentifiableUserDataItemTransactor<TItem> where TItem : QuestItem
{
    public const int StaticId = 1_000_000_000;

    readonly Dictionary<string, IQuestConditionConfig> _staticItems = [];
    readonly OrderedDictionary<string, TItem> _staticQuests = [];

    public QuestTransactor(string saveDataPageName, IEnumerable<IQuestConditionConfig> staticItems)
    {
        SaveDataPageName = saveDataPageName;
        // The id is made of tracker and target, such as "Throws_10", so of two conditions that
        // share both the later replaces the earlier, whatever their rewards.
        foreach (var condition in staticItems)
            _staticItems[condition.GetId()] = condition;
    }

    protected new QuestUserDataItemStorageData<TItem> Data => (QuestUserDataItemStorageData<TItem>)base.Data;

    public override void Init(ISaveData saveData, string pageName) =>
        Init(() => saveData.GetData<QuestUserDataItemStorageData<TItem>>(pageName), page => saveData.SetData(page, pageName));

    public override void Init(Func<IdentifiableUserDataItemStorageData<TItem>?> get, Action<IdentifiableUserDataItemStorageData<TItem>> set)
    {
        base.Init(() => get() ?? new QuestUserDataItemStorageData<TItem>(), set);
        // Quests of a page read before must not mix with those of the new one. Migration follows
        // at once, since its records have to be there when `Init(Economy)` expands them.
        _staticQuests.Clear();
        MigrateStaticQuests();
    }

    /// Quests of placements that no longer exist are dropped, and so are short records that cannot be read.
    public override void Init(Economy economy)
    {
        base.Init(economy);
        foreach (var (id, record) in Data.CompactItemData)
            if (_staticItems.TryGetValue(id, out var condition) && Expand(record, condition) is { } quest)
                _staticQuests[id] = quest;
    }

    /// In the order of their start, static ones last.
    public IEnumerable<TItem> GetItems() => Data.Items.Concat(_staticQuests.Values);

    public override IReadOnlyList<IEconomyItem> GetAllItems() => [.. GetItems()];

    public override IEnumerable<IEconomyItem> GetItems(IEnumerable<IItemFactory> itemFactories) => [.. itemFactories.SelectMany(QuestsOf)];

    public override IEconomyItem? GetItem(IItemFactory itemFactory) => QuestsOf(itemFactory).FirstOrDefault();

    /// <summary>
    /// Static quests can share the number `StaticId`, so the condition's id is tried first. The
    /// result is the stored quest, which may be another object than the item handed in.
    /// </summary>
    public TItem? Find(IEconomyItem item) => item is not TItem quest ? null
        : StaticKey(quest) is { } key && _staticQuests.TryGetValue(key, out var stored) ? stored
        : (TItem?)GetItem(quest.ID);

    /// A quest is never split: its amount is its progress.
    public override void Add(IEconomyItem item) => InternalAdd(item as TItem);

    public override void Remove(IEconomyItem item)
    {
        if (Find(item) is { } stored)
            InternalRemove(stored, item);
    }

    public override bool CanRemove(IEconomyItem item) => Find(item)?.Amount >= item.Amount;

    public override void Update(IEconomyItem item)
    {
        if (item is TItem quest && StaticKey(quest) is { } key && _staticQuests.ContainsKey(key))
            _staticQuests[key] = quest;
        else
            base.Update(item);
    }

    public override void EndTransaction()
    {
        // Rebuilt from memory: a record that was not expanded is lost here, so `Init(Economy)` has
        // to come before the first transaction ends. The base goes last, when the new records are
        // in place.
        Data.CompactItemData.Clear();
        foreach (var (id, quest) in _staticQuests)
            Data.CompactItemData[id] = Compact(quest);
        base.EndTransaction();
    }

    /// The page loses it when it is next written.
    internal void Drop(TItem quest)
    {
        if (StaticKey(quest) is not { } key || !_staticQuests.Remove(key))
            InternalRemove(quest, quest);
    }

    protected static string Compact(TItem quest) => FormattableString.Invariant($"{quest.TypeName},{quest.Amount},{quest.Claimed}");

    /// The id of its condition, if that is a static one.
    protected string? StaticKey(TItem quest) => _staticItems.Count > 0 && quest.Condition?.GetId() is { } id && _staticItems.ContainsKey(id) ? id : null;

    /// Called when the page has been read.
    protected virtual void MigrateStaticQuests() { }

    protected override void InternalAdd(TItem? identifiableItem)
    {
        if (identifiableItem == null || StaticKey(identifiableItem) is not { } key)
        {
            base.InternalAdd(identifiableItem);
            return;
        }
        if (identifiableItem.ID < 1)
            identifiableItem.SetID(StaticId);
        // Progress for a known quest only moves the stored amount: 7 and a progress of 3 give 10,
        // while -2 gives 5. The sum is a long, so that it cannot wrap around before it is
        // saturated.
        if (!_staticQuests.TryAdd(key, identifiableItem))
            _staticQuests[key].Amount = Amounts.Saturate((long)_staticQuests[key].Amount + identifiableItem.Amount);
    }

    IEnumerable<TItem> QuestsOf(IItemFactory placement) => GetItems().Where(quest => quest.TypeName == placement.TypeName);

    TItem? Expand(string? record, IQuestConditionConfig condition)
    {
        // Three fields are needed and further ones are ignored: "Daily,7" gives null, as does a
        // placement whose factory makes no quest.
        if (record?.Split(',') is not [var placement, var amount, var mark, ..]
            || !int.TryParse(amount, CultureInfo.InvariantCulture, out var progress)
            || !bool.TryParse(mark, out var claimed)
            || Economy.GetFactory(placement)?.Create(progress) is not TItem quest)
            return null;
        quest.SetID(StaticId);
        // Target and condition come from the game, not from the record, so a changed reward also
        // holds for quests already begun.
        quest.MaxAmount = condition.TargetAmount;
        quest.Condition = condition;
        quest.SetClaimed(null, claimed);
        return quest;
    }
}

public sealed class QuestTransactor(string saveDataPageName, IEnumerable<IQuestConditionConfig> staticItems)
    : QuestTransactor<QuestItem>(saveDataPageName, staticItems)
{
    /// A quest whose condition has become static since it was stored keeps its progress.
    protected override void MigrateStaticQuests()
    {
        foreach (var quest in Data.Items.ToArray())
            if (StaticKey(quest) is { } key)
            {
                Log.Info("Migrating quest item since it was found among static" + quest.Condition!.ConditionTypeName);
                // Goes to the page and not to `_staticQuests`, which `Init(Economy)` fills from
                // there. A record already under this key is replaced.
                Data.CompactItemData[key] = Compact(quest);
                Data.Items.Remove(quest);
            }
    }
}
