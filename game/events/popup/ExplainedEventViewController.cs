namespace Wendlow;

/// The popup of an event that explains itself: after her first join of a period, and whenever she asks.
public abstract class ExplainedEventViewController<TView, TEventContent> : GameEventPopupBaseViewController<TView, TEventContent, WendlowEventUserData>
    where TView : GameEventPopupBaseView, IExplainedEventView where TEventContent : BaseGameEvent
{
    public HowToPlayViewController? HowToPlayViewController { get; set; }

    protected override Task OnEventJoinedAsync(FlowStack stack, CancellationToken token) => ShowHowToPlay(stack, token);

    protected override Task AddActions(ForceableFlowActions actions)
    {
        actions.Add(new FlowAction(View.InfoButton.OnClickAsync, () => ShowHowToPlay(Stack, Token)));
        return base.AddActions(actions);
    }

    Task ShowHowToPlay(FlowStack stack, CancellationToken token) => HowToPlayViewController?.Push(stack, token) ?? Task.CompletedTask;
}
