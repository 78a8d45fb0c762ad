namespace Wendlow;

/// One column of a grouped pass. Its `UnlockPrice` names the product that opens it, not a currency.
public sealed class PassTierGroup
{
    /// The group that everybody owns.
    public const string Free = "Free";

    /// Stored with the players who own it, and the key of its heading.
    public string GroupName { get; set; } = "";

    public RemoteJsonBundleLineItem? UnlockPrice { get; set; }
    public List<RemoteJsonBundleLineItem?>? TierRewardsList { get; set; }

    [JsonIgnore] public string Id => GroupName;

    public IItemFactory? PriceConfig() => PassEventContentConfig.GroupRequiresUnlock(this) ? UnlockPrice!.ItemTypeName.GetItemFactory() : null;

    public ProductBundleItemConfig? ProductItem() => PriceConfig() as ProductBundleItemConfig;
}
