namespace Tallymar;

/// The cell of a product that holds several things, which it lists.
public class ShopBundleItemView(MultiTypeItemViewPool<EconomyItemView, IEconomyItem> bundleItemCells) : ShopItemView
{
    public MultiTypeItemViewPool<EconomyItemView, IEconomyItem> BundleItemCells => bundleItemCells;

    public override IEnumerable<EconomyItemView> Contents => bundleItemCells.GetItemViews();

    public ItemVisualsHandle? BundleItemViewVisuals { get; init; }
    public IReadOnlyList<SpecificChildItem> SpecificChildItems { get; init; } = [];

    /// What the list shows: all that has no view of its own. Null unless the cell shows a bundle.
    public List<IEconomyItem>? ChildrenItems { get; protected set; }

    protected Economy Economy { get; private set; } = null!;

    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
        base.Init(economy, factory, item);
        Economy = economy;
        BundleItemCells.SetPrefabProvider(child => BundleItemViewVisuals?.GetPrefab(child));
        ChildrenItems = item is IProductItem { ReceivedItem: IBundleItem bundle } ? Pin(bundle.ChildItems) : null;
        SetupItems();
    }

    protected virtual void SetupItems() => BundleItemCells.SetForEach(ChildrenItems ?? [], (child, row) =>
        (row as IEconomyDependentItemView)?.Init(Economy, Economy.GetFactory(child.TypeName)!));

    /// Shows the things that have a view of their own there, and gives the others for the list.
    List<IEconomyItem> Pin(IEnumerable<IEconomyItem> children)
    {
        var rest = new List<IEconomyItem>();
        foreach (var child in children)
            if (SpecificChildItems.FirstOrDefault(it => it.TargetItemType.TypeName == child.TypeName) is { } pinned)
                pinned.ItemView.Init(child);
            else
                rest.Add(child);
        return rest;
    }
}

public sealed record SpecificChildItem(ScriptableObjectItemConfig TargetItemType, EconomyItemView ItemView);
