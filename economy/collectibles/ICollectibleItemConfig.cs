namespace Tallymar;

/// Something to collect: a card, a souvenir. The number is what is stored with the player.
public interface ICollectibleItemConfig : IItemFactory, ListExtension.IRandomizationWeight
{
    long Id { get; }
    Rarity Rarity { get; }

    /// How often it is drawn among those of its rarity.
    float DropWeight { get; }

    /// The share of players who have it.
    float PercentOwned { get; }

    float ListExtension.IRandomizationWeight.GetRandomizationWeight() => DropWeight;
}
