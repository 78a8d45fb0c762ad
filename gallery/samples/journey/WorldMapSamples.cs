/*
 * Shows what lies over the world map: city cards with prices, the travel confirmation, a finished
 * city and the lines between cities. A sample starts a journey, builds its nodes and hands them to
 * Later, which returns them at once and runs the remaining work two frames on, when positions and
 * sizes can be used. Overlay is the shared builder for the cards, with or without a sale.
 */
using Wendlow;
using City = Wendlow.Content.City;

namespace Gallery.Samples;

static class WorldMapSamples
{
    /// What lies over the map, in each city of the journey.
    public static Node2D Cards(City city) => Overlay(city, forSale: false);

    public static Node2D CardsForSale() => Overlay(Cities[1], forSale: true);

    public static Node2D Completed()
    {
        var view = new CityCompletedVfxView();
        view.Init(Journey.Begin(Cities[0]));
        return Later(view, view.Animate);
    }

    public static Node2D Confirmation()
    {
        var assets = new Assets();
        var city = Journey.Begin(Cities[1], assets: assets);
        var card = new WorldMapUILocationItemView(assets.Items.RowVisuals);
        var view = new WorldMapTravelConfirmView();
        // The card is initialised first, because the confirmation view takes the card's content as
        // its own starting point.
        card.Init(city, 0, canChooseCity: false, chooseCityEnabled: false, WendlowManager.TempImageCache);
        view.Init(card.ContentRectTransform, city);
        return Later(new() { Children = [card, view] }, () => view.Show(default));
    }

    public static Node2D Lines()
    {
        Journey.Begin(Cities[0]);
        // The range gives -1, 0 and 1, so the stops lie at (-360, -140), (0, 0) and (360, 140)
        // from the middle, on a rising or falling diagonal.
        CityItemView[] stops = [.. Enumerable.Range(-1, 3).Select(i => new CityItemView { Anchor = Anchor.Center, Offset = new(i * 360, i * 140) })];
        TravelLine[] lines = [new(), new()];
        var name = new WorldMapLocationUI { Anchor = Anchor.Center, Offset = new(0, 500), Size = new(600, 60), LocationText = { Text = Cities[0].Name } };
        // Lines come before stops among the children. They are joined to the stops only in the
        // delayed work, after the stops have been placed.
        return Later(new() { Children = [.. lines, .. stops, name] }, () =>
        {
            foreach (var (i, stop) in stops.Index())
            {
                stop.Init(WendlowManager.Cities[i]);
                // Subtracting the index steps down the enum: the first stop is Completed, and the
                // next two get the two values just before it. Reordering CityState would change
                // this picture.
                stop.StateChanger.SetState(CityState.Completed - i);
            }
            lines[0].Init(stops[0], stops[1]);
            lines[1].Init(stops[1], stops[2]);
            lines[1].StateChanger.SetState(TravelLineState.Selected);
            return Task.CompletedTask;
        });
    }

    /// <summary>
    /// The shipped cities, which can be read before a journey begins. WendlowManager.Cities holds
    /// the configurations and is read only after Journey.Begin.
    /// </summary>
    static IReadOnlyList<City> Cities => Wendlow.Content.GameContent.Shipped.Cities;

    static Node2D Overlay(City city, bool forSale)
    {
        var assets = new Assets();
        var current = Journey.Begin(city, assets: assets);
        var view = new WorldmapViewUI(assets.Items.RowVisuals) { Active = true };
        // Each card gets the price of the same product, whatever its city; forSale decides only
        // whether choosing is enabled.
        view.LocationsUIViewPool.SetForEach(WendlowManager.Cities, (each, card) =>
        {
            card.Init(each, 0, canChooseCity: false, forSale, WendlowManager.TempImageCache);
            card.PriceItemView.Show(Wallet.Economy, assets.WorldMap.CityProduct.Create().Price);
        });
        view.Init(WendlowManager.TempImageCache, current);
        view.UnlockModeStateChanger.SetState(false);
        view.ChooseCityUnlockStateChanger.SetState(forSale);
        view.ShowBalance(Icons.Ticket, 0);
        return Later(view, () =>
        {
            view.ScrollSnap.Relayout(fromFirst: true);
            // The layout is refreshed first, so that the target has a position. A sale goes one
            // place further than the plain view: for a city of order 2, to 2 instead of 1. The
            // neighbours are shrunk after the jump, since their size depends on where the scroll
            // stands.
            view.ScrollSnap.GoTo(forSale ? city.Order : city.Order - 1, 0);
            view.ShrinkNeighbours();
            view.ShowLocationsUI(0);
            view.ShowUI();
            return Task.CompletedTask;
        });
    }

    /// Goes on once the view stands on the screen.
    static Node2D Later(Node2D view, Func<Task> work)
    {
        Begin().Forget();
        return view;

        // Runs up to its first await inside the call above, so the view is returned before the
        // work starts. The two frames give it time to be added and laid out.
        async Task Begin()
        {
            await Game.NextFrame();
            await Game.NextFrame();
            await work();
        }
    }
}
