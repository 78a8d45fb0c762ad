namespace Tallymar;

/// Several items given, or taken, as one. They have amounts of their own, whatever the bundle's amount is.
public interface IBundleItem : IEconomyItem
{
    IReadOnlyList<IEconomyItem> ChildItems { get; }
}
