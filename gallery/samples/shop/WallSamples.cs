/*
 * Shows the walls of products, the screens that offer a way on when dice, cash or a job runs out,
 * the piggy bank and the list of cities. Most samples open a game, bring the wallet or an offer
 * into the wanted state, and pass a screen to Opened, which moves its view into the sample and
 * pushes the screen once it is shown. Page does the like for a wall and sets it in the shop's tab.
 * Bank prepares the piggy bank's coins and tiers, and Run starts an offer.
 */
using LiveOps;
using Wendlow;

namespace Gallery.Samples;

/// The wall of the day, the ways on when something has run out or is lost, the piggy bank and the list of cities.
static class WallSamples
{
    public static Node2D WallOfTheDay() => Page(ShopSamples.Open(cash: 6000).Wall.DailyWall, tab: 3);

    public static Node2D WallOfTopUps() => Page(ShopSamples.Open(cash: 6000).TopUps.TopUpWall, tab: 2);

    public static Node2D WallCompactEntry()
    {
        var assets = ShopSamples.Open();
        var entry = EntryTemplates.Compact(assets.Items.RowVisuals);
        entry.Anchor = Anchor.Center;
        // The price is 1 of an ad product and not an amount of cash.
        entry.Init(new OfferwallProduct { Item = assets.Items.Dice.Create(10), Price = new(1, assets.Products.CallAgainAdProduct) });
        return new() { Children = [entry] };
    }

    public static Node2D WayOnWithoutDice()
    {
        var assets = ShopSamples.Open(cash: 6000);
        // Takes away exactly what is there: with 400 dice it removes 400 and leaves 0, whatever
        // the journey began with.
        Wallet.Economy.RemoveItem(assets.Items.Dice.Create(Wallet.Economy.AmountOf(assets.Items.Dice)));
        return Opened(assets.TopUps.KeepPlayingScreen);
    }

    public static Node2D WayOnWithoutDiceDuringAnOffer()
    {
        var assets = ShopSamples.Open(cash: 6000);
        Run(assets.Offers.CityOffer, assets);
        return Opened(assets.TopUps.KeepPlayingScreen);
    }

    public static Node2D WayOnWithoutCashDuringAnOffer()
    {
        var assets = ShopSamples.Open(cash: 0);
        Run(assets.Offers.CashOffer, assets);
        return Opened(assets.TopUps.KeepHelpingScreen);
    }

    public static Node2D WayOnWithoutCash()
    {
        var assets = ShopSamples.Open(cash: 0);
        // Needs 150 with nothing in the wallet, so the whole sum is missing.
        assets.TopUps.KeepHelpingScreen.SetMinAmountNeeded(assets.Items.Cash, 150);
        return Opened(assets.TopUps.KeepHelpingScreen);
    }

    public static Node2D WayOnAtALandmark()
    {
        var screen = ShopSamples.Open().PlayOn.LandmarkPlayOn;
        screen.SetText("LandmarkCheckpoint", "2");
        screen.SetLandmarkItem(Wallet.Economy, WendlowUserDataManager.GetCurrentCityConfig().SightItems[0], 0.6f);
        return Opened(screen);
    }

    public static Node2D WayOnInAJobAboutToGiveUp()
    {
        var assets = ShopSamples.Open(cash: 100);
        var screen = assets.PlayOn.JobPlayOn;
        var job = WendlowUserDataManager.GetCurrentCityConfig().JobItemConfigs[0];
        var question = new WendlowQuestion { Question = "Which river flows through Paris?" };
        screen.SetJobItem(Wallet.Economy, job, question, assets.Items.Cash.Create(60), new JobQuestionTypeData(job, JobQuestionTypeData.Gold), 5, null);
        screen.SetEventItems([assets.League.LeagueEventContent.Create(1), assets.TeamRace.TeamRaceEventContent.Create(1)], 1);
        // The close button is pressed right after the push, so the picture shows the question
        // about giving up. The view must be in the scene by then, or First finds nothing to press.
        return Opened(screen, () => Scene.First<PlayOnView>()!.CloseButton.Press());
    }

    public static Node2D PiggyBank() => Opened(Bank().PiggyBankScreen);

    public static Node2D PiggyBankGreeting() => Opened(Bank().PiggyBankInfoScreen);

    public static Node2D PiggyBankExplained()
    {
        var screen = Bank().PiggyBankInfoScreen;
        // The greeting uses the same screen without this call; it must come before Opened pushes
        // the screen.
        screen.Init(2);
        return Opened(screen);
    }

    public static Node2D PiggyBankTiers() => Opened(Bank().PiggyBankTiersScreen);

    public static Node2D PiggyBankButton()
    {
        var bank = Bank();
        var button = new HUDButtonPiggyBank(bank.PiggyBankOffer, bank.PiggyBankCoins) { Anchor = Anchor.Center, Scale = new(3) };
        // Init waits until the button is on the screen.
        return new OnShown(() => button.Init(Wallet.Economy)) { Children = [button] };
    }

    public static Node2D ListOfCities()
    {
        var assets = ShopSamples.Open(cash: 6000);
        var view = new PurchaseCityView(assets.Items.RowVisuals);
        // Leaves out the first city. The lines below take ahead[0], so there must be at least two
        // cities.
        List<CityConfig> ahead = [.. WendlowManager.Cities.Skip(1)];
        view.Init([ahead[0]], assets.WorldMap.CityProduct, assets.CityList.NextCityProduct);
        view.SetSortingStatus(false, PurchaseCityViewController.SortMode.Popularity, Terms.Get("Popularity"));
        return new OnShown(() => view.RefreshList(ahead[0], ahead)) { Children = [view] };
    }

    /// <summary>
    /// The feature carries the offer's own type name, which ties the two together. Update follows
    /// AddFeatures so that the controller takes the new feature in before the screen opens.
    /// </summary>
    static void Run(OfferFeatureContent offer, Assets assets)
    {
        var offers = assets.Offers.OfferFeatureController;
        offers.AddFeatures([new DummyFeature(offer.TypeName, true)], [offer]);
        offers.Update();
    }

    static PiggyBankAssets Bank()
    {
        var bank = ShopSamples.Open(cash: 2000).PiggyBank;
        Wallet.Economy.AddItems([bank.PiggyBankCoins.Create(65), bank.PiggyBankTier.Create(2)]);
        return bank;
    }

    static ShopTabView Page(OfferwallFragmentViewController wall, int tab)
    {
        var page = new Node2D();
        // The container is set first, since Load and Activate put their content into it. Neither
        // is awaited, so the page may still be empty when Tab gets it and fill up later.
        wall.SetContainer(page);
        wall.Load(new(Game.RunToken), default).Forget();
        wall.Activate(default).Forget();
        return ShelfSamples.Tab(page, tab);
    }

    /// The view is taken into the sample, where the screen itself fills it.
    static Node2D Opened<TView>(ManagedViewController<TView> screen, Action? then = null) where TView : View
    {
        // The view is taken from the loader before the push, so that it already has its place in
        // the sample when the screen fills it.
        var view = screen.ViewLoader.GetView<TView>()!;
        var sample = new OnShown(() =>
        {
            // Not awaited: the action in then runs as soon as Push first gives way, not when it
            // has finished.
            screen.Push(new(Game.RunToken), Game.RunToken).Forget();
            then?.Invoke();
        });
        view.MoveTo(sample);
        return sample;
    }
}
