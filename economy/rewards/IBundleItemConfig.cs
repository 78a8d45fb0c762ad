namespace Tallymar;

/// A type that stands for several others.
public interface IBundleItemConfig
{
    /// New items each time.
    IReadOnlyList<IEconomyItem> ChildItems();
}
