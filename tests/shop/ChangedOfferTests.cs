/*
 * Starts the game with a configuration in which the service replaces the product of
 * `ShieldsOffer`, opens that offer for the present hour and buys it in the shop. The price, the
 * goods and the cap must all come from the override.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Shops;

/// The service has given an offer a product of its own.
public sealed class ChangedOfferTests() : WholeGame(Served.With(EconomyOverrideConfig.Key, Overrides))
{
    /// <summary>
    /// Each entry of `OfferItems` is a string that holds JSON itself, hence the escaped quotes.
    /// </summary>
    const string Overrides = """
        { "Items": [{ "ItemTypeName": "ShieldsOffer", "Config": { "OfferCap": 1, "OfferItems": [
          "{\"Price\":{\"ItemTypeName\":\"Cash\",\"Amount\":70},\"ReceivedItems\":[{\"ItemTypeName\":\"NoCapShieldItemConfig\",\"Amount\":2}]}"] } }] }
        """;

    static IEnumerable<ShopItemView> Banners => Scene.First<ShopOffersFragmentView>()!.ShopOffersGroup.FindAll<ShopItemView>(hidden: false);

    [Fact]
    public void The_shop_sells_the_new_product_under_the_cap_and_the_old_one_no_more()
    {
        BeginAtHome();
        // So large a window shows the whole page.
        Loop.Resize(new(1080, 1920));
        var offers = BoardController.Assets.Offers.OfferFeatureController;
        var now = OlvixApi.AssumedBackendTime;
        offers.AddFeatures([new TimedFeatureSchedule(enabled: true, now.AddHours(-1), now.AddHours(1)) { Id = "ShieldsOffer" }], []);
        offers.Update();
        Player.Tap("Shop");
        Player.Wait(1);
        Assert.Equal("ShieldsOffer_0", Assert.Single(Banners).TypeName);

        Player.Tap("70");
        Player.Wait(6);
        // 100 cash less the price of 70 leaves 30; the cap of 1 then removes the banner.
        Assert.Equal((2, 30), (Owned("NoCapShieldItemConfig"), Owned("Cash")));
        Assert.Empty(Banners);
    }
}
