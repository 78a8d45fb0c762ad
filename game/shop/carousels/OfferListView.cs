namespace Wendlow;

/// What the lists of offers have in common: a cell for each product, and a sign for the time of a purchase.
public abstract class OfferListView(ItemVisualsHandle visuals) : AnimationView
{
    /// Each list sets the container.
    public ClickableMultiTypeItemViewPool<BaseShopItemView, IEconomyItem> ShopItemCells { get; } = new() { PrefabSource = visuals };

    public Node LoadingContent { get; } = new LoadingIcon { Free = true };
    public Action? OnDisableAction { get; set; }

    public virtual void Init(IEnumerable<IEconomyItem> newShopItems, Economy economy, CityConfig? cityConfig) =>
        ShopItemCells.SetForEach(newShopItems, (_, cell) =>
        {
            if (cityConfig != null)
                (cell as CityBannerOfferItemView)?.Init(cityConfig);
            cell.Init(economy, economy.GetFactory(cell.TypeName));
        });

    public void RefreshPrices(Economy economy)
    {
        foreach (var cell in ShopItemCells.GetItemViews())
            cell.RefreshPrice(economy);
    }

    public virtual void GiveBack(BaseShopItemView cell) => ShopItemCells.GiveBack(cell);

    protected override void Disappeared()
    {
        base.Disappeared();
        OnDisableAction?.Invoke();
    }
}
