namespace Tallymar;

/// Base of the cells of a shop. The list first binds an item, which shows nothing; the shop then shows it with the economy.
public abstract class BaseShopItemView : BaseEconomyItemView, IClickableItemView
{
    IEconomyItem? _item;

    /// What the cell stands for as long as no item is bound.
    public ScriptableObjectItemConfig? DefaultItemConfig { get; init; }

    public override string TypeName => _item?.TypeName ?? DefaultItemConfig?.TypeName ?? "";

    public override void Init(IEconomyItem item) => _item = item;

    public override IEconomyItem? GetItem() => _item;

    /// Shows the bound item.
    public virtual void Init(Economy economy, IItemFactory? factory) => Init(economy, factory, _item);

    public abstract void Init(Economy economy, IItemFactory? factory, IEconomyItem? item);

    /// After the cell's own purchase, for what depends on time or state.
    public virtual void Refresh() { }

    /// After any purchase in the shop: what could be afforded before may be too dear now.
    public virtual void RefreshPrice(Economy economy) { }

    /// A cell has one listener; a new one takes its place.
    public abstract void RegisterCallback(Action<IClickableItemView> action);

    public abstract void UnregisterCallback();
}
