namespace Tallymar;

/// Collects one kind of price: items, a film, nothing.
public interface IProductTransactor
{
    bool CanPurchase(IEconomyItem priceItem);

    /// Gives the goods once, and only after the price has been collected. True when it did.
    Task<bool> Purchase(IProductItem item, Action<IEconomyItem> giveItem, CancellationToken token);
}
