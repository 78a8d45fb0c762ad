/*
 * Builds gallery scenes of the album, the spare cards and the souvenirs. Album scenes call
 * Collect, which begins a journey and fills the wallet, and then Page, which shows the chosen city
 * from that wallet. The scenes about a single souvenir or a trade start from ShopSamples.Open
 * instead. In either case the journey or shop must be opened first, because the cities and the
 * wallet are static and read afterwards.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Gallery.Samples;

/// What can be collected, and how it comes to the player.
static class CollectibleSamples
{
    /// <summary>
    /// Collect gives these assets to the journey and Page reads them for its view, so both work on
    /// the same instance instead of each creating its own.
    /// </summary>
    static readonly PerRun<Assets> Own = new(() => new());

    static Assets Catalogues => Own.Value;

    /// Of the first city everything has been found.
    public static Node2D Album()
    {
        var view = Page(Collect(1));
        view.ActiveCollectiblePacksScrollerViewPool.SetData([.. WendlowManager.Cities.Select(city => city.CityCollectibles)]);
        // Page has left the view on a single pack, so the state is set again once the list of
        // packs has its data.
        view.SetViewState(CollectiblesTabView.ViewState.Packs, animated: false);
        return view;
    }

    public static Node2D AlbumPage() => Page(Collect(2));

    public static Node2D FullAlbumPage() => Page(Collect(1));

    public static Node2D CardDetails()
    {
        var city = Collect(1);
        var view = Page(city);
        // The last card is one of the two that Page leaves unseen. The wallet is sure to hold it,
        // because Collect(1) adds every card; with a step of 2 it might be missing.
        var card = city.CityCollectibles.IncludedItems[^1];
        view.CollectableInfoView.Init(Wallet.Economy.GetItem(card)!);
        view.CollectableInfoView.Setup(card);
        view.CollectableInfoView.SetPercentOwnedVisible(true, animated: false);
        view.SetViewState(CollectiblesTabView.ViewState.CollectableInfo, animated: false);
        return view;
    }

    public static Node2D SpareCards() => Trade(many: false);

    public static Node2D ManySpareCards() => Trade(many: true);

    public static Node2D Souvenir() => About(place: 0, isOwned: true);

    public static Node2D MissingSouvenir() => About(place: 3, isOwned: false);

    public static Node2D NewSouvenir() => Reveal(place: 2, isOwned: false);

    public static Node2D SpareSouvenir() => Reveal(place: 4, isOwned: true);

    public static Node2D SouvenirsOfAllCities()
    {
        // Runs before the cities are read below, since Collect begins the journey. The first
        // souvenir becomes the equipped and favourite one, so one row shows that state.
        Wear(Collect(2).SouvenirItemConfigs[0]);
        // Each city fills one row of five. The first city leaves its fifth place null, to show a
        // row with a gap; the others need at least five souvenirs, or the index throws.
        var rows = WendlowManager.Cities.Select(city => city.SouvenirItemConfigs)
            .Select((all, i) => new SouvenirRow(all[0], all[1], all[2], all[3], i == 0 ? null : all[4]));
        var list = new TrailmoorSouvenirScrollerViewPool { Configs = [.. rows], Padding = new(Gaps.L) };
        list.Init(default).Forget();
        return list;
    }

    public static Node2D SouvenirsOneByOne()
    {
        var list = new TrailmoorSpecialSouvenirScrollerViewPool { DataList = [.. Collect(2).SouvenirItemConfigs], Padding = new(Gaps.L) };
        list.Init(default).Forget();
        return list;
    }

    static Node2D Trade(bool many)
    {
        var assets = ShopSamples.Open();
        var view = new DuplicatesOfferView(assets.Items, assets.Collectibles.CardDuplicates);
        view.Init((many ? assets.Collectibles.BigTrades : assets.Collectibles.Trades).GetItems().Select(product => product.Create(1)), Wallet.Economy);
        return view;
    }

    static Node2D About(int place, bool isOwned)
    {
        var assets = ShopSamples.Open(cash: 5000);
        var view = new SouvenirInfoView(assets.Items.RowVisuals);
        var souvenir = WendlowManager.Cities[0].SouvenirItemConfigs[place];
        // Added before Init, so that the view already finds the souvenir owned when it is filled.
        if (isOwned)
            Wear(souvenir);
        view.Init(souvenir, assets.Collectibles.SouvenirProduct);
        return view;
    }

    /// <summary>
    /// The souvenir goes into the wallet before it is equipped and made the favourite, so those two
    /// never name one the player lacks.
    /// </summary>
    static void Wear(SouvenirItemConfig souvenir)
    {
        Wallet.Economy.AddItem(souvenir.Create(1));
        WendlowUserDataManager.EquipSouvenir(souvenir.TypeName);
        WendlowUserDataManager.SetFavouriteSouvenir(souvenir.TypeName);
    }

    static Node2D Reveal(int place, bool isOwned)
    {
        var view = ShopSamples.Open().Collectibles.SouvenirReveal();
        var souvenir = WendlowManager.Cities[0].SouvenirItemConfigs[place];
        // One is owned beforehand, so the copy revealed later is a spare.
        if (isOwned)
            Wallet.Economy.AddItem(souvenir.Create(1));
        view.FetchesTexts = false;
        // Begin runs up to its first await and then gives control back, so the view is returned
        // first and filled a frame later.
        Begin().Forget();
        return view;

        async Task Begin()
        {
            // A frame later the view is on the screen.
            await Game.NextFrame(Game.RunToken);
            view.Init(souvenir.Create(1));
            await view.Collect(1, Game.RunToken);
        }
    }

    static CollectiblesTabView Page(CityConfig city)
    {
        var view = new CollectiblesTabView(Catalogues.Items.RowVisuals, Catalogues.Collectibles.CardDuplicates);
        view.DuplicatesItemViewSouvenirs.Init(Wallet.Economy, view.DuplicatesItemConfig);
        // All cards but the last two are marked as seen, so those two can still appear as new.
        // This comes before InitPack, which reads the wallet.
        foreach (var card in city.CityCollectibles.IncludedItems.SkipLast(2))
            ((CollectibleCurrencyItem)Wallet.Economy.GetItem(card)!).SetCollectibleSeen();
        view.InitPack(Wallet.Economy, city.CityCollectibles);
        view.InitSouvenirs(city.SouvenirItemConfigs, Wallet.Economy, default);
        view.SetViewState(CollectiblesTabView.ViewState.Pack, animated: false);
        return view;
    }

    /// The player has all cards and souvenirs of the first city, or with a step of 2 half of those of the second; the first ones more than once.
    static CityConfig Collect(int step)
    {
        // The journey begins in the second city, whichever step is asked for, and the first city
        // is picked afterwards for a step of 1.
        var city = Journey.Begin(GameContent.Shipped.Cities[1], assets: Catalogues);
        if (step == 1)
            city = WendlowManager.Cities[0];
        IItemFactory[] types = [.. city.CityCollectibles.IncludedItems, .. city.SouvenirItemConfigs];
        // Step 1 takes every type, step 2 the indexes 0, 2, 4 and so on; then the first three are
        // added once more. With step 2 the counts of those three are 2, 1 and 2. The index runs on
        // from cards to souvenirs, so after nine cards the first souvenir has index 9 and is left
        // out.
        foreach (var type in types.Where((_, i) => i % step == 0).Concat(types.Take(3)))
            EconomyManager.Instance.Economy.AddItem(type.Create(1));
        return city;
    }
}
