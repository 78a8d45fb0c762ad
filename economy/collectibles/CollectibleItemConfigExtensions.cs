namespace Tallymar;

/// Whether the player has looked at something that she has collected.
public static class CollectibleItemConfigExtensions
{
    extension(ICollectibleItemConfig config)
    {
        public bool IsCollectibleSeen(Economy economy) => economy.GetItem(config) is CollectibleCurrencyItem item && item.IsCollectibleSeen();

        public void SetCollectibleSeen(Economy economy)
        {
            if (economy.GetItem(config) is not CollectibleCurrencyItem item)
                return;
            item.SetCollectibleSeen();
            economy.UpdateItem(item);
        }
    }
}
