namespace Tallymar;

/// A product that only the service knows. It cannot be made with a price that the game does not know.
public sealed class RemoteProductBundleItemFactory(string typeName, RemoteProductBundleItemConfig config) : IProductItemFactory, IBundleItemConfig
{
    readonly BundleLineItem _price = new(config.Price.Amount, config.Price.ItemType ?? throw new KeyNotFoundException($"The price of {typeName} is unknown."));

    public string TypeName => typeName;

    /// The product that it was made after.
    public string? MoldTypeName { get; init; }

    public string? TrackingPaymentType => null;
    public Type ItemTransactorType => typeof(BundleTransactor);
    public Type ProductTransactorType => _price.ProductTransactorType();

    public IProductItem Create() => (IProductItem)Create(1);

    public IEconomyItem Create(int amount) => new ProductItem(amount, TypeName, CreateReceivedItem(), CreatePrice(), TrackingPaymentType);

    public IEconomyItem CreateReceivedItem() => new BundleItem(1, TypeName, ChildItems());

    public IEconomyItem CreatePrice() => _price.EconomyItem();

    public IReadOnlyList<IEconomyItem> ChildItems() => config.ReceivedItems.CreateItems();

    public override string ToString() => TypeName;
}
