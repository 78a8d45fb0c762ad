/*
 * Shows the album, its cards, trades and souvenirs as samples that Sample.All finds by reflection.
 * The album and card samples go through Collect, which begins a journey and fills the shared
 * economy; trades and souvenirs go through ShopSamples.Open. That state is static, so it is
 * prepared before a view gets its data.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What can be collected, and how it comes to the player.
static class CollectibleSamples
{
    /// Of the first city everything has been found, of the second one half.
    public static Node2D Album()
    {
        Collect(1);
        var view = new CollectiblesTabView();
        new Assets { Content = GameContent.Shipped }.Collectibles.CollectiblesTab.InitView(view);
        return view;
    }

    public static Node2D AlbumPage() => Page(Collect(2));

    public static Node2D FullAlbumPage() => Page(Collect(1));

    public static Node2D CardDetails()
    {
        var view = new CollectableInfoView();
        view.Init(Collect(1).CityCollectibles.IncludedItems.OfType<BackendCollectibleItemConfig>().Last());
        return view;
    }

    public static Node2D SpareCards() => Trade(many: false);

    public static Node2D ManySpareCards() => Trade(many: true);

    public static Node2D Souvenir() => About(place: 0, isOwned: true);

    public static Node2D MissingSouvenir() => About(place: 3, isOwned: false);

    static Node2D Trade(bool many)
    {
        var assets = ShopSamples.Open();
        var view = new DuplicatesOfferView(assets.Items.CellVisuals, assets.Collectibles.CardDuplicates);
        view.Init((many ? assets.Collectibles.BigTrades : assets.Collectibles.Trades).GetItems().Select(product => product.Create(1)), Wallet.Economy);
        return view;
    }

    /// <summary>
    /// `isOwned` is only told to the view; no souvenir is added here. `place` must lie within the
    /// first city's souvenirs.
    /// </summary>
    static Node2D About(int place, bool isOwned)
    {
        var view = new SouvenirInfoView(ShopSamples.Open(cash: 5000).Items.RowVisuals);
        var souvenir = WendlowManager.Cities[0].SouvenirItemConfigs[place];
        view.Init(souvenir, isOwned, 100, "Cash".GetEconomyItem(5000)!);
        return view;
    }

    static Node2D Page(CityConfig city)
    {
        var view = new CollectiblesTabView();
        // Both must hold: a type name ending in 15 passes, one ending in 50 does not, nor does an
        // amount of 0.
        view.SetPage(city, animated: false, item => item.Amount > 0 && item.TypeName.EndsWith('5'));
        return view;
    }

    /// The player has every card and souvenir of this step, and of the first ones several.
    static CityConfig Collect(int step)
    {
        var city = Journey.Begin(GameContent.Shipped.Cities[1]);
        // Only after Begin, which builds the cities.
        if (step == 1)
            city = WendlowManager.Cities[0];
        IItemFactory[] types = [.. city.CityCollectibles.IncludedItems, .. city.SouvenirItemConfigs];
        // With step 2, places 0, 2, 4 and so on are added once, then 0, 1 and 2 again: 0 and 2
        // come twice, 1 once.
        foreach (var type in types.Where((_, i) => i % step == 0).Concat(types.Take(3)))
            EconomyManager.Instance.Economy.AddItem(type.Create(1));
        return city;
    }
}
