/*
 * Saves a game with an unopened box, starts it again and checks that the box is offered, spent and
 * revealed inside the node tagged as reward view.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Collectibles;

public sealed class LootAtHomeTests : WholeGame
{
    [Fact]
    public void A_box_that_was_left_closed_waits_for_the_next_start()
    {
        BeginAtHome();
        Wallet.Economy.AddItem("LootBox".GetEconomyItem(1));
        SaveAndBegin();

        Player.Tap("Open now");
        Player.WaitFor("Collect");
        Assert.Equal(0, "LootBox".GetEconomyItem()!.Amount);
        Assert.Same(Scene.Tagged(WendlowManager.RewardView), Scene.First<CollectLootBoxItemView>()!.Parent);
    }
}
