namespace Tallymar;

/// Several items in one. They are given once, as they are: the bundle's own amount does not multiply them.
public class BundleItem(int amount, string typeName, IReadOnlyList<IEconomyItem> childItems) : CurrencyItem(amount, typeName), IBundleItem
{
    public IReadOnlyList<IEconomyItem> ChildItems { get; } = childItems;

    public override IEconomyItem Copy() => new BundleItem(Amount, TypeName, [.. ChildItems.Select(child => child.Copy())]);
}
