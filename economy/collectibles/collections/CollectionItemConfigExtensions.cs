namespace Tallymar;

/// How far a collection has come.
public static class CollectionItemConfigExtensions
{
    extension(ICollectionItemConfig collection)
    {
        public int MaxAmount => collection.ItemsToTrack.Count;

        /// How many of them the player has. What has a limit counts when it is full.
        public int GetTrackedItemAmount(Economy economy) =>
            collection.ItemsToTrack.Count(type => economy.GetItem(type)?.Amount >= (type is ICappedItemConfig capped ? capped.MaxAmount : 1));

        public bool AllItemsCollected(Economy economy) => collection.GetTrackedItemAmount(economy) >= collection.MaxAmount;

        /// In hundredths, rounded towards the middle: what is begun never shows 0, and what is unfinished never 1.
        public float CollectionProgress(Economy economy)
        {
            var share = collection.GetTrackedItemAmount(economy) / (float)Math.Max(1, collection.MaxAmount);
            return (share < 0.5f ? MathF.Ceiling(share * 100) : MathF.Floor(share * 100)) / 100;
        }

        public bool IsClaimed(Economy economy) => economy.GetItem(collection) is TrackItemCollectionCurrencyItem { IsClaimed: true };

        public bool IsClaimable(Economy economy) => collection.AllItemsCollected(economy) && !collection.IsClaimed(economy);

        /// Only marks it: whoever claims pays.
        public void Claim(Economy economy) => (economy.GetItem(collection) as TrackItemCollectionCurrencyItem)?.SetClaimed(economy, collection);
    }
}
