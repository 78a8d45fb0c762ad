/*
 * Buys a city from the map's cards, first with too little cash and then with enough, and flies
 * there. SellCities changes the served settings before the game starts, since the purchase is
 * switched off in them.
 */
using Tests.Startup;
using Wendlow;

namespace Tests.Worldmap;

public sealed class CityPurchaseTests() : OnTheMap(Served.With(SellCities))
{
    [Fact]
    public void A_bought_city_is_paid_once_and_the_next_press_flies_there()
    {
        BeginAtHome();
        Browse();
        Player.Tap(Overlay.RightButton);
        Player.Wait(1);
        Player.Tap(Card("Rome").PurchaseOfferButton!);
        Loop.StepUntil(() => Scene.Current.FindAll<Label>().Any(label => label.Text == "You need more cash for this trip."));
        Assert.Equal(1, Boards);

        var cash = Owned("Cash");
        Give("Cash", 5000);
        Player.Tap(Card("Rome").PurchaseOfferButton!);
        Player.Wait(1);
        // The cash was read before the 5000 came in, so being back at that amount means Rome cost
        // exactly 5000, once.
        Assert.Equal((cash, 2, 1), (Owned("Cash"), Boards, WendlowManager.Progression.GetIndexOfStep<CityConfig>()));
        // The first two cities are owned now, so offers remain from the third on.
        Assert.Equal(WendlowManager.Cities.Skip(2),
            Overlay.LocationsUIViewPool.GetItemViews().Where(card => card.PurchaseOfferEnabled).Select(card => card.CityConfig));
        Player.Tap(Card("Rome").VisitButton1);
        Player.WaitFor("Roll");
        Assert.Equal("Rome", BoardController.CurrentCityConfig.CityName);
    }

    /// <summary>
    /// A plain text replacement: if the setting were spelled or spaced otherwise, nothing would
    /// change and no city would be for sale.
    /// </summary>
    static void SellCities(string folder)
    {
        var file = Path.Combine(folder, "settings", "cities.json");
        File.WriteAllText(file, File.ReadAllText(file).Replace("\"PurchaseCityEnabled\": false", "\"PurchaseCityEnabled\": true"));
    }
}
