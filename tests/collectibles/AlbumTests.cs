using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Collectibles;

public sealed class AlbumTests : WholeGame
{
    static Economy Economy => EconomyManager.Instance.Economy;
    static CityConfig Paris => WendlowManager.Cities[0];

    [Fact]
    public void A_full_set_is_paid_once_and_what_is_new_is_marked_once()
    {
        BeginAtHome();
        ClaimLevels();
        Economy.AddItems(Paris.CityCollectibles.IncludedItems.Skip(1).Select(card => card.Create(1)));
        Economy.AddItem(Paris.SouvenirItemConfigs[4].Create(1));

        Player.Tap("City");
        Loop.StepUntil(() => Scene.First<TabBar>()!.NotificationForTab(0).Text == "12");
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.WaitFor("11 of 12 cards");
        Assert.Equal(12, Marked());
        Assert.False(Player.Sees("Claim"));

        Economy.AddItem(Paris.CityCollectibles.IncludedItems[0].Create(1));
        Player.WaitFor("12 of 12 cards");
        var dice = "Dice".GetEconomyItem()!.Amount;
        Player.Tap("Claim");
        Assert.Equal(dice + 40, "Dice".GetEconomyItem()!.Amount);
        Loop.StepUntil(() => !Player.Sees("Claim"));

        // The dice fly for a while.
        Player.Wait(2);
        Player.Strike(Key.Escape);
        Player.WaitFor("Eternal City");
        Player.Tap("City of Light");
        Player.WaitFor("12 of 12 cards");
        Assert.Equal(1, Marked());
        Player.Tap("Bicycle");
        Player.WaitFor("35.00% have it");
        Player.Strike(Key.Escape);

        SaveAndBegin();
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.WaitFor("12 of 12 cards");
        Assert.Equal(0, Marked());
        Assert.False(Player.Sees("Claim"));
    }

    [Fact]
    public void Packs_that_were_won_anywhere_are_opened_at_home()
    {
        BeginAtHome();
        Economy.AddItem("PremiumCardPackItemConfig".GetEconomyItem(1));
        Economy.AddItem("CardPackItemConfig".GetEconomyItem(1));
        SaveAndBegin();
        foreach (var pack in new[] { "Card pack", "Golden card pack" })
        {
            Player.WaitFor(pack);
            Player.Tap("Click to open");
            Player.Tap("Collect");
        }
        Player.WaitFor("Roll");
        Assert.NotEqual(0, Paris.GetCollectedCards(Wallet.Economy));
    }

    [Fact]
    public void A_souvenir_can_be_bought_once()
    {
        Begin();
        Player.Tap("Album");
        Player.Tap("City of Light");
        Player.Tap("?");
        Economy.AddItem("Cash".GetEconomyItem(4999 - 100));
        Player.Tap("5,000");
        Player.Tap("OK");
        Assert.Equal((4999, 0), ("Cash".GetEconomyItem()!.Amount, Paris.GetCompletedSouvenirs(Wallet.Economy)));

        Economy.AddItem("Cash".GetEconomyItem(5001));
        var score = WendlowUserDataManager.GetPlayerScore();
        Player.Tap("5,000");
        Player.Tap("5,000");
        Assert.Equal((5000, 1), ("Cash".GetEconomyItem()!.Amount, Paris.GetCompletedSouvenirs(Wallet.Economy)));
        Assert.Equal(score + 100, WendlowUserDataManager.GetPlayerScore());
        Loop.StepUntil(() => !Player.Sees("5,000"));
        Player.Strike(Key.Escape);
        Player.WaitFor("Souvenirs  1/5");
    }

    [Fact]
    public void What_the_player_has_twice_is_traded_for_a_pack()
    {
        BeginAtHome();
        var cards = Paris.CityCollectibles.IncludedItems;
        Economy.AddItems(Enumerable.Repeat(cards[0], 6).Concat(Enumerable.Repeat(cards[1], 7)).Select(card => card.Create(1)));
        Assert.Equal(11, "CardDuplicates".GetEconomyItem()!.Amount);
        Player.Tap("Album");
        Player.Tap(Scene.First<CollectiblesTabView>()!.DuplicatesButton);
        Player.Tap("25");
        Player.Tap("OK");
        Assert.Equal(11, "CardDuplicates".GetEconomyItem()!.Amount);
        Player.Tap("10");
        Assert.Equal((1, 2), ("CardDuplicates".GetEconomyItem()!.Amount, Paris.GetCollectedCards(Wallet.Economy)));
        Player.Tap("Click to open");
        Player.Tap("Collect");
        Player.WaitFor("City of Light");
    }

    static int Marked() => Scene.First<CollectiblesTabView>()!.FindAll<NotificationItem>(hidden: false).Count(badge => badge.Text is "New" or "NEW");
}
