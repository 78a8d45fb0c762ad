namespace Tallymar;

/// A cell for each thing that is for sale. Each shop derives its own look, and puts `container` where the cells shall stand.
public class ShopView(Node container, ItemVisualsHandle shopItemViewVisuals) : AnimationView
{
    public virtual ClickableMultiTypeItemViewPool<BaseShopItemView, IEconomyItem> ShopItemCells { get; } = new(container, shopItemViewVisuals);
    public Node? LoadingContent { get; init; }
    public Button? CloseButton { get; init; }

    /// Items without a cell in this place are left out.
    public virtual void Init(IEnumerable<IEconomyItem> items, Economy economy) =>
        ShopItemCells.SetForEach(items, (item, cell) => cell.Init(economy, economy.GetFactory(item.TypeName)));

    /// After a purchase, which has changed what else can be afforded.
    public virtual void RefreshPrices(Economy economy)
    {
        foreach (var cell in ShopItemCells.GetItemViews())
            cell.RefreshPrice(economy);
    }
}
