namespace Wendlow;

/// A sale that runs for a period. It is an item type too: its balance counts the purchases, and its cap limits them unless it is 0.
public class OfferFeatureContent : CappedItemConfig, IOfferFeatureContent, IActivatedFeatureContent, IForceEndFeatureContent
{
    readonly List<IProductItemFactory> _overriddenItems = [];
    readonly List<ProductBundleItemConfig> _remoteProducts = [];
    Action<string>? _forceEndListener;
    bool _isActive;

    public IReadOnlyList<ProductBundleItemConfig?> OfferItems { get; set; } = [];

    public BaseViewController? ViewController { get; set; }

    /// What unlocks it; none for an offer to everybody.
    public UpgradeItemConfig? UpgradeItemConfig { get; set; }

    /// Purchases are counted over all periods.
    public bool IsLifetimeCap { get; set; }

    /// While it does not hold the offer is hidden, but its period and its count go on.
    public ICondition? ShownWhile { get; set; }

    public bool ShowAsBanner { get; set; }

    public string ContentId => TypeName;
    public virtual string OfferTypeTrackingId => "SimpleOffer";
    public bool IsUnlocked => (UpgradeItemConfig == null || Economy?.AmountOf(UpgradeItemConfig) > 0) && ShownWhile?.Evaluate() != false;
    public int RemainingAmount => MaxAmount - (Economy?.AmountOf(this) ?? 0);
    public bool CanPurchase => MaxAmount == 0 || RemainingAmount > 0;

    /// She can pay for one of its products. Only then does it come by itself.
    public bool IsAffordable => GetProductItems().OfType<IProductItem>().Any(product => Economy?.CanPurchase(product) == true);

    public bool IsActive => _isActive && (MaxAmount < 1 || RemainingAmount > 0);

    /// The buttons in its popup still work.
    public virtual bool SellsInPopup => CanPurchase;

    /// The products that an override has described itself, and that the economy does not know yet.
    public IReadOnlyList<ProductBundleItemConfig> RemoteProducts => _remoteProducts;

    protected Economy? Economy { get => field ?? EconomyManager.Current; private set; }

    /// Call it before the offer is scheduled: it drops the listener that it gets then.
    public void Init(Economy economy)
    {
        Economy = economy;
        _forceEndListener = null;
    }

    public BaseViewController? GetViewController() => ViewController;

    public IEnumerable<IProductItemFactory> GetItemFactories() => _overriddenItems.Count > 0 ? _overriddenItems : OfferItems.OfType<IProductItemFactory>();

    public List<IEconomyItem> GetProductItems() => [.. GetItemFactories().Select(product => product.Create())];

    public bool Sells(string productTypeName) => GetItemFactories().Any(product => product.TypeName == productTypeName);

    /// Also true for one of its own that an override has taken off sale.
    public bool Owns(string productTypeName) => Sells(productTypeName) || OfferItems.Any(product => product?.TypeName == productTypeName);

    public void SetForceEndListener(Action<string> forceEndListener) => _forceEndListener = forceEndListener;

    public void ForceEnd() => _forceEndListener?.Invoke(TypeName);

    public virtual void Activate(IFeature feature)
    {
        if (!IsLifetimeCap)
            Economy?.UpdateItem(Create(0));
    }

    public virtual void Deactivate(long timestamp)
    {
        if (!IsLifetimeCap && Economy?.GetItem(this) is { } purchases)
            Economy.RemoveItem(purchases);
    }

    public virtual void StartSession(IFeature feature) => _isActive = true;

    public virtual void EndSession(IFeature feature) => _isActive = false;

    /// A `RemoteJsonOfferFeatureContent`. What stands before an entry that cannot be read still counts.
    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json)
    {
        _overriddenItems.Clear();
        _remoteProducts.Clear();
        var remote = Json.Read<RemoteJsonOfferFeatureContent>(json);
        OverriddenCap = remote.OfferCap;
        foreach (var (position, entry) in (remote.OfferItems ?? []).Select(it => Json.Tree(it).ToString()).Index())
            if ((items.GetValueOrDefault(entry) ?? NewProduct(items, entry, position)) is IProductItemFactory product)
                _overriddenItems.Add(product);
    }

    /// It looks like the first of the game's own.
    ProductBundleItemConfig NewProduct(IReadOnlyDictionary<string, IItemFactory> items, string json, int position)
    {
        var mold = OfferItems.FirstOrDefault() ?? throw new InvalidOperationException($"{TypeName} has no product to make others after.");
        var product = (ProductBundleItemConfig)mold.CopyAs($"{TypeName}_{position}");
        product.OverrideConfig(items, json);
        _remoteProducts.Add(product);
        return product;
    }
}

/// An offer as the service changes it.
public sealed class RemoteJsonOfferFeatureContent
{
    /// Each is the JSON of a product's name, or of a `RemoteJsonProductBundleItemConfig`: an object, or a text that holds one.
    [JsonProperty(ItemConverterType = typeof(RawConverter))]
    public List<string>? OfferItems { get; set; }

    /// 0 keeps the game's own.
    public int OfferCap { get; set; }
}
