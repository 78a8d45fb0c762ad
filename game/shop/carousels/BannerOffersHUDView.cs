namespace Wendlow;

/// Products as banners to leaf through.
public sealed class BannerOffersHUDView : OfferListView
{
    public BannerOffersHUDView(ItemVisualsHandle bannerOfferItemViewVisuals) : base(bannerOfferItemViewVisuals)
    {
        ShopItemCells.SetContainer(Strip.Content);
        Children = [Strip, LoadingContent];
    }

    public BannerStrip Strip { get; } = new();

    public bool ShowsDots { get => Strip.ShowsDots; init => Strip.ShowsDots = value; }

    public override void Init(IEnumerable<IEconomyItem> newShopItems, Economy economy, CityConfig? cityConfig)
    {
        base.Init(newShopItems, economy, cityConfig);
        Strip.AwaitContent();
    }

    public override void GiveBack(BaseShopItemView cell)
    {
        base.GiveBack(cell);
        UpdateCarousel(reset: true);
    }

    public void PrepareCarouselAfterContent() => Strip.PrepareCarouselAfterContent();

    public void ShowCarousel(bool state) => Strip.ShowCarousel(state);

    public void UpdateCarousel(bool reset) => Strip.UpdateCarousel(reset);

    public void UpdatePagination() => Strip.UpdatePagination();

    public Task AutoScrollBanners(CancellationToken token) => Strip.AutoScrollBanners(token);
}
