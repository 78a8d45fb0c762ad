/*
 * Narrows a pack to the cards of one rarity, then either checks them against the player's balances
 * or draws from them by weight. `Candidates` feeds both paths, so a filtered type neither counts
 * as missing nor drops.
 */
namespace Tallymar;

/// What all kinds of packs do alike.
public static class PackLoot
{
    extension(ICollectiblePackItemConfig pack)
    {
        // Without a filter the comparison is null against true, which keeps every card of the
        // rarity.
        public List<ICollectibleItemConfig> Candidates(Rarity rarity, IReadOnlyCollection<string>? filter = null) =>
            [.. pack.ItemsToTrack.OfType<ICollectibleItemConfig>().Where(it => it.Rarity == rarity && filter?.Contains(it.TypeName) != true)];

        public bool IsMissingAny(Economy economy, Rarity rarity, IReadOnlyCollection<string>? filter) =>
            pack.Candidates(rarity, filter).Exists(collectible => economy.AmountOf(collectible) < 1);
    }

    /// One may come several times.
    public static List<ICollectibleItemConfig> Draw(this List<ICollectibleItemConfig> candidates, Rarity rarity, int count, Action<string> complain)
    {
        var drawn = new List<ICollectibleItemConfig>();
        // A drawn card stays among the candidates, hence the repeats. The first null ends the
        // loop, so an empty list cannot spin forever.
        while (drawn.Count < count && candidates.GetWeightedRandomItem() is { } collectible)
            drawn.Add(collectible);
        if (drawn.Count < count)
            complain($"Not enough items available for rarity {rarity}, requested {count} but only {drawn.Count} available");
        return drawn;
    }
}
