using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What can be collected, and how it comes to the player.
static class CollectibleSamples
{
    public static Node2D CardPack() => Open("CardPackItemConfig", 3);

    public static Node2D GoldenCardPack() => Open("PremiumCardPackItemConfig", 1);

    public static Node2D SouvenirCrate() => Open("LootCrate", 2);

    public static Node2D GoldenCrate() => Open("PremiumLootCrate", 1);

    /// The player has every second one.
    public static Node2D CardsFromAPack() => Cards(0, 4, 6, 9, 11);

    public static Node2D OneCard() => Cards(11);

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
        view.SetPage(city, animated: false, item => item.Amount > 0 && item.TypeName.EndsWith('5'));
        return view;
    }

    /// The player has every card and souvenir of this step, and of the first ones several.
    static CityConfig Collect(int step)
    {
        var city = Journey.Begin(GameContent.Shipped.Cities[1]);
        if (step == 1)
            city = WendlowManager.Cities[0];
        IItemFactory[] types = [.. city.CityCollectibles.IncludedItems, .. city.SouvenirItemConfigs];
        foreach (var type in types.Where((_, i) => i % step == 0).Concat(types.Take(3)))
            EconomyManager.Instance.Economy.AddItem(type.Create(1));
        return city;
    }

    static Node2D Open(string type, int packs)
    {
        Journey.Begin(GameContent.Shipped.Cities[0]);
        EconomyManager.Instance.Economy.AddItem(type.GetEconomyItem(packs));
        var stage = new Node2D();
        Begin().Forget();
        return stage;

        async Task Begin()
        {
            // By then it is shown.
            await Game.NextFrame(Game.RunToken);
            await EconomyManager.Instance.AnimateCollection(type.GetEconomyItem(), stage, default, default);
        }
    }

    static Node2D Cards(params int[] places)
    {
        var types = Journey.Begin(GameContent.Shipped.Cities[0]).CityCollectibles.IncludedItems.OfType<BackendCollectibleItemConfig>().ToList();
        var table = new Node2D();
        foreach (var (i, place) in places.Index())
        {
            var card = table.Add(new WonCard(types[place], isNew: place % 2 == 0));
            card.TakePlace(i, places.Length);
            card.Rise(0.1f);
        }
        return table;
    }
}
