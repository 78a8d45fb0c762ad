namespace Tallymar;

/// A page of single pieces, in the order in which they came.
public class IdentifiableUserDataItemStorageData<TItem> where TItem : class, IEconomyItem, IIdentifiableItem
{
    public List<TItem> Items { get; set; } = [];

    /// The number that the next piece gets.
    public int LastGivenId { get; set; } = 1;
}
