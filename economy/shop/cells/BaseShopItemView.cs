namespace Tallymar;

/// Base of the cells of a shop. The list first binds an item, which shows nothing; the shop then shows it with the economy.
public abstract class BaseShopItemView : BaseEconomyItemView, IClickableItemView
{
    IEconomyItem? _item;

    /// What the cell stands for as long as no item is bound.
    public ScriptableObjectItemConfig? DefaultItemConfig { get; init; }

    public virtual IEnumerable<EconomyItemView> Contents => [];

    public override string TypeName => _item?.TypeName ?? DefaultItemConfig?.TypeName ?? "";

    public override void Init(IEconomyItem item) => _item = item;

    public override IEconomyItem? GetItem() => _item;

    public virtual void Init(Economy economy, IItemFactory? factory) => Init(economy, factory, _item);

    public abstract void Init(Economy economy, IItemFactory? factory, IEconomyItem? item);

    /// A part of the goods may be hers to choose. Until she has, nothing is sold, and what waits for her moves.
    public bool HasAllChoices()
    {
        var unmet = Contents.OfType<IRequirement>().Where(requirement => !requirement.Check()).ToList();
        unmet.ForEach(requirement => requirement.Bump());
        if (unmet.Count > 0)
            Log.Info("Cant purchase");
        return unmet.Count == 0;
    }

    /// After the cell's own purchase, for what depends on time or state.
    public virtual void Refresh() { }

    /// After any purchase in the shop: what could be afforded before may be too dear now.
    public virtual void RefreshPrice(Economy economy) { }

    /// A cell has one listener; a new one takes its place.
    public abstract void RegisterCallback(Action<IClickableItemView> action);

    public abstract void UnregisterCallback();
}
