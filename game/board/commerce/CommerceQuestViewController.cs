namespace Wendlow;

/// Shows how far the player is from the next reward of a ladder. Only the developer menu opens it.
public sealed class CommerceQuestViewController : ManagedViewController<CommerceQuestPopup>
{
    Economy _economy = null!;

    public RewardLadderItemConfig EventCurrencyItemConfig { get; set; } = null!;

    public void Init(Economy economy) => _economy = economy;

    public override void InitView(CommerceQuestPopup view) => view.EventCurrencyItemView.Init(_economy, EventCurrencyItemConfig);

    public override Task InternalPush(FlowStack stack, CommerceQuestPopup view, CancellationToken token) =>
        RunActions(actions => actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close)));
}
