namespace Tallymar;

/// Base of everything that shows an item. Lists choose the template by the item's type.
public abstract class BaseEconomyItemView : Node2D, IItemView<IEconomyItem>, ITypedItemView<IEconomyItem>
{
    public virtual string TypeName => GetItem()?.TypeName ?? "";

    public abstract void Init(IEconomyItem item);

    public abstract IEconomyItem? GetItem();
}
