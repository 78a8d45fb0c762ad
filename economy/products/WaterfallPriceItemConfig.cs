namespace Tallymar;

/// A price with alternatives: that of the first of several products which the player can pay, or else that of the last.
public class WaterfallPriceItemConfig : ScriptableObjectItemConfig, IProductPriceItemFactory, IEconomyDependentTransactor
{
    IReadOnlyList<BundleLineItem>? _overriddenPrices;
    Economy _economy = null!;

    /// Each line names a product, the preferred one first.
    public IReadOnlyList<BundleLineItem> Prices { get; set; } = [];

    public override Type? ItemTransactorType => null;
    public virtual Type? ProductTransactorType => Choose()?.Product.ProductTransactorType;

    public virtual void Init(Economy economy) => _economy = economy;

    /// The price that holds now, whatever the amount. Without any alternative it is one that nobody can pay.
    public override IEconomyItem Create(int amount) => Choose()?.Price ?? new CurrencyItem(amount, TypeName);

    /// `json` is an array of lines. Those that the game does not know are dropped.
    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) => _overriddenPrices =
    [
        .. from line in Json.Read<List<RemoteJsonBundleLineItem>>(json)
           let type = line.Resolve(items).ItemType
           where type != null
           select new BundleLineItem(line.Amount, type),
    ];

    Choice? Choose()
    {
        Choice? last = null;
        foreach (var line in _overriddenPrices ?? Prices)
        {
            if (_economy.GetFactory(line.ItemType.TypeName) is not IProductItemFactory product
                || _economy.ProductTransactor(product.ProductTransactorType) is not { } transactor)
                continue;
            // The product itself is no price: taking it away would cost nothing.
            last = new(product, ((IProductItem)product.Create(line.Amount)).Price);
            if (transactor.CanPurchase(last.Price))
                break;
        }
        return last;
    }

    sealed record Choice(IProductItemFactory Product, IEconomyItem Price);
}
