namespace Tallymar;

/// A shelf: a heading, and a cell for each product of a bundle. A tap counts as one on the product's cell.
public class ShopLayoutItemView : BaseShopItemView
{
    /// The cells stand in `container`; `shopItemViewVisuals` makes them and names the shelf.
    public ShopLayoutItemView(Node container, ItemVisualsHandle shopItemViewVisuals)
    {
        ShopItemViewVisuals = shopItemViewVisuals;
        ShopItemCells = new(container, shopItemViewVisuals);
        ShopItemCells.OnClickAction() += cell => OnClickAction?.Invoke(cell);
    }

    public ClickableMultiTypeItemViewPool<ShopItemView, IEconomyItem> ShopItemCells { get; }
    public ItemVisualsHandle ShopItemViewVisuals { get; }
    public Label? HeaderText { get; init; }

    protected Action<IClickableItemView>? OnClickAction { get; set; }

    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item)
    {
        if (ShopItemViewVisuals.GetVisualConfig(factory) is { } look)
            HeaderText?.Text = Terms.OrText(look.GetName(0));
        if (item is BundleItem bundle)
            ShopItemCells.SetForEach(bundle.ChildItems, (child, cell) => cell.Init(economy, economy.GetFactory(child.TypeName)));
    }

    public override void RefreshPrice(Economy economy)
    {
        foreach (var cell in ShopItemCells.GetItemViews())
            cell.RefreshPrice(economy);
    }

    public override void RegisterCallback(Action<IClickableItemView> action) => OnClickAction = action;

    public override void UnregisterCallback() => OnClickAction = null;
}
