namespace Tallymar;

/// A type that stands for several others. It is never owned itself.
public class BundleItemConfig : ScriptableObjectItemConfig, IBundleItemConfig
{
    IReadOnlyList<RemoteBundleLineItem>? _overriddenLineItems;

    public IReadOnlyList<BundleLineItem> BundleLineItems { get; set; } = [];

    public override Type ItemTransactorType => typeof(BundleTransactor);

    /// Its contents are the same for every amount.
    public override IEconomyItem Create(int amount) => new BundleItem(amount, TypeName, ChildItems());

    public virtual IReadOnlyList<IEconomyItem> ChildItems() => _overriddenLineItems?.CreateItems() ?? BundleLineItems.CreateItems();

    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) =>
        SetBundleItems(Json.Read<List<RemoteJsonBundleLineItem>>(json).Select(line => line.Resolve(items)));

    /// These count instead of the game's own lines, also when there are none.
    public void SetBundleItems(IEnumerable<RemoteBundleLineItem> lines) => _overriddenLineItems = [.. lines];
}
