namespace Wendlow;

partial class Assets
{
    public HudAssets Hud => field ??= new(_catalogue, this);
}

/// The buttons at the edges of the board, and two screens that nothing opens in play: the backpack and the overview of the world.
public sealed class HudAssets(Catalogue assets, Assets all)
{
    public ItemVisualsHandle LeftHUDHandle => assets.Place("LeftHud");

    public ItemVisualsHandle RightHUDHandle => assets.Place("RightHud");

    /// Only a list: nothing is won by owning all of it.
    public CollectionItemConfig BackpackItems => assets.Get<CollectionItemConfig>(it =>
    {
        it.TypeName = nameof(BackpackItems);
        it.SingleItemsToTrack =
        [
            all.Items.TravelTicket, all.Items.ShieldItemConfig, all.Items.NoCapShieldItemConfig, all.Items.StreakFreeze,
            all.Items.GoldPass, all.Items.DiamondPass, all.Collectibles.LootBox, all.Collectibles.LootCrate, all.Collectibles.PremiumLootCrate,
        ];
    });

    public BackpackViewController Backpack => assets.Get<BackpackViewController>(it =>
    {
        it.CollectionItemConfig = BackpackItems;
        it.HUDController = all.Home.HUDHost;
        it.CurrencyHUDController = all.Home.CurrencyHUD;
        it.TopBarCurrencyConfigs = [all.Items.Cash, all.Items.Dice];
        it.ViewLoader = ViewLoader.Template(() => new BackpackView(all.Items.RowVisuals));
    });

    public WorldViewController WorldOverview => assets.Get<WorldViewController>(it =>
    {
        it.HUDViewController = all.Home.HUDHost;
        it.HomeViewController = all.Home.HomeScreen;
        it.HomeViewTabViewController = all.Home.BoardTab;
        it.ViewLoader = ViewLoader.Template(() => new WorldView(all.Items.TravelTicket));
    });

    public DevDoor BackpackDoor => assets.Get<DevDoor>(it => it.To("Backpack", stack =>
    {
        Backpack.Init(Wallet.Economy);
        return stack.Push(Backpack);
    }));

    public DevDoor WorldOverviewDoor => assets.Get<DevDoor>(it => it.To("World overview", stack =>
    {
        WorldOverview.Init(Wallet.Economy, WendlowUserDataManager.GetCurrentCityConfig(), WendlowManager.Progression);
        return stack.Push(WorldOverview);
    }));

    /// Gives the event or offer of this name a button for as long as it runs. Catalogues call this when they make the content.
    public void AddButton(HUDSide side, string contentTypeName, Func<HUDButton> make)
    {
        var place = side == HUDSide.Left ? LeftHUDHandle : RightHUDHandle;
        place.AddVisualConfig(contentTypeName, new ItemVisualConfig { VisualsHandle = place, ItemViewPrefab = make });
    }
}
