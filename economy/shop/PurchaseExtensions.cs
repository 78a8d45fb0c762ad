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

    /// What she has chosen herself among the goods. The economy makes the goods anew as it gives them, and knows nothing of it.
    public static IReadOnlyList<IEconomyItem> Choices(this IProductItem product) =>
        product.ReceivedItem is IBundleItem bundle ? [.. bundle.ChildItems.OfType<ISubContainingItem>().Select(it => it.SubItem).OfType<IEconomyItem>()] : [];

    /// Here it takes the place of the choice, to be shown and counted like all other goods.
    public static IProductItem WithChoices(this IProductItem product)
    {
        if (product.Choices().Count == 0 || product.ReceivedItem is not IBundleItem bundle)
            return product;
        var goods = new BundleItem(bundle.Amount, bundle.TypeName, [.. bundle.ChildItems.Select(it => (it as ISubContainingItem)?.SubItem ?? it)]);
        return new ProductItem(product.Amount, product.TypeName, goods, product.Price, product.TrackingPaymentType);
    }

    static IEnumerable<IEconomyItem> HeldBackBy(IProductItem product) => product.ReceivedItem is IBundleItem bundle ? bundle.ChildItems : [product];
}
