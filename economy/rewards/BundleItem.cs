namespace Tallymar;

/// Several items in one.
public class BundleItem(int amount, string typeName, IReadOnlyList<IEconomyItem> childItems) : CurrencyItem(amount, typeName), IBundleItem
{
    public IReadOnlyList<IEconomyItem> ChildItems { get; } = childItems;

    public override IEconomyItem Copy() => new BundleItem(Amount, TypeName, [.. ChildItems.Select(child => child.Copy())]);
}
