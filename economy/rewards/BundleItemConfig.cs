namespace Tallymar;

/// A type that stands for several others. It is never owned itself.
public class BundleItemConfig : ScriptableObjectItemConfig
{
    public IReadOnlyList<BundleLineItem> BundleItems { get; set; } = [];

    public override Type ItemTransactorType => typeof(BundleTransactor);

    public override IEconomyItem Create(int amount) => new BundleItem(amount, TypeName, ChildItems());

    /// New items each time.
    public IReadOnlyList<IEconomyItem> ChildItems() => [.. BundleItems.Select(line => line.EconomyItem())];
}
