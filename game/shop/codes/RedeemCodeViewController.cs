namespace Wendlow;

/// Asks the service what a code is good for, and pays it.
public sealed class RedeemCodeViewController : ManagedViewController<RedeemCodeView>
{
    public RedeemCodeViewController() => ViewLoader = ViewLoader.Template(() => new RedeemCodeView());

    public CurrencyHUDController CurrencyHUD { get; set; } = null!;

    public override void InitView(RedeemCodeView view) => view.CodeInputField.Text = "";

    public override Task InternalPush(FlowStack stack, RedeemCodeView view, CancellationToken token)
    {
        view.CodeInputField.Focus();
        return RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add("Redeem", view.RedeemButton.OnClickAsync, () => Leavable.Await(() => ValidateCode(stack, view, token), view.CloseButton, Close, token));
        });
    }

    /// What the service has granted is paid, even if she has left meanwhile.
    async Task ValidateCode(FlowStack stack, RedeemCodeView view, CancellationToken token)
    {
        var code = view.CodeInputField.Text;
        Log.Info($"RedeemCodeViewController :: ValidateCode {code}");
        Task? flight = null;
        var bundle = await WendlowManager.DataManager.ClaimCode(code, rewards =>
        {
            var items = rewards.GetEconomyItems(Wallet.Economy);
            // The menu below shows no balances, and the present needs a counter to fly to.
            if (!IsClosing)
                CurrencyHUD.SetAllCurrenciesVisible();
            // Only the flight waits until the popup has gone.
            flight = WendlowManager.GiveEconomyRewardsSafely(items, "Code redemption", Game.RunToken, after: IsClosing ? null : view.Hide(token).Quiet());
        });
        if (flight == null)
        {
            if (!IsClosing)
                view.Refuse(bundle.Items == null ? "NoConnection" : "RedeemCode/Invalid");
            return;
        }
        await flight;
        // The popup runs on the menu's level of the stack, which does not announce its end. So the balances are told here.
        CurrencyHUD.OnClose(stack, this);
        Close();
    }
}
