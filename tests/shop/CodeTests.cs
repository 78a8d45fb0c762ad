/*
 * Types codes into the two popups, one for gifts and one for creators, and checks what reaches the
 * wallet or the user data. For trouble on the way the game is begun a second time through a
 * `Line`, which spoils just the one call under test. `OpenRedeem` has to come before `Redeem`,
 * which types into the popup that is then visible.
 */
using Tallymar;
using Tests.Backend;
using Tests.Startup;
using Wendlow;
using Wendlow.Server;
using Line = Tests.Backend.Line;

namespace Tests.Shops;

/// Codes, typed where the player types them.
public sealed class CodeTests : WholeGame
{
    const string Invalid = "This code is not valid, or was used before.";

    static RedeemCodeView? Popup => Scene.First<RedeemCodeView>(hidden: false);

    [Fact]
    public void A_wrong_code_leaves_another_try_and_a_good_one_pays_once()
    {
        BeginAtHome();
        OpenRedeem();
        Redeem("abracadabra");
        WaitForHint(Invalid);
        Player.Wait(0.1f);
        Assert.True(Popup!.CodeInputField.HasFocus);
        Popup.CodeInputField.Text = "";

        // The space in front and the small letters must not matter. The code is worth 25 dice: 60
        // become 85.
        Redeem(" bonvoyage");
        Loop.StepUntil(() => Owned("Dice") == 85, what: "the dice");
        Player.WaitFor("Roll");
        Player.Wait(4);
        Assert.Null(Popup);

        OpenRedeem();
        Assert.Equal("", Popup!.CodeInputField.Text);
        Redeem("BONVOYAGE");
        WaitForHint(Invalid);
        Assert.Equal(85, Owned("Dice"));
    }

    /// <summary>
    /// With a slow answer the dice arrive although she has left. With a lost one she still has 60,
    /// and gets her 25 only after the next start.
    /// </summary>
    [Theory]
    [InlineData(Fault.Slow, 85)]
    [InlineData(Fault.AnswerIsLost, 60)]
    public void She_may_leave_before_the_answer_and_is_paid_once_even_by_the_next_start(Fault fault, int before)
    {
        BeginAtHome();
        Line line = null!;
        WaitFor(world => Task.FromResult(line = new(world) { Faults = call => call == "POST get_code.php" ? fault : Fault.None }));
        using var _ = line;
        if (fault == Fault.AnswerIsLost)
            ExpectError("get_code.php");
        // The game is begun again because the address of the line can only be given with the
        // connection.
        SaveAndBegin(async () => await Connect() with { Address = line.Address });
        Loop.Step();
        Player.WaitFor("Roll");
        OpenRedeem();
        Redeem("BONVOYAGE");
        Player.Strike(Key.Escape);
        // The popup was left at once, so nothing can have been paid yet.
        Assert.Equal(60, Owned("Dice"));
        Loop.StepUntil(() => Popup == null, what: "the end of the popup");
        Player.Wait(2);
        Assert.Equal(before, Owned("Dice"));

        SaveAndBegin();
        Player.WaitFor("Roll");
        OpenRedeem();
        Redeem("BONVOYAGE");
        Player.Wait(4);
        // Neither 60 nor 110: the same code, typed again after a start without the line, may
        // complete the payment but not repeat it.
        Assert.Equal(85, Owned("Dice"));
    }

    [Theory]
    [InlineData(Fault.Slow, false)]
    [InlineData(Fault.CallIsLost, true)]
    public void A_creators_code_without_an_answer_is_not_called_unknown_and_she_may_leave(Fault fault, bool waits)
    {
        BeginAtHome();
        Line line = null!;
        WaitFor(world => Task.FromResult(line = new(world) { Faults = call => call == "POST validate_code.php" ? fault : Fault.None }));
        using var _ = line;
        if (fault == Fault.CallIsLost)
            ExpectError("validate_code.php");
        SaveAndBegin(async () => await Connect() with { Address = line.Address });
        Loop.Step();
        Player.WaitFor("Roll");
        BoardController.Assets.Startup.Screens.FlowStack!.Push(BoardController.Assets.Codes.SupportACreatorScreen).Forget();
        Player.Wait(1);
        var popup = Scene.First<SupportACreatorView>()!;
        popup.CreatorCodeInputField.Text = "mira";
        Player.Tap(popup.SupportButton);
        // A call that is lost must be reported as a missing connection, not as an unknown code. In
        // the slow case she closes the popup without waiting for any hint.
        if (waits)
            WaitForHint("No connection. Please try again.");
        Player.Tap(popup.CloseButton);
        Player.Wait(2);
        Assert.Equal((false, null), (popup.Shown, WendlowUserDataManager.DiverCreatorCode));
    }

    [Fact]
    public void The_shop_leads_to_a_creators_code_names_her_and_ends_the_support()
    {
        BeginAtHome();
        Player.Tap("60/60");
        Player.Wait(2);
        var shelf = Scene.First<SupportACreatorShopView>()!;
        shelf.SupportButton.Press();
        Player.Wait(1);
        var popup = Scene.First<SupportACreatorView>()!;

        // Nothing is tapped before, so this also shows that the field has the focus from the
        // start.
        Player.Type("nobody");
        Assert.Equal("nobody", popup.CreatorCodeInputField.Text);
        Player.Strike(Key.Enter);
        WaitForHint("Unknown code");
        popup.CreatorCodeInputField.Text = "mira";
        Player.Tap(popup.SupportButton);
        // The field is locked once the code is accepted, which serves as the sign of success.
        Loop.StepUntil(() => !popup.CreatorCodeInputField.Enabled, what: "the support");
        Player.Tap(popup.CloseButton);
        Player.Wait(1);

        Assert.Equal("mira", WendlowUserDataManager.DiverCreatorCode);
        // Two purchases are made with the creator's code set, one for 10 cash and one for nothing.
        // Only the paid one may be recorded, hence the count of 1 below.
        Loop.Run(() => Wallet.Economy.Purchase(new ProductItem(1, "Kit", "Dice".GetEconomyItem(5)!, "Cash".GetEconomyItem(10)!), default));
        Loop.Run(() => Wallet.Economy.Purchase(new ProductItem(1, "Present", "Dice".GetEconomyItem(5)!, "Cash".GetEconomyItem(0)!), default));
        Player.Wait(1);
        WaitFor(world =>
        {
            Assert.Equal(1, world.Documents.Count(new(CreatorApi.Purchases)));
            return Task.CompletedTask;
        });
        Assert.Contains("Mira Maps It", shelf.DescriptionText.Text);
        // The same button that opened the popup before now ends the support.
        shelf.SupportButton.Press();
        Player.Wait(1);
        Assert.Null(WendlowUserDataManager.DiverCreatorName);
    }

    void OpenRedeem()
    {
        BoardController.Assets.Startup.Screens.FlowStack!.Push(BoardController.Assets.Codes.RedeemCodeScreen).Forget();
        Player.Wait(1);
    }

    /// <summary>
    /// Does not empty the field first, so after a refused code the caller has to do it.
    /// </summary>
    void Redeem(string code)
    {
        Player.Tap(Popup!.CodeInputField);
        Player.Type(code);
        Player.Tap("Redeem");
    }

    /// <summary>
    /// Compares whole labels, and needs a visible code popup at each step.
    /// </summary>
    void WaitForHint(string text) => Loop.StepUntil(() => Scene.First<CodePopupView>(hidden: false)!.FindAll<Label>().Any(it => it.Text == text), what: text);
}
