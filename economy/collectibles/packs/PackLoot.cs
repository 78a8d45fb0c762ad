namespace Tallymar;

/// What all kinds of packs do alike.
static class PackLoot
{
    extension(ICollectiblePackItemConfig pack)
    {
        public bool IsMissingAny(Economy economy, Rarity rarity, IReadOnlyCollection<string>? filter) =>
            pack.Candidates(rarity, filter).Any(collectible => economy.AmountOf(collectible) < 1);

        /// One may come several times.
        public List<ICollectibleItemConfig> Draw(Rarity rarity, int count, IReadOnlyCollection<string>? filter, Action<string> complain)
        {
            var candidates = pack.Candidates(rarity, filter);
            var drawn = new List<ICollectibleItemConfig>();
            while (drawn.Count < count && candidates.GetWeightedRandomItem() is { } collectible)
                drawn.Add(collectible);
            if (drawn.Count < count)
                complain($"Not enough items available for rarity {rarity}, requested {count} but only {drawn.Count} available");
            return drawn;
        }

        ICollectibleItemConfig[] Candidates(Rarity rarity, IReadOnlyCollection<string>? filter) =>
            [.. pack.ItemsToTrack.Cast<ICollectibleItemConfig>().Where(it => it.Rarity == rarity && filter?.Contains(it.TypeName) != true)];
    }
}
