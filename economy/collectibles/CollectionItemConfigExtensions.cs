namespace Tallymar;

/// How far a collection has come.
public static class CollectionItemConfigExtensions
{
    /// What has a limit counts when it is full.
    public static int GetTrackedItemAmount(this ICollectionItemConfig collection, Economy economy) =>
        collection.ItemsToTrack.Count(type => economy.GetItem(type)?.Amount >= (type is ICappedItemConfig capped ? capped.MaxAmount : 1));

    public static bool AllItemsCollected(this ICollectionItemConfig collection, Economy economy) =>
        collection.GetTrackedItemAmount(economy) >= collection.ItemsToTrack.Count;

    /// It is complete, and its reward has not been paid yet.
    public static bool IsClaimable(this ICollectionItemConfig collection, Economy economy) =>
        collection.AllItemsCollected(economy) && economy.GetItem(collection) is TrackItemCollectionCurrencyItem { IsClaimed: false };
}
