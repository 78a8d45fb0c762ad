namespace Tallymar;

/// Counters wait during a purchase, until the player has seen the goods arrive.
public static class PurchaseExtensions
{
    extension(Economy economy)
    {
        public void PauseCallbacksFor(IProductItem product) => economy.PauseCallbacksFor(HeldBackBy(product));

        public void ResumeCallbacksFor(IProductItem product) => economy.ResumeCallbacksFor(HeldBackBy(product));

        public void PauseCallbacksFor(IEnumerable<IEconomyItem> items)
        {
            foreach (var item in items)
                economy.PauseItemUpdatedCallbacks(economy.GetFactory(item.TypeName));
        }

        public void ResumeCallbacksFor(IEnumerable<IEconomyItem> items)
        {
            foreach (var item in items)
                economy.ResumeItemUpdatedCallbacks(economy.GetFactory(item.TypeName), withUpdate: true);
        }
    }

    static IEnumerable<IEconomyItem> HeldBackBy(IProductItem product) => product.ReceivedItem is IBundleItem bundle ? bundle.ChildItems : [product];
}
