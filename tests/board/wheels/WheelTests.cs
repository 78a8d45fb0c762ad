/*
 * Checks the spin wheel screen, the cash wheel on the board, the wheel that stands in the scenery
 * and the teaser button. Most tests fix the outcome first, by replacing a loot table and setting
 * the chance of a golden spin to 0 or 1, then open the screen and press its button through Spin.
 * The tasks of the screen are kept rather than awaited, because the test has to click while they
 * run; Finish or StepUntil sees them to their end. UnderPointer reads which prize a wheel has
 * stopped at.
 */
using Tallymar;
using Wendlow;
using static Wendlow.FullscreenSpinWheelItem;

namespace Tests.Board;

public sealed class WheelTests : BoardPlay
{
    const int Go = 0, CashWheel = 10;

    static Assets All => Controller.Assets;
    static FullscreenSpinWheelViewController Wheel => All.Wheels.SpinWheelScreen;
    static FullscreenSpinWheelView WheelView => Scene.First<FullscreenSpinWheelView>()!;

    [Fact]
    public void The_drawn_sector_ends_under_the_pointer()
    {
        Sit();
        // Covers a small and a large ring, from standstill and at two speeds, with the first, a
        // middle and the last sector as targets, where an error by one or a wrong wrap would show.
        foreach (var (sectors, speed, target) in new[] { (8, 0, 3), (8, 100, 0), (8, 400, 7), (44, 0, 43), (44, 100, 22), (44, 400, 22) })
        {
            var spinner = Scene.Tagged(ViewLoader.ScreensTag)!.Add(SimpleSpinnerView.MakeSpinner(All.Items.RowVisuals));
            // Each sector holds as much cash as its index, so the amount under the pointer names
            // the sector.
            spinner.Init([.. Enumerable.Range(0, sectors).Select(All.Items.Cash.Create)]);
            spinner.SetSpeed(speed);
            Player.Wait(0.3f);
            Finish(spinner.SpinToPosition(target, 1));
            Player.Wait(0.3f);
            Assert.Equal(target, UnderPointer(spinner).Amount);
            spinner.Destroy();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Stopping_on_the_start_spins_the_wheel_once_it_is_hers_and_a_golden_spin_may_follow(bool pointerWaits)
    {
        Sit();
        Land(Go);
        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        Wheel.GoldenSpinWheelUpgradeChance = 1;
        // The two prizes differ in amount, so the gain in cash tells which of them was drawn.
        Wheel.FreeLootTable = new() { LootItems = [new(new(70, All.Items.Cash)), new(new(30, All.Items.Cash))] };
        Wheel.IapLootTable = new() { LootItems = [new(new(4, All.Items.ShieldItemConfig), SpecialReward: true)] };
        var cash = Owned("Cash");
        var dice = Owned("Dice");

        var landing = Controller.PlayTileEffects(1, Controller.Home, default);
        Spin("Free");
        // The prize is already in the balance while the wheel still turns, so the gain can be read
        // before the pointer shows it.
        var won = Owned("Cash") - cash;
        var shown = 0;
        Loop.StepUntil(() =>
        {
            Assert.Equal(0, WheelView.Spinner.Shift.Y);
            if (Wheel.SpinItemState == SpinItemState.GOLDEN)
                return true;
            // Overwritten on each step until the golden wheel takes over. What remains is the last
            // prize seen under the pointer, and that has to be the one paid.
            shown = UnderPointer(WheelView.Spinner).Amount;
            return false;
        });
        Assert.Equal(won, shown);

        // The button of the golden wheel has just come, and takes no click that was meant for something else.
        Player.WaitFor("The golden wheel");
        var button = WheelView.SpinWheelItem.PurchaseButton!;
        // Either the pointer already rests on the spot where the button appears, or it comes from
        // elsewhere. The early press must be ignored in both cases.
        Player.MoveTo(pointerWaits ? button.Box.Center : default);
        Loop.StepUntil(() => WheelView.SpinWheelItem.Scale.X >= 1);
        Player.Wait(0.45f);
        Player.MoveTo(button.Box.Center);
        Player.Press(button.Box.Center);
        Player.Release();
        Assert.Equal(dice, Owned("Dice"));
        Spin();
        Finish(landing);
        // A golden spin costs ten dice. Its four shields join the one that she had.
        Assert.Equal((cash + won, dice - 10, 1 + 4), (Owned("Cash"), Owned("Dice"), Owned("ShieldItemConfig") + Owned("NoCapShieldItemConfig")));
        Assert.Contains($"Spin Wheel FREE {won}", Gains("Cash"));
        Assert.Equal(["FreeSpinProduct", "GoldenSpinProduct"], Reported().Where(it => it.Name == "SpinWheel").Select(it => it["Type"]));
    }

    [Fact]
    public void A_free_spin_waits_until_she_takes_it()
    {
        Sit();
        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        var open = HomeScreen.OpenSpinWheel(SpinItemState.FREE);
        Player.WaitFor("Free");
        Player.Wait(1);
        // Closes the screen without spinning. The free spin must still be there after the game is
        // saved and begun again.
        Player.Tap(WheelView.CloseButton);
        Finish(open);

        SaveAndBegin();
        Player.WaitFor("Roll");
        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        Wheel.GoldenSpinWheelUpgradeChance = 0;
        // The first round takes the free spin, and the second finds it used up and is asked to
        // watch a film instead.
        foreach (var price in new[] { "Free", "Watch" })
        {
            HomeScreen.HomeViewTabViewController.UpdateUI();
            Player.Tap(Scene.First<HUDButtonSpinWheel>()!.Button);
            Spin(price);
            Loop.StepUntil(() => TopScreen == HomeScreen, limit: 60, what: "the end of the spin");
        }
    }

    [Fact]
    public void Escape_reaches_no_screen_below_the_turning_wheel()
    {
        Sit();
        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        Wheel.GoldenSpinWheelUpgradeChance = 0;
        // A table with one prize leaves nothing to chance, and with the golden chance at 0 the
        // task ends after this spin.
        Wheel.FreeLootTable = new() { LootItems = [new(new(70, All.Items.Cash))] };
        var open = HomeScreen.OpenSpinWheel(SpinItemState.FREE);
        Spin("Free");
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.DoesNotContain("Leaving already?", Player.VisibleTexts());
        Finish(open);
    }

    [Fact]
    public void The_prize_of_a_film_survives_closing_the_game_while_the_wheel_turns()
    {
        Sit();
        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        Wheel.AdLootTable = new() { LootItems = [new(new(2, All.Items.StreakFreeze))] };
        HomeScreen.HomeViewTabViewController.UpdateUI();
        Player.Tap(Scene.First<HUDButtonSpinWheel>()!.Button);
        Spin("Watch");
        // The film token is taken once the film ends, while the wheel still has to turn. Saving at
        // this moment is the case under test.
        Loop.StepUntil(() => Owned("SpinWheelAd") == 2, what: "the end of the film");

        SaveAndBegin();
        Player.WaitFor("Roll");
        // She had one streak freeze and wins two. The token stays spent, so the prize cannot be
        // had twice.
        Assert.Equal((1 + 2, 2), (Owned("StreakFreeze"), Owned("SpinWheelAd")));
    }

    [Fact]
    public void A_spin_that_she_cannot_pay_leaves_the_prize_and_she_may_read_the_odds()
    {
        Sit();
        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        // The weights add up to 8. 7/8 is 87.5% and shows as 88%, 1/8 is 12.5% and shows as 12%.
        Wheel.IapLootTable = new() { LootItems = [new(new(5, All.Items.Cash), 7), new(new(9, All.Items.Cash), 1), new(new(1, All.Items.Cash), 0)] };
        // Leaves nine dice, one short of the price of a golden spin.
        Wallet.Spend(All.Items.Dice.Create(Owned("Dice") - 9), "Test");
        var open = HomeScreen.OpenSpinWheel(SpinItemState.GOLDEN);
        var prizes = Wheel.LootItems.ToList();
        // The wheel does not say which one she would win.
        Player.Wait(1);
        var shown = WheelView.ItemParent.Children.Cast<SpinWheelEconomyItemView>().Select(view => view.GetItem()!.Amount).ToList();
        // The ring repeats the three prizes of the table in the same order, so each sector equals
        // the one at its index modulo 3.
        Assert.All(shown.Index(), it => Assert.Equal(shown[it.Index % 3], it.Item));
        Spin();

        Player.Tap(WheelView.InfoButton);
        Player.WaitFor("88%");
        // Nothing on the wheel is shown as impossible, so a weight of 0 reads as 1%.
        Assert.Equal(["1%", "12%", "88%"], Player.VisibleTexts().Where(text => text.EndsWith('%')));
        Player.Strike(Key.Escape);
        Player.Tap(WheelView.CloseButton);
        Finish(open);
        // The refused spin must neither draw new prizes nor touch dice or cash.
        Assert.Equal(prizes, Wheel.LootItems);
        Assert.Equal((9, 100), (Owned("Dice"), Owned("Cash")));
    }

    [Fact]
    public void A_click_on_the_wheel_of_the_board_offers_a_film_and_the_camera_comes_back()
    {
        Sit();
        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        // The wheel looks again whenever a balance changes.
        Give("Cash", 1);
        HomeScreen.RefreshUI();
        // From further away all of the board is in view, and the camera stays where it is.
        BoardCamera.Instance!.OrthoSize = 4;
        Controller.ShowPiece();
        Player.Wait(2);
        // Measured after the camera has settled, since this is the size it has to return to when
        // the screen closes.
        var size = BoardCamera.Instance.OrthoSize;
        // Aims 30 canvas units above the foot of the wheel, to hit the wheel itself.
        Player.Tap(BoardCamera.Instance.MainCamera.ToCanvas(Table.SpinWheelItem.WorldPosition)!.Value + new Vector2(0, 30));
        Player.WaitFor("Watch");
        Player.Wait(1);
        Player.Tap(WheelView.CloseButton);
        RoundOver();
        Assert.Equal(size, BoardCamera.Instance.OrthoSize, 0.01f);
        Player.Wait(2);
        Assert.InRange(Vector3.Distance(BoardCamera.Instance.ClampPosition(Table.PlayerItem!.WorldPosition), BoardCamera.Instance.Position), 0, 0.2f);
    }

    [Fact]
    public void A_pack_that_she_wins_is_opened_at_once()
    {
        Sit();
        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        Wheel.GoldenSpinWheelUpgradeChance = 0;
        Wheel.FreeLootTable = new() { LootItems = [new(new(2, All.Collectibles.CardPackItemConfig))] };
        var open = HomeScreen.OpenSpinWheel(SpinItemState.FREE);
        Spin("Free");
        Loop.StepUntil(() => Scene.First<CollectCardPackItemView>() != null, what: "the pack");
        // Each Enter moves the opening of the packs on by a step. The loop ends when the screen is
        // done and no pack is left, and gives up after 60 tries so that a stuck screen fails the
        // test.
        for (var i = 0; i < 60 && (!open.IsCompleted || Owned("CardPackItemConfig") > 0); i++)
        {
            Player.Strike(Key.Enter);
            Player.Wait(1);
        }
        Assert.Equal((true, 0), (open.IsCompleted, Owned("CardPackItemConfig")));
    }

    [Fact]
    public void The_cash_wheel_pays_what_stands_under_its_pointer()
    {
        Sit();
        All.Items.SpinnerTileUnlock.AlwaysOwned = true;
        Multiply(3);
        Land(CashWheel);
        // She starts with 100 cash. The gain must equal the amount on the sector as it stands,
        // with the multiplier of 3 in force.
        Assert.Equal(Owned("Cash") - 100, UnderPointer((WheelItemSpinner)Scene.First<SimpleSpinnerView>()!.Spinner).Amount);
    }

    [Fact]
    public void The_teaser_comes_only_while_the_wheel_is_hers_and_leaves_with_its_token()
    {
        Sit();
        var teaser = Scene.Tagged(ViewLoader.ScreensTag)!.Add(new SpinWheelHUDView { SpinWheelAdAmount = All.Products.SpinWheelAd });
        using var end = new CancellationTokenSource();
        teaser.Init(Wallet.Economy, All.Items.SpinWheelUnlock);
        // Runs until its token is cancelled, so it is kept and finished only after end.Cancel().
        var round = teaser.ShowSpinWheel(end.Token);
        Player.Wait(3);
        // A scale of zero is how the teaser hides its button.
        Assert.Equal(0, teaser.HUDButton.WorldScale.X);

        All.Items.SpinWheelUnlock.AlwaysOwned = true;
        Player.Wait(6);
        Assert.NotEqual(0, teaser.HUDButton.WorldScale.X);

        end.Cancel();
        Finish(round);
        Player.Wait(1);
        Assert.Equal(0, teaser.HUDButton.WorldScale.X);
    }

    /// <summary>
    /// The pointer stands at the top of the wheel, so the view with the highest world position is
    /// the one below it. The ring must hold at least one view of type T.
    /// </summary>
    static IEconomyItem UnderPointer<T>(RingItemSpinner<T> spinner) where T : EconomyItemView =>
        spinner.ItemParent.Children.OfType<T>().MaxBy(view => view.WorldPosition.Y)!.Item!;

    /// <summary>
    /// Presses the button of the open wheel, after waiting for the text of its price if one is
    /// given. The pause of 1.5 seconds is needed because a button that has just appeared ignores
    /// clicks. It returns at once after the tap, while the wheel still turns.
    /// </summary>
    void Spin(string? price = null)
    {
        if (price != null)
            Player.WaitFor(price);
        Player.Wait(1.5f);
        Player.Tap(WheelView.SpinWheelItem.PurchaseButton!);
    }
}
