namespace Tallymar;

/// Buying: nobody pays for what cannot be delivered.
public sealed partial class Economy
{
    readonly Dictionary<Type, IProductTransactor> _productTransactors = [];

    /// Whether the player can pay.
    public bool CanPurchase(IProductItem productItem) => TransactorOf(productItem).CanPurchase(productItem.Price);

    /// Charges only for what can be delivered. True when the player has paid and got it.
    public async Task<bool> Purchase(IProductItem productItem, CancellationToken token)
    {
        if (token.IsCancellationRequested || !CanPurchase(productItem))
            return false;
        if (Made(productItem.ReceivedItem) is not { } goods || !CanAdd(goods))
        {
            Log.Error($"{productItem.TypeName} cannot be delivered, so it is not sold.");
            return false;
        }
        return await TransactorOf(productItem).Purchase(productItem, CloneAndAddItem, token);
    }

    /// Adds what the registered type makes of this amount; of a product, what its buyer gets.
    public void CloneAndAddItem(IEconomyItem item) => AddItem(Made(item));

    /// The way of paying follows the price that is asked, which may be another one than usual.
    IProductTransactor TransactorOf(IProductItem productItem)
    {
        var payer = GetFactory(productItem.Price.TypeName) ?? GetFactory(productItem.TypeName);
        var type = (payer as IProductPriceItemFactory)?.ProductTransactorType ?? typeof(ItemProductTransactor);
        return _productTransactors.GetValueOrDefault(type) ?? throw new KeyNotFoundException($"Nobody collects prices by {type.Name}.");
    }

    /// A bundle may be made for one offer and have no type of its own. Null when nobody knows how to make the item.
    IEconomyItem? Made(IEconomyItem item)
    {
        var made = GetFactory(item.TypeName)?.Create(item.Amount) ?? item as IBundleItem;
        return made is IProductItem product ? product.ReceivedItem : made;
    }

    bool CanAdd(IEconomyItem item) =>
        item is IBundleItem bundle ? bundle.ChildItems.All(CanAdd) : GetFactory(item.TypeName) is { ItemTransactorType: not null };
}
