/*
 * Wires up the collecting side of the game: what stores cards and collections, the album tab, the
 * souvenir screen, and the trades that turn spare cards into packs. Most members ask the catalogue
 * for an asset and give a lambda that sets it up, reading other members for the links between
 * them. The tab is the centre: it takes the card store, both trade lists and the screens that it
 * opens. Packs and crates come from the other half of the class.
 */
namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// One instance is kept for each Assets. The loot tables are cached inside it, so a new
    /// instance on every read would build them again.
    /// </summary>
    public CollectibleAssets Collectibles => field ??= new(_catalogue, this);
}

/// What can be collected: the packs in which it comes, and the album that keeps it.
public sealed partial class CollectibleAssets(Catalogue assets, Assets all)
{
    /// What she gets for a souvenir that she has already.
    public const string ForSpareSouvenir = nameof(EconomyAssets.NoCapShieldItemConfig);

    public CollectibleItemTransactor Cards => assets.Get<CollectibleItemTransactor>(it =>
    {
        // A key for saved data, as is "collections" below. Under another name, what players have
        // stored so far would not be found.
        it.SaveDataPageName = "collectables";
        it.AllowDuplicates = true;
        it.DevMenuCategory = "Cards";
    });

    public CollectibleDuplicatesTransactor SpareCards => assets.Get<CollectibleDuplicatesTransactor>();
    public TrackItemCollectionTransactor Collections => assets.Get<TrackItemCollectionTransactor>(it =>
    {
        it.SaveDataPageName = "collections";
        it.DevMenuCategory = "Card packs";
    });

    public CollectiblesTabViewController CollectiblesTab => assets.Get<CollectiblesTabViewController>(it =>
    {
        it.TitleTerm = "Album";
        it.Icon = Picture.Shipped("framed-picture");
        // The view is made by the loader and not here, so setting up the tab builds no nodes.
        it.ViewLoader = new PrefabContainerViewLoader(() => new CollectiblesTabView(all.Items.RowVisuals, CardDuplicates));
        it.CityConfigList = all.Cities.CityConfigBuilder;
        it.Cards = Cards;
        it.DuplicatesOfferViewController = SpareCardsScreen;
        it.DuplicateCards = CardDuplicates;
        // The tab gets both lists, the ordinary trades and the ones for players with many spare
        // cards, and the choice between them is not made here.
        it.DuplicateItemList = Trades;
        it.DuplicateItemListWhenManyCards = BigTrades;
        it.Home = all.Home.HomeScreen;
        it.ExperienceLevelUpViewController = all.Progression.LevelUpScreen;
        it.SouvenirInfoViewController = SouvenirScreen;
        it.ConfirmViewController = ClearNewsDialog;
    });

    /// <summary>
    /// Kept in this object and not in the catalogue, unlike the screens around it.
    /// </summary>
    public SpecialSouvenirList SpecialSouvenirList => field ??= new() { SouvenirsVisualTemplates = all.Items.Looks.OfSouvenirs() };

    public SouvenirInfoViewController SouvenirScreen => assets.Get<SouvenirInfoViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new SouvenirInfoView(all.Items.RowVisuals));
        it.ProductItem = SouvenirProduct;
        it.TopBarCurrencies = [all.Items.Cash];
        it.ExperienceItemConfig = all.Items.Experience;
    });

    /// The price of any souvenir. It holds nothing: the screen gives the one that is shown.
    public ScaledProductBundleItemConfig SouvenirProduct => all.Items.Item<ScaledProductBundleItemConfig>(it => it.Price = new(5000, all.Items.Cash));

    public CollectibleDuplicatesItemConfig CardDuplicates => all.Items.Item<CollectibleDuplicatesItemConfig>();

    public OfferShopViewController SpareCardsScreen => assets.Get<OfferShopViewController>(it =>
    {
        // The offers are priced in CardDuplicates, so the view gets that type as well as the
        // general items.
        it.ViewLoader = ViewLoader.Template(() => new DuplicatesOfferView(all.Items, CardDuplicates));
        it.PurchaseSuccessViewController = all.Shop.CollectScreen;
        it.PurchaseFailedViewController = all.Shop.PurchaseFailedScreen;
        it.CannotAffordViewController = all.Shop.CannotAffordScreen;
        it.CloseAndHideAfterPurchase = true;
        it.PaymentExtraData = "Spare cards";
    });

    /// <summary>
    /// Each trade is named by hand, because three are made in one member and the caller's name
    /// could not tell them apart.
    /// </summary>
    public ItemConfigList Trades => assets.Get<ItemConfigList>(it => it.ItemConfigs =
    [
        Trade("CardPackTrade", CardPackItemConfig, price: 10),
        Trade("RareCardPackTrade", RareCardPackItemConfig, price: 25),
        Trade("PremiumCardPackTrade", PremiumCardPackItemConfig, price: 50),
    ]);

    /// For players who have saved many spare cards: each pack costs as much as in `Trades`, and dice come on top.
    public ItemConfigList BigTrades => assets.Get<ItemConfigList>(it => it.ItemConfigs =
    [
        Trade("BigCardPackTrade", CardPackItemConfig, price: 40, packs: 4, dice: 10),
        Trade("BigRareCardPackTrade", RareCardPackItemConfig, price: 75, packs: 3, dice: 25),
        Trade("BigPremiumCardPackTrade", PremiumCardPackItemConfig, price: 100, packs: 2, dice: 40),
    ]);

    public ConfirmViewController ClearNewsDialog => assets.Get<ConfirmViewController>();

    /// <summary>
    /// Makes a new view on each call. A souvenir that the player has already turns into the shield
    /// item, the same one that ForSpareSouvenir names, so change the two together.
    /// </summary>
    public CollectSouvenirItemView SouvenirReveal() => new()
    {
        SouvenirDuplicateItemConfig = all.Items.NoCapShieldItemConfig,
        ExperienceItemConfig = all.Items.Experience,
        LootCrates = LootCrates,
        MoveTargetHandle = CollectiblesTab.MoveTarget,
    };

    /// <summary>
    /// The price is for the whole bundle and is not multiplied by the packs. Whoever changes a
    /// price in Trades must work out BigTrades anew: 4 packs at 10 make 40, 3 at 25 make 75, 2 at
    /// 50 make 100.
    /// </summary>
    ProductBundleItemConfig Trade(string name, CardPackItemConfig pack, int price, int packs = 1, int dice = 0) =>
        all.Items.Item<ProductBundleItemConfig>(it =>
        {
            it.Price = new(price, CardDuplicates);
            // Without dice the bundle has a single line; a line with an amount of 0 is never
            // added.
            it.BundleLineItems = dice > 0 ? [new(packs, pack), new(dice, all.Items.Dice)] : [new(packs, pack)];
            all.Items.Looks.SetCell(it, () => new DuplicateOfferItemView(all.Items, CollectibleCardLootDropItemConfig));
        }, name);
}
