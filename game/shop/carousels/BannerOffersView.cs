namespace Wendlow;

/// A shop whose products are banners to leaf through. They turn only by hand. The game's own strips are `BannerOffersHUDView`.
public sealed class BannerOffersView : ShopView
{
    readonly BannerStrip _strip;

    public BannerOffersView(ItemVisualsHandle banners) : this(new BannerStrip { Rotates = false, DestroysUnused = false }, banners)
    {
    }

    BannerOffersView(BannerStrip strip, ItemVisualsHandle banners) : base(strip.Content, banners) => _strip = Add(strip);

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        base.Init(items, economy);
        ShowCarousel(true);
    }

    public void ShowCarousel(bool state) => _strip.ShowCarousel(state);

    public void UpdateCarousel(bool reset) => _strip.UpdateCarousel(reset);

    public void UpdatePagination() => _strip.UpdatePagination();
}
