/*
 * Asks the economy whether the price can be paid, then charges it and leaves the handing over to
 * `Charge` as a callback. `Init` has to come before both.
 */
namespace Tallymar;

/// The usual way of paying: with something that the player has.
public class ItemProductTransactor : IProductTransactor, IEconomyDependentTransactor
{
    Economy _economy = null!;

    public void Init(Economy economy) => _economy = economy;

    public bool CanPurchase(IEconomyItem priceItem) => _economy.CanRemove(priceItem);

    public Task<bool> Purchase(IProductItem item, Action<IEconomyItem> giveItem, CancellationToken token)
    {
        // Ends with false before anything is charged or given.
        if (!CanPurchase(item.Price))
            return Task.FromResult(false);
        _economy.Charge(item.Price, () => giveItem(item.ReceivedItem));
        return Task.FromResult(true);
    }
}
