namespace Wendlow;

/// The last word of a journey. Nothing opens it in play: after the last city comes `EndStateViewController`.
public sealed class EndOfJourneyViewController : ManagedViewController<EndOfJourneyView>
{
    public EndOfJourneyViewController() => ViewLoader = ViewLoader.Template(() => new EndOfJourneyView(), destroyAfterUse: true);

    public Economy? Economy { get; private set; }

    public void Init(Economy economy) => Economy = economy;

    public override void InitView(EndOfJourneyView view) { }

    public override async Task InternalPush(FlowStack stack, EndOfJourneyView view, CancellationToken token)
    {
        while (!IsClosing)
        {
            using var actions = new FlowActions(token, customBackButtonAction: Close);
            actions.Add(new FlowAction(view.ContinueButton.OnClickAsync, Close));
            await actions.OnInvokeAsync();
        }
    }
}
