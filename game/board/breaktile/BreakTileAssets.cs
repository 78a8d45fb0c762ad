namespace Wendlow;

partial class Assets
{
    public BreakTileAssets BreakTile => field ??= new(_catalogue, this);
}

/// The digging game, which nothing in play offers.
public sealed class BreakTileAssets(Catalogue assets, Assets all)
{
    public BreakTileViewController BreakTileScreen => assets.Get<BreakTileViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new BreakTileView(all.Items.RowVisuals));
        it.SpendCurrencyConfig = all.Items.Dice;
    });

    /// Hides a souvenir of her city that she lacks, and another one once that is found.
    public DevDoor BreakTileDoor => assets.Get<DevDoor>(it => it.To("Break tiles", async stack =>
    {
        var city = WendlowUserDataManager.GetCurrentCityConfig();
        if (city.SouvenirItemConfigs.MinBy(Wallet.Economy.AmountOf) is not { } souvenir)
            return;
        BreakTileScreen.Init(Wallet.Economy, city, souvenir, WendlowManager.UserDataManager);
        await stack.Push(BreakTileScreen);
        if (BreakTileScreen.AllFound)
            BreakTileScreen.ClearData();
    }));
}
