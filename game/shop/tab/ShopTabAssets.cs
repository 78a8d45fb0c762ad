namespace Wendlow;

partial class Assets
{
    public ShopTabAssets ShopPages => field ??= new(_catalogue, this);
}

/// The shop's tab and its pages. The home screen loads them again after every question; they keep their views until it unloads them.
public sealed class ShopTabAssets(Catalogue assets, Assets all)
{
    public ShopTabViewController ShopTab => assets.Get<ShopTabViewController>(it =>
    {
        it.TitleTerm = "Shop/Title";
        it.Icon = Picture.Shipped("convenience-store");
        it.HUDController = all.Home.PlayerHUD;
        it.ViewLoader = new PrefabContainerViewLoader(() => new ShopTabView());
    });

    public ShopOffersFragmentViewController OffersPage => assets.Get<ShopOffersFragmentViewController>(it =>
    {
        it.ViewLoader = new(() => new ShopOffersFragmentView { Active = false });
        it.OffersFeatureController = all.Offers.OfferFeatureController;
        it.BundlesHUDController = all.Carousels.ShopBundles;
        it.OffersHUDController = all.Carousels.ShopOffers;
        it.PassesHUDController = all.Passes.PassesCarousel;
        it.FreeRows = [all.Carousels.NextGift, all.TopUps.Film("OffersDice", all.Products.DiceAdProduct, onPaper: false)];
        it.TeamGifts = all.Offers.TeamGifts;
    });

    public ShopVideosFragmentViewController VideosPage => assets.Get<ShopVideosFragmentViewController>(it =>
    {
        it.Name = nameof(VideosPage);
        it.ViewLoader = new(() => new ShopVideosFragmentView(all.Items) { Active = false });
        it.OfferwallSections = [all.TopUps.FilmPosters, all.Carousels.AdFreeOffers];
    });

    /// The wall sells looks, so the pages can be put together only when the content has been read.
    public IReadOnlyList<ShopSubTabData> SubTabs() =>
    [
        new("Shop/Offers", OffersPage),
        new("Shop/Films", VideosPage),
        new(ShopTabViewController.TopUpTab, all.TopUps.TopUpWall),
        new("Shop/Wall", all.Wall.DailyWall),
    ];
}
