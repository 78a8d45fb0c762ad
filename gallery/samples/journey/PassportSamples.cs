/*
 * Shows the passport and its stamps, diplomas, the airport and the end of the journey. HalfWay
 * prepares a journey in the second city with some progress in the economy, and the samples that
 * show progress or prices build their views on it. Passport and Airport are the shared builders:
 * their variants differ only in a callback or a ticket state. Work that needs a view on the
 * screen, such as inspecting a stamp or spinning destinations, is put in an OnShown child.
 */
using Wendlow;

namespace Gallery.Samples;

static class PassportSamples
{
    public static Node2D Page() => Passport(_ => { });

    /// <summary>
    /// Inspects the first stamp. The stamps are filled before the callback runs, so the pool
    /// already has an item at index 0.
    /// </summary>
    public static Node2D Inspected() => Passport(view => view.PassportInspectView.Inspect(view.Stamps.LandmarksItemViewPool.GetItemViews()[0]));

    public static Node2D Panel()
    {
        var (assets, city) = HalfWay();
        var panel = new PassportHUDView(assets.Cities.PassportLooks()) { Anchor = Anchor.Center, Width = 560 };
        panel.RewardView.ShowFirstOf(assets.Cities.PassportReward);
        // The progress is shown from the economy HalfWay filled; the completed item is played only
        // once the panel is shown.
        panel.UpdateProgress(city, Wallet.Economy);
        return new() { Children = [panel, new OnShown(() => panel.TestCompletedItem().Forget())] };
    }

    public static Node2D CityTab()
    {
        var (assets, city) = HalfWay();
        var view = new CityTabView(assets.Cities.PassportLooks());
        view.Init(Wallet.Economy);
        view.LoadCity(city);
        return view;
    }

    public static Node2D Diplomas()
    {
        var (_, city) = HalfWay();
        var view = new DiplomasView();
        view.ShowJobs(city.CityName, city.JobItemConfigs, Wallet.Economy);
        return view;
    }

    public static Node2D EndOfJourney() => new EndOfJourneyView();

    /// <summary>
    /// The effect is removed and the restart button switched on by hand, so the sample shows the
    /// final state without waiting for anything.
    /// </summary>
    public static Node2D EndState() => new EndStateView { OnShowEffect = null, RestartButton = { Active = true } };

    public static Node2D Airport() => Airport(ChooseDestinationView.TicketState.Ticket);

    public static Node2D AirportWithoutTicket() => Airport(ChooseDestinationView.TicketState.NoTicket);

    /// <summary>
    /// One choice costs 120 cash; the other has a default price, to show a choice without a cost.
    /// </summary>
    public static Node2D Choices()
    {
        var (assets, _) = HalfWay();
        var list = new Column(Gaps.M) { Anchor = Anchor.Center, Width = Sizes.Popup };
        list.Add(new ChoiceItemView(assets.Items.RowVisuals)).Init(new ChoiceConfig("Take a taxi", new(120, assets.Items.Cash), []), Wallet.Economy);
        list.Add(new ChoiceItemView(assets.Items.RowVisuals)).Init(new ChoiceConfig("Walk, and see what there is", default, []), Wallet.Economy);
        return list;
    }

    static ChooseDestinationView Airport(ChooseDestinationView.TicketState state)
    {
        var (assets, here) = HalfWay();
        var images = WendlowManager.StoredImageCache;
        var view = new ChooseDestinationView(assets.Items.RowVisuals);
        // The ticket decides the rest of the view. With one, all cities are listed and the draws
        // are active; without one, the list is empty and the spinning state is set.
        List<CityConfig> cities = state == ChooseDestinationView.TicketState.Ticket ? [.. WendlowManager.Cities] : [];
        view.HasTicketStateChanger.SetState(state);
        view.SpinningStateChanger.SetState(cities.Count == 0);
        view.AllDestinationsStateChanger.SetState(true);
        view.Draws.Active = cities.Count > 0;
        view.RespinPrice.Show(Wallet.Economy, assets.Cities.RespinProduct.CreatePrice());
        // Falls back to the city's general background when it has no image under the airport key.
        view.BackgroundImage.Init(images, here.ImageOptions.GetValueOrDefault("airport_background", here.BackgroundImageReference!));
        view.Add(new OnShown(() =>
        {
            // With an empty list both calls below get nothing to show. The lines are set to their
            // final place by a spin with zeros, and then Init gets the destinations, of which the
            // one at index 3 is marked as a purchase; with fewer than four cities none is.
            view.DestinationItemPoolDisplay.SetForEach(cities, (city, line) =>
            {
                line.Init(city, here, images);
                line.SpinDestination(cities, 0, 0, 0, 0, isPurchase: city == here);
            });
            view.Init([.. cities.Select((city, i) => new DestinationViewData(city, images, IsPurchase: i == 3, i, assets.WorldMap.CityProduct, i))]);
        }));
        return view;
    }

    /// <summary>
    /// Runs the given callback after the view is filled and shown, which is why Inspected can reach
    /// the stamps. The stamps are filled before the city is loaded, and the page is chosen last.
    /// </summary>
    static PassportTabView Passport(Action<PassportTabView> then)
    {
        var (assets, city) = HalfWay();
        var view = new PassportTabView(assets.Cities.PassportLooks(), assets.Cities.PassportReward);
        view.Init(Wallet.Economy);
        view.Stamps.Fill(city, Wallet.Economy, WendlowManager.StoredImageCache);
        view.LoadCity(city);
        view.SetPage(2, 3);
        view.Add(new OnShown(() => then(view)));
        return view;
    }

    /// <summary>
    /// Half way means one sight visited, knowledge at the goal of its second tier, and 10 and 4
    /// steps in the first two jobs. The city needs at least two jobs and two tiers.
    /// </summary>
    static (Assets, CityConfig) HalfWay()
    {
        var assets = new Assets();
        var city = Journey.Begin(Wendlow.Content.GameContent.Shipped.Cities[1], assets: assets);
        var knowledge = city.CityKnowledgeConfig;
        Wallet.Economy.AddItems(
            [city.SightItems[0].Create(1), knowledge.Create(knowledge.TierGoals[1]), city.JobItemConfigs[0].Create(10), city.JobItemConfigs[1].Create(4)]);
        return (assets, city);
    }
}
