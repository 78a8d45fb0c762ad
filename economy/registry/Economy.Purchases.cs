namespace Tallymar;

/// Buying: nobody pays for what cannot be delivered.
public sealed partial class Economy
{
    readonly Dictionary<Type, IProductTransactor> _productTransactors = [];
    IProductTransactor? _defaultProductTransactor;

    /// Hears of every product in the moment of its delivery, and what the statistics call the purchase.
    public event Action<IProductItem, string>? Purchased;

    public bool CanPurchase(IProductItem productItem) => TransactorOf(productItem)?.CanPurchase(productItem.Price) == true;

    /// Charges only for what can be delivered. True when the player has paid and got it.
    /// The statistics get `reason`, or else the product's `TrackingPaymentType`, or else its name.
    public async Task<bool> Purchase(IProductItem productItem, CancellationToken token, string? reason = null)
    {
        await WaitForTransactions(token);
        if (TransactorOf(productItem) is not { } transactor || token.IsCancellationRequested || !transactor.CanPurchase(productItem.Price))
            return false;
        if (Made(productItem.ReceivedItem) is not { } goods || !CanAdd(goods))
        {
            Log.Error($"{productItem.TypeName} cannot be delivered, so it is not sold.");
            return false;
        }
        if (!await transactor.Purchase(productItem, CloneAndAddItem, token))
            return false;
        Guard.CallAll(Purchased, productItem,
            new[] { reason, productItem.TrackingPaymentType }.FirstOrDefault(it => !string.IsNullOrEmpty(it)) ?? productItem.TypeName);
        return true;
    }

    /// Adds what the registered type makes of this amount; of a product, what its buyer gets.
    public void CloneAndAddItem(IEconomyItem item) => AddItem(Made(item));

    /// The product transactor of this class, or else the usual one, which is paid with items.
    public IProductTransactor? ProductTransactor(Type? type) =>
        type != null && _productTransactors.TryGetValue(type, out var transactor) ? transactor : _defaultProductTransactor;

    /// Takes the price, and gives it back when the delivery fails.
    internal void Charge(IEconomyItem? price, Action deliver)
    {
        if (price == null)
        {
            deliver();
            return;
        }
        var refund = GetTransactor(RequireType(price)) is IRefundingTransactor refunding ? refunding.PrepareRefund() : () => AddItem(price);
        RemoveItem(price);
        try
        {
            deliver();
        }
        catch
        {
            refund();
            throw;
        }
    }

    void Register(IProductTransactor transactor)
    {
        _productTransactors[transactor.GetType()] = transactor;
        (transactor as IEconomyDependentTransactor)?.Init(this);
        if (transactor is ItemProductTransactor)
            _defaultProductTransactor = transactor;
    }

    Task WaitForTransactions(CancellationToken token) => Task.WhenAll(_itemTransactors.Values
        .Where(transactor => transactor.IsTransactionInProgress).OfType<IAwaitableTransactor>().Select(transactor => transactor.WaitForTransaction(token)));

    /// The way of paying follows the price that is asked, which may be another one than usual.
    IProductTransactor? TransactorOf(IProductItem productItem)
    {
        var payer = GetFactory(productItem.Price.TypeName) ?? GetFactory(productItem.TypeName);
        if ((payer as IProductPriceItemFactory)?.ProductTransactorType is not { } type || type == typeof(ItemProductTransactor))
            return _defaultProductTransactor;
        return _productTransactors.GetValueOrDefault(type) ?? throw new KeyNotFoundException($"Nobody collects prices by {type.Name}.");
    }

    /// A bundle may be made for one offer and have no type of its own. Null when nobody knows how to make the item.
    IEconomyItem? Made(IEconomyItem item)
    {
        var made = GetFactory(item.TypeName)?.Create(item.Amount) ?? item as IBundleItem;
        return made is IProductItem product ? product.ReceivedItem : made;
    }

    bool CanAdd(IEconomyItem item) => item.Parts().All(CanAddAsPart);

    /// A part of a bundle needs a type, also when it is a bundle itself. A product there would give nothing.
    bool CanAddAsPart(IEconomyItem item) =>
        item is not IProductItem && GetFactory(item.TypeName) is { ItemTransactorType: not null } && (item is not IBundleItem || CanAdd(item));
}
