/*
 * Computes for each city how many dice one thrown die can buy back, by what it earns on the board,
 * by cash bought for dice, or with the piggy bank. Each way has to stay below 1, or she could
 * throw for ever.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;
using Wendlow.Content;

namespace Tests.Shops;

/// What can be bought again and again, held against what its dice earn on the board.
public sealed class FairPriceTests : WholeGame
{
    const double Faces = 6;

    static Assets Assets => BoardController.Assets;

    [Fact]
    public void In_no_city_does_throwing_pay_for_itself()
    {
        BeginAtHome();
        var topUps = Assets.TopUps;
        // Gathers what is sold for something other than a film, grouped by the first item in the
        // product.
        var products = topUps.TopUpWall.OfferwallSections.Concat(topUps.KeepPlayingScreen.Sections).Concat(topUps.KeepHelpingScreen.Sections)
            .OfType<TopUpShopSectionFragmentViewController>().SelectMany(it => it.Products)
            .Concat(Assets.Carousels.ShopBundles.BannerBundleProducts.OfType<ProductBundleItemConfig>())
            .Where(it => it.Price.ItemType is not RewardedAdPlacement).ToLookup(it => it.ChildItems()[0].TypeName);
        var cheapestDie = products["Dice"].Min(it => (double)it.Price.Amount / it.ChildItems()[0].Amount);
        var bestSale = products["Cash"].Max(it => (double)it.ChildItems()[0].Amount / it.Price.Amount);
        var bank = Assets.PiggyBank.PiggyBankOffer;
        // The amount is spread over six faces: 3 coins would be 0.5 a throw.
        var coins = FirebaseManager.GetRemoteConfigIntValue("LuckyDiceRewardAmount") / Faces;
        // The part of the bank's price that falls to the coins of one throw.
        var bankFee = coins * Assets.PiggyBank.PiggyBankProduct.Price.Amount / bank.FilledAmount;
        // The sum below leaves these rewards out, which holds only while they contain neither dice
        // nor cash.
        Assert.DoesNotContain(bank.Tiers[^1].Rewards, it => it.TypeName is "Dice" or "Cash");

        Assert.All(Enumerable.Range(0, GameContent.Shipped.Cities.Count), order =>
        {
            // Cash is worth less in later cities, so all amounts are divided by the scale of the prices there: they grow with what the locals need.
            double prices = HomeScreen.CityConfigBuilder.LocalsCashScale(order);
            var earned = new SimulatedTraveller(GameContent.Shipped, seed: order).CashOfADie(order, throws: 20_000) / prices;
            var sold = bestSale * HomeScreen.CityConfigBuilder.CashScale(order) / prices;
            var diceBack = Math.Max(earned, sold) / cheapestDie;
            var hasBank = order + 1 >= FirebaseManager.GetRemoteConfigIntValue("PiggyBankMinCities");
            // Each coin counts as a die that comes back, and the fee is taken from the earnings
            // before they are turned into dice.
            var withBank = hasBank ? coins + (earned - bankFee) / cheapestDie : 0;
            Assert.True(Math.Max(diceBack, withBank) < 1, $"A die earns {earned:F0} and brings {diceBack:F2} dice back, {withBank:F2} with the bank.");
        });
    }
}
