namespace Tallymar;

public interface IBundleItemConfig
{
    /// New items each time.
    IReadOnlyList<IEconomyItem> ChildItems();
}
