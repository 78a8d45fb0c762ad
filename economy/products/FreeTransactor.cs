/*
 * Hands over the goods at once and reports success, reading neither the price nor the token.
 */
namespace Tallymar;

public sealed class FreeTransactor : IProductTransactor
{
    public bool CanPurchase(IEconomyItem priceItem) => true;

    public Task<bool> Purchase(IProductItem item, Action<IEconomyItem> giveItem, CancellationToken token)
    {
        giveItem(item.ReceivedItem);
        return Task.FromResult(true);
    }
}
