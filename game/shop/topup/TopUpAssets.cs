using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    public TopUpAssets TopUps => field ??= new(_catalogue, this);
}

/// More dice and more cash: as a page of the shop, and in a popup when she has run out.
public sealed class TopUpAssets(Catalogue assets, Assets all)
{
    public OfferwallFragmentViewController TopUpWall => assets.Get<OfferwallFragmentViewController>(it =>
    {
        it.Name = nameof(TopUpWall);
        it.ViewLoader = new(() => new OfferwallView(countsDown: false));
        it.OfferwallSections =
        [
            Tiles("ShopDice", "TopUp/Dice", DiceProducts, Hues.Rare, onPaper: false),
            Film("ShopDiceFilm", Products.DiceAdProduct, onPaper: false),
            Tiles("ShopCash", "TopUp/Cash", CashProducts, Hues.Go, onPaper: false),
            Film("ShopCashFilm", Products.CashAdProduct, onPaper: false),
        ];
    });

    /// Large, since the shop's page of films has little else at first.
    public TopUpShopSectionFragmentViewController FilmPosters => Section(nameof(FilmPosters), "Wall/Films", [Products.DiceAdProduct, Products.CashAdProduct],
        height: float.NaN, onPaper: false, () => EntryTemplates.Poster(Items.RowVisuals, Hues.Event));

    public OutOfCurrencyViewController KeepPlayingScreen => Screen(Items.Dice, () =>
    [
        Film("KeepPlayingFilm", Products.DiceAdProduct, onPaper: true),
        Tiles("KeepPlayingDice", "TopUp/Dice", DiceProducts, Hues.Rare, onPaper: true),
        all.Carousels.KeepPlayingOffers,
    ]);

    public OutOfCurrencyViewController KeepHelpingScreen => Screen(Items.Cash, () =>
    [
        Film("KeepHelpingFilm", Products.CashAdProduct, onPaper: true),
        Tiles("KeepHelpingCash", "TopUp/Cash", CashProducts, Hues.Go, onPaper: true),
        all.Carousels.KeepHelpingOffers,
    ]);

    // Less than the same dice would earn on the board.
    public ScaledProductBundleItemConfig SmallCashProduct => CashForDice(100, price: 5);
    public ScaledProductBundleItemConfig MediumCashProduct => CashForDice(330, price: 15, extra: 0.1f);
    public ScaledProductBundleItemConfig LargeCashProduct => CashForDice(720, price: 30, extra: 0.2f);

    EconomyAssets Items => all.Items;
    ProductAssets Products => all.Products;
    ProductBundleItemConfig[] DiceProducts => [Products.SmallDiceProduct, Products.MediumDiceProduct, Products.LargeDiceProduct];
    ProductBundleItemConfig[] CashProducts => [SmallCashProduct, MediumCashProduct, LargeCashProduct];

    ScaledProductBundleItemConfig CashForDice(int cash, int price, float extra = 0, [CallerMemberName] string name = "") =>
        Items.Item<ScaledProductBundleItemConfig>(it =>
        {
            it.Price = new(price, Items.Dice);
            it.BundleLineItems = [new(cash, Items.Cash)];
            it.BaseProductBundleItemExtra = extra;
        }, name);

    OutOfCurrencyViewController Screen(ScriptableObjectItemConfig currency, Func<BaseContainerFragmentViewController[]> sections,
        [CallerMemberName] string name = "") => assets.Get<OutOfCurrencyViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new OutOfCurrencyView(currency));
        it.MonitoredCurrencyConfig = currency;
        it.TeamGifts = all.Offers.TeamGifts;
        it.Sections = sections();
        it.TopBarCurrencies = [Items.Cash, Items.Dice];
        it.ActiveHUDFragments = [all.Home.CurrencyHUD];
    }, name);

    TopUpShopSectionFragmentViewController Tiles(string name, string title, ProductBundleItemConfig[] products, SKColor tone, bool onPaper) =>
        Section(name, title, products, height: onPaper ? 470 : 460, onPaper, () => EntryTemplates.Product(Items.RowVisuals, tone, onPaper));

    public TopUpShopSectionFragmentViewController Film(string name, ProductBundleItemConfig product, bool onPaper) =>
        Section(name, "", [product], height: onPaper ? 182 : 190, onPaper, () => EntryTemplates.ProductLine(Items.RowVisuals, onPaper));

    TopUpShopSectionFragmentViewController Section(string name, string title, ProductBundleItemConfig[] products, float height, bool onPaper,
        Func<Node> entry) => assets.Get<TopUpShopSectionFragmentViewController>(it =>
    {
        it.Name = name;
        it.ViewLoader = new(() => new OfferwallSectionView(onPaper));
        it.SectionTitle = title;
        it.SectionHeight = height;
        it.Products = products;
        it.VisualsPrefab = entry;
    }, name);
}
