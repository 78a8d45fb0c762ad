namespace Tallymar;

/// Something to collect: a card, a city. The number is what is stored with the player.
public interface ICollectibleItemConfig : IItemFactory, ListExtension.IRandomizationWeight
{
    long Id { get; }

    /// Who has the retired collectible of this number gets this one in its place.
    long MigrateFromId { get; }

    /// What it belongs to, such as its city.
    long ConnectedId { get; }

    Rarity Rarity { get; }

    /// How often it is drawn among those of its rarity.
    float DropWeight { get; }

    /// The share of players who have it.
    float PercentOwned { get; }

    float ListExtension.IRandomizationWeight.GetRandomizationWeight() => DropWeight;
}
