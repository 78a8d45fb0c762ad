namespace Wendlow;

partial class Assets
{
    public ShopAssets Shop => field ??= new(_catalogue, this);
}

/// The main shop with its shelves, and the screens that follow a purchase in any shop.
public sealed class ShopAssets(Catalogue assets, Assets all)
{
    public MainShopViewController MainShop => assets.Get<MainShopViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new TrailmoorShopView(Items));
        it.PaymentExtraData = "Purchase";
        it.ItemConfigList = MainShopItems;
        it.Banners = all.Carousels.BannerShopOffers;
        it.SupportACreator = all.Codes.SupportACreatorShelf;
        it.PurchaseSuccessViewController = CollectScreen;
        it.PurchaseFailedViewController = PurchaseFailedScreen;
        it.CannotAffordViewController = CannotAffordScreen;
        it.TopBarCurrencies = [Items.Cash, Items.Dice, Items.ShieldItemConfig];
        it.ActiveHUDFragments = [all.Home.CurrencyHUD];
    });

    public ItemConfigList MainShopItems => assets.Get<ItemConfigList>(it => it.ItemConfigs = [DiceShelf, FilmShelf]);

    public ShelfItemConfig DiceShelf => Items.Item<ShelfItemConfig>(it =>
    {
        it.BundleLineItems = [Tile(Products.SmallDiceProduct, Hues.Common, 1), Tile(Products.MediumDiceProduct, Hues.Rare, 2),
            Tile(Products.LargeDiceProduct, Hues.Legendary, 3)];
    });

    public ShelfItemConfig FilmShelf => Items.Item<ShelfItemConfig>(it =>
        it.BundleLineItems = [Tile(Products.DiceAdProduct, Hues.Info, 1), Line(Products.CashAdProduct), Line(Products.ShieldAdProduct)]);

    public SimpleShopCollectViewController CollectScreen => assets.Get<SimpleShopCollectViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new SimpleShopCollectView(Items.CollectVisuals, Items.CostVisuals), destroyAfterUse: true));

    public BundleCollectViewController BundleCollectScreen => assets.Get<BundleCollectViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new BundleCollectView(Items.ChoiceVisuals, Items.CollectVisuals), destroyAfterUse: true));

    public PurchaseFailedViewController PurchaseFailedScreen => assets.Get<PurchaseFailedViewController>(it => it.ItemVisualsHandle = Items.RowVisuals);

    public CannotAffordViewController CannotAffordScreen => assets.Get<CannotAffordViewController>(it => it.Cash = Items.Cash);

    public OutOfCurrencyViewControllerLegacy WayToShopScreen => assets.Get<OutOfCurrencyViewControllerLegacy>(it =>
        it.ViewLoader = ViewLoader.Template(() => new OutOfCurrencyViewLegacy(Items.RowVisuals)));

    /// Its view is made anew each time, or it would remember the last choice.
    public DynamicEconomyItemPopupViewController ChoiceScreen => assets.Get<DynamicEconomyItemPopupViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new DynamicEconomyItemPopupView(Items.ChoiceVisuals), destroyAfterUse: true));

    public DevDoor ChoiceDoor => assets.Get<DevDoor>(it => it.To("Pick a reward", async stack =>
    {
        ChoiceScreen.Init([Items.Cash.Create(500), Items.Dice.Create(10), Items.StreakFreeze.Create(1)], null);
        Log.Info($"Picked: {(await stack.Push(ChoiceScreen))?.TypeName ?? "nothing"}");
    }));

    public DevDoor ShopDoor => assets.Get<DevDoor>(it => it.To("Shop", stack => stack.Push(MainShop)));

    /// The shelves as a page of a tabbed screen. No screen of the game has such a tab.
    public ShopController ShopPage => assets.Get<ShopController>(it =>
    {
        it.TitleTerm = "Shop/Title";
        it.ViewLoader = new PrefabContainerViewLoader(() => new TrailmoorShopView(Items));
        it.PurchaseSuccessViewController = CollectScreen;
        it.PurchaseFailedViewController = PurchaseFailedScreen;
        it.CannotAffordViewController = CannotAffordScreen;
    });

    public DevDoor ShopPageDoor => assets.Get<DevDoor>(it => it.To("Shop page", stack =>
    {
        ShopPage.Init(Wallet.Economy, MainShop.GetProducts());
        return stack.Push(new PageHostViewController(ShopPage));
    }));

    public DevDoor BundleCollectDoor => assets.Get<DevDoor>(it =>
        it.To("Bundle collect", stack => stack.Push(BundleCollectScreen, (IBundleItem)Items.StartBundle.Create(1))));

    public DevDoor WayToShopDoor => assets.Get<DevDoor>(it => it.To("Out of currency", async stack =>
    {
        WayToShopScreen.Init(Items.Dice);
        if (await stack.Push(WayToShopScreen))
            await stack.Push(MainShop);
    }));

    EconomyAssets Items => all.Items;
    ProductAssets Products => all.Products;

    BundleLineItem Tile(ScriptableObjectItemConfig product, SKColor tone, int heap) => WithCell(product, () => new ProductTile(Items, tone, heap));

    BundleLineItem Line(ScriptableObjectItemConfig product) => WithCell(product, () => new ProductRow(Items));

    BundleLineItem WithCell(ScriptableObjectItemConfig product, Func<Node> cell)
    {
        Items.Looks.SetCell(product, cell);
        return new(1, product);
    }
}
