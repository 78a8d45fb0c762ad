/*
 * Runs the whole game against served settings that change one price, break one product and add
 * another. The JSON goes to the base class before the game starts; the tests then buy by tapping
 * what the screen shows and compare the balances, which begin at 100 cash.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Economies;

/// The whole game, with a service that has other settings than those that shipped.
public sealed class ServedOverrideTests() : WholeGame(Served.With(EconomyOverrideConfig.Key, Overrides))
{
    /// <summary>
    /// A constant, because the arguments of the base constructor cannot use instance members. "for
    /// nothing" is a string where the other entries have an object, which brings the expected
    /// error.
    /// </summary>
    const string Overrides = """
        {
          "Items": [
            { "ItemTypeName": "SouvenirProduct", "Config": { "Price": { "ItemTypeName": "Cash", "Amount": 70 }, "ReceivedItems": [] } },
            { "ItemTypeName": "SmallDiceProduct", "Config": "for nothing" }
          ],
          "NewItems": [
            { "ItemTypeName": "SpringSale", "MoldTypeName": "SmallDiceProduct", "VisualConfig": [{ "SingularName": "Spring sale" }],
              "Config": { "Price": { "ItemTypeName": "Cash", "Amount": 30 }, "ReceivedItems": [{ "ItemTypeName": "Dice", "Amount": 4 }] } }
          ]
        }
        """;

    [Fact]
    public void A_price_changed_in_the_service_is_changed_in_the_game()
    {
        ExpectError("The override of SmallDiceProduct");
        BeginAtHome();
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.Tap("?");
        Player.Tap("70");
        Assert.Equal((30, 1), (Owned("Cash"), WendlowManager.Cities[0].GetCompletedSouvenirs(Wallet.Economy)));

        // The broken override leaves this price at 1000 and does not keep the other entries from
        // applying.
        Assert.Equal(1000, Product("SmallDiceProduct").Price.Amount);
    }

    [Fact]
    public void A_product_added_by_the_service_stands_in_the_shop_and_pays_what_it_shows()
    {
        ExpectError("The override of SmallDiceProduct");
        BeginAtHome();
        Player.Tap("60/60");
        var cell = Player.WaitFor("Spring sale").FindAbove<ShopItemView>()!;
        Assert.Equal("4", cell.ItemView!.AmountText!.Text);
        Assert.Equal(Icons.Dice, cell.ItemView.Find<Image>()!.Picture);

        Player.Tap("30");
        // Bought dice go past the maximum: 60 and the 4 from the offer.
        Loop.StepUntil(() => Shops.ShopTests.DiceCounter == "64/60");
        Assert.Equal(70, Owned("Cash"));
    }

    static IProductItem Product(string name) => ((IProductItemFactory)Wallet.Economy.GetFactory(name)!).Create();
}
