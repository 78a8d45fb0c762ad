using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Economies;

/// The whole game, with a service that has other settings than those that shipped.
public sealed class ServedOverrideTests() : WholeGame(Served.With(EconomyOverrideConfig.Key, Overrides))
{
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
        Begin();
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.Tap("?");
        Player.Tap("70");
        Assert.Equal((30, 1), (Owned("Cash"), WendlowManager.Cities[0].GetCompletedSouvenirs(Wallet.Economy)));

        Assert.Equal(1000, Product("SmallDiceProduct").Price.Amount);
        Loop.Run(() => Wallet.Buy(Product("SpringSale"), "Sale", default));
        Assert.Equal((0, 64), (Owned("Cash"), Owned("Dice")));
    }

    static IProductItem Product(string name) => ((IProductItemFactory)Wallet.Economy.GetFactory(name)!).Create();
}
