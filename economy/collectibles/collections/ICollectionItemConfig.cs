namespace Tallymar;

/// A set of other item types, such as the cards of a city.
public interface ICollectionItemConfig : IItemFactory
{
    IReadOnlyList<IItemFactory> ItemsToTrack { get; }
}
