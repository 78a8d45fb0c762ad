/*
 * Pieces live in two places that must agree: the saved list `Data.Items`, which holds their order,
 * and the index `_byId`, which is built from that list. `Add`, `Remove` and `Update` change both.
 * Lookups by number go through the index, those by type scan the list. The page has to be there
 * before the economy comes, because `Init(Economy)` already cleans the list, and splitting an
 * amount into pieces needs that economy.
 */
namespace Tallymar;

/// Keeps single pieces on a saved page. It keeps the very objects that it gets, and gives those without a number the next one.
public class IdentifiableUserDataItemTransactor<TItem>
    : SavePageTransactor<IdentifiableUserDataItemStorageData<TItem>>, IIdentifiableItemTransactor, IEconomyDependentTransactor
    where TItem : class, IEconomyItem, IIdentifiableItem
{
    readonly Dictionary<int, TItem> _byId = [];
    Func<int>? _getId;
    Action<int>? _setId;

    protected Economy Economy { get; private set; } = null!;

    public override void Init(Func<IdentifiableUserDataItemStorageData<TItem>?> get, Action<IdentifiableUserDataItemStorageData<TItem>> set)
    {
        base.Init(get, set);
        IndexPage();
    }

    /// Pieces of types that no longer exist are dropped.
    public virtual void Init(Economy economy)
    {
        Economy = economy;
        Data.Items.RemoveAll(piece => economy.GetFactory(piece.TypeName) == null);
        // The index still holds the dropped pieces; without this, `GetItem` by number would go on
        // finding them.
        IndexPage();
    }

    public void OverrideIdReadWrite(Func<int> getId, Action<int> setId)
    {
        _getId = getId;
        _setId = setId;
    }

    public virtual IReadOnlyList<IEconomyItem> GetAllItems() => Data.Items;

    public virtual IEnumerable<IEconomyItem> GetItems(IEnumerable<IItemFactory> itemFactories) =>
        [.. itemFactories.SelectMany(factory => Data.Items.Where(piece => piece.TypeName == factory.TypeName))];

    public IEconomyItem? GetItem(int id) => _byId.GetValueOrDefault(id);

    /// <summary>
    /// Of several pieces of one type this gives the one that stands first in the list.
    /// </summary>
    public override IEconomyItem? GetItem(IItemFactory itemFactory) => Data.Items.Find(piece => piece.TypeName == itemFactory.TypeName);

    /// Several without a number become as many pieces of one.
    public override void Add(IEconomyItem item)
    {
        if (item is not TItem piece)
            return;
        // A number stands for one object, so a numbered piece stays whole whatever its amount.
        if (piece.ID > 0 || piece.Amount < 2)
        {
            InternalAdd(piece);
            return;
        }
        var factory = Economy.GetFactory(item.TypeName) ?? throw new KeyNotFoundException($"There is no item type \"{item.TypeName}\".");
        // With 7 as the next number, an unnumbered item of 3 becomes new pieces 7, 8 and 9; the
        // object passed in is not stored itself.
        for (var i = 0; i < item.Amount; i++)
            InternalAdd(factory.Create(1) as TItem);
    }

    public override void Remove(IEconomyItem item)
    {
        if (Stored(item) is { } piece)
            InternalRemove(piece, item);
    }

    /// <summary>
    /// For a piece that is not stored the left side is null, and the comparison is then false.
    /// </summary>
    public override bool CanRemove(IEconomyItem item) => Stored(item)?.Amount >= item.Amount;

    public override void Update(IEconomyItem item)
    {
        if (item is not TItem next || Stored(item) is not { } piece)
            return;
        // `Stored` found the old piece by this same number, so the new object takes over its entry
        // here and its place in the list below.
        _byId[next.ID] = next;
        Data.Items[Data.Items.IndexOf(piece)] = next;
    }

    /// A piece with a number that is known adds to the stored one.
    protected virtual void InternalAdd(TItem? identifiableItem)
    {
        if (identifiableItem == null)
            return;
        if (identifiableItem.ID < 1)
            identifiableItem.SetID(TakeId());
        // A stored 2 and an added 3 under one number make 5. The sum is taken as `long`, so that
        // it cannot wrap before `Saturate` gets it.
        if (_byId.TryAdd(identifiableItem.ID, identifiableItem))
            Data.Items.Add(identifiableItem);
        else
            _byId[identifiableItem.ID].Amount = Amounts.Saturate((long)_byId[identifiableItem.ID].Amount + identifiableItem.Amount);
    }

    protected virtual void InternalRemove(TItem existingItem, IEconomyItem item)
    {
        // 5 less 2 leaves a piece of 3; 2 less 2 leaves nothing, and the piece goes from index and
        // list.
        existingItem.Amount = Amounts.Saturate((long)existingItem.Amount - item.Amount);
        if (existingItem.Amount >= 1)
            return;
        _byId.Remove(existingItem.ID);
        Data.Items.Remove(existingItem);
    }

    /// <summary>
    /// The number alone decides, so another object with the same number finds the stored piece too.
    /// </summary>
    TItem? Stored(IEconomyItem item) => item is IIdentifiableItem piece ? _byId.GetValueOrDefault(piece.ID) : null;

    int TakeId()
    {
        // In spite of its stored name, `LastGivenId` is the number that comes next.
        var id = _getId?.Invoke() ?? Data.LastGivenId;
        // In a shared sequence, 7 from `_getId` leads to `_setId(8)`, and the page's own counter
        // stands still.
        if (_setId != null)
            _setId(id + 1);
        else
            Data.LastGivenId++;
        return id;
    }

    void IndexPage()
    {
        _byId.Clear();
        foreach (var piece in Data.Items)
            _byId[piece.ID] = piece;
    }
}
