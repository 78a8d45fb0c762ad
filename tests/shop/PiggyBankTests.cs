/*
 * Plays the piggy bank inside the whole game: its opening, its introduction and its developer
 * door. The helpers build on one another: BeginWithIntroduction calls BeginWithBank, which calls
 * BeginAtHome. Settings and saved flags are changed before SaveAndBegin, so that the next start of
 * the game finds them. The tests then act through taps, keys and direct button presses, let game
 * time pass, and read the outcome from what the player owns.
 */
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Shops;

public sealed class PiggyBankTests : WholeGame
{
    static PiggyBankAssets Bank => BoardController.Assets.PiggyBank;

    /// <summary>
    /// The rows stand around both limits: 120 coins pay 100 dice, 50 coins pay 50, and 49 coins
    /// open nothing.
    /// </summary>
    [Theory]
    [InlineData(120, 0, 100, 1)]
    [InlineData(50, 9, 50, 2)]
    [InlineData(49, 0, 0, 0)]
    public void An_opening_pays_what_there_is_room_for_and_the_tier(int coins, int tier, int dice, int shields)
    {
        BeginWithBank();
        Wallet.Economy.AddItems([Bank.PiggyBankCoins.Create(coins), Bank.PiggyBankTier.Create(tier), "Cash".GetEconomyItem(1500)!]);
        Scene.First<HUDButtonPiggyBank>()!.Button.Press();
        Player.WaitFor($"{Math.Min(coins, 100)}/100");
        Player.Wait(0.5f);
        Scene.First<PiggyBankView>()!.PurchaseButton.Press();
        Loop.Step();

        var opened = dice > 0;
        Assert.Equal((60 + dice, shields), (Owned("Dice"), Owned("NoCapShieldItemConfig")));
        // An opening takes the coins above 100 too, raises the tier by one and costs 1500 of the
        // 1600 cash. A refused one leaves all three as they were.
        Assert.Equal(opened ? (0, tier + 1, 100) : (coins, tier, 1600), (Owned("PiggyBankCoins"), Owned("PiggyBankTier"), Owned("Cash")));
        Assert.Equal(3, WendlowUserDataManager.DiceLuckyNumber);
    }

    [Fact]
    public void She_is_introduced_once_picks_a_number_fills_the_bank_with_it_and_a_new_period_empties_it()
    {
        BeginWithIntroduction();
        Player.Wait(0.5f);
        Player.Tap(Scene.First<PiggyBankInfoView>()!.NextLuckyNumberButton);
        Player.Tap("Continue");
        Player.Tap("Bonuses");
        Player.Tap("Continue");
        Player.WaitFor("0/100");
        Player.Wait(0.5f);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Player.Wait(1);
        Assert.Equal((4, true), (WendlowUserDataManager.DiceLuckyNumber, WendlowUserDataManager.SeenPiggyBankOnboarding));

        // News comes some rounds apart.
        var stack = BoardController.Assets.Startup.Screens.FlowStack!;
        for (var round = 0; round < 4; round++)
            Loop.Run(() => AutoPopupManager.Instance.ShowAutoPopups(stack, Game.RunToken, AutoPopupManager.PlayRound, null));

        // The roll equals the number she has just picked, 3 + 1 = 4, and that brings the three
        // coins.
        Roll(4);
        Loop.StepUntil(() => Owned("PiggyBankCoins") == 3);
        Bank.PiggyBankOffer.Deactivate(0);
        Assert.Equal(0, Owned("PiggyBankCoins"));
    }

    [Fact]
    public void Who_leaves_the_introduction_by_Escape_is_not_shown_the_bank_but_has_the_number_that_she_read()
    {
        BeginWithIntroduction();
        Player.Strike(Key.Escape);
        Player.Wait(2);
        Assert.IsType<HomeViewController>(BoardController.Assets.Startup.Screens.FlowStack!.CurrentViewController);
        Assert.Equal((3, true), (WendlowUserDataManager.DiceLuckyNumber, WendlowUserDataManager.SeenPiggyBankOnboarding));
    }

    [Fact]
    public void The_developer_door_opens_the_bank_of_a_player_who_has_none_yet()
    {
        BeginAtHome();
        var shown = Bank.PiggyBankDoor.Open(BoardController.Assets.Startup.Screens.FlowStack!);
        Player.WaitFor("0/100");
        Player.Wait(3);
        // The door's task lasts as long as the bank is open, so it must still be pending after
        // three seconds and end only with Escape.
        Assert.False(shown.IsCompleted);
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => shown.IsCompleted);
    }

    void BeginWithIntroduction()
    {
        BeginWithBank();
        // The flag is cleared before SaveAndBegin, so that the new start finds a player who has
        // yet to be introduced.
        WendlowUserDataManager.SeenPiggyBankOnboarding = false;
        SaveAndBegin();
        Player.WaitFor("Roll");
        // The distance is asked of the board, so the roll ends on an empty tile wherever she
        // stands.
        Roll(BoardController.GetAmountToMoveForTileWithType(BoardGameTileType.Empty));
        Player.Tap("Continue");
        Player.WaitFor("How it works");
    }

    void BeginWithBank()
    {
        BeginAtHome();
        SetRemote("PiggyBankMinProgression", "0");
        SetRemote("PiggyBankMinCities", "1");
        SaveAndBegin();
        Player.WaitFor("Roll");
        Player.Wait(2);
    }
}
