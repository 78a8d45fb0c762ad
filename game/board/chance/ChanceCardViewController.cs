namespace Wendlow;

/// Shows a chance card until the player has read it.
public sealed class ChanceCardViewController : ManagedViewController<ChanceCardView>
{
    const int UntilMoneyFlies = 300;

    string _text = "";
    IEconomyItem _reward = null!;
    Func<CancellationToken, Task> _bringCard = _ => Task.CompletedTask;

    public ChanceCardViewController() => ViewLoader = ViewLoader.Template(() => new ChanceCardView());

    public ItemVisualsHandle VisualsHandle { get; set; } = null!;
    public ScriptableObjectItemConfig CashItemConfig { get; set; } = null!;

    /// `bringCard` has the card come from its pile. The screen shows what it says, and pays nothing.
    public void Init(string text, IEconomyItem reward, Func<CancellationToken, Task> bringCard)
    {
        _text = text;
        _reward = reward;
        _bringCard = bringCard;
    }

    public override void InitView(ChanceCardView view) => view.Init(_text, _reward, VisualsHandle.GetVisualConfig(_reward)?.Icon);

    protected override async Task InternalPush(FlowStack stack, ChanceCardView view, CancellationToken token)
    {
        await _bringCard(token);
        await view.Reveal();
        if (_reward.Amount > 0 && _reward.TypeName == CashItemConfig.TypeName)
            view.Run(async end =>
            {
                await Game.Delay(UntilMoneyFlies, end);
                view.ThrowMoney();
            });
        await RunActions(actions => actions.Add("Continue", view.ContinueButton.OnClickAsync, Close));
    }
}
