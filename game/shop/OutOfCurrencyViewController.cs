namespace Wendlow;

/// Waits with the player until a balance that is used up has grown again. True when she wants to help the locals meanwhile.
public sealed class OutOfCurrencyViewController : ManagedResultViewController<bool, OutOfCurrencyView>
{
    bool _canHelp;

    public OutOfCurrencyViewController() => ViewLoader = ViewLoader.Template(() => new OutOfCurrencyView());

    public ScriptableObjectItemConfig MonitoredCurrencyConfig { get; set; } = null!;

    int Amount => Wallet.Economy.AmountOf(MonitoredCurrencyConfig);

    public void Init(bool canHelp) => _canHelp = canHelp;

    public override void InitView(OutOfCurrencyView view) => view.Init(Wallet.Economy, MonitoredCurrencyConfig, _canHelp);

    protected override async Task<bool> InternalPush(FlowStack stack, OutOfCurrencyView view, CancellationToken token)
    {
        var before = Amount;
        var help = false;
        await RunActions(actions =>
        {
            actions.Add("Help", view.HelpButton.OnClickAsync, () =>
            {
                help = true;
                Close();
            });
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add("Refilled", end => Game.Until(() => Amount > before, end), Close);
        });
        return help;
    }
}
