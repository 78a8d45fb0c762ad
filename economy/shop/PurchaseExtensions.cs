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

    /// The same product with what she has chosen herself. The goods then belong to no type, or the economy would make them anew without it.
    public static IProductItem WithChoices(this IProductItem product)
    {
        if (product.ReceivedItem is not IBundleItem bundle || !bundle.ChildItems.Any(it => it is ISubContainingItem { SubItem: not null }))
            return product;
        var goods = new BundleItem(bundle.Amount, "", [.. bundle.ChildItems.Select(it => (it as ISubContainingItem)?.SubItem ?? it)]);
        return new ProductItem(product.Amount, product.TypeName, goods, product.Price, product.TrackingPaymentType);
    }

    /// Counters wait for the parts of a bundle. Of a single thing only the product itself is held back, so its counter shows it at once.
    static IEnumerable<IEconomyItem> HeldBackBy(IProductItem product) => product.ReceivedItem is IBundleItem bundle ? bundle.ChildItems : [product];
}
