namespace Wendlow;

/// There are no more cities for now; the player may say what she thought of it.
public sealed class EndStateView : DOTweenViewPopupAnimation
{
    public EndStateView() => Popup = new(Terms.Get("JourneyEnd/Title"))
    {
        Children = [new Explanation(Picture.Shipped("trophy"), Terms.Get("JourneyEnd/MoreToCome")), FeedbackButton, RestartButton],
    };

    public Button CloseButton => Popup.Close;
    public Button FeedbackButton { get; } = new PushButton(Terms.Get("JourneyEnd/Feedback"), Hues.Info) { Width = Sizes.ButtonWidth };

    /// For a screen that has a way to begin again.
    public Button RestartButton { get; } = new PushButton(Terms.Get("JourneyEnd/Restart"), Hues.Paper) { Width = Sizes.ButtonWidth, Active = false };

    public ITriggerEffect? OnShowEffect { get; init; } = new EventTriggerEffect(() => CompletedExplosions.Celebrate(withFanfare: true));

    public override async Task Show(CancellationToken token)
    {
        await base.Show(token);
        OnShowEffect?.Trigger();
    }
}
