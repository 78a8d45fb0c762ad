namespace Wendlow;

/// Who is playing, in the upper corner.
public sealed class PlayerHUDView : AnimationView
{
    const float TransitionDuration = 0.3f;

    public PlayerHUDView(ItemVisualsHandle visuals) =>
        Children = [Level = new(visuals) { Anchor = Anchor.TopLeft, Offset = new(28, -14), Size = new(124), Scale = default }];

    public LevelView Level { get; }

    public override async Task Show(CancellationToken token)
    {
        await base.Show(token);
        Level.ScaleTo(1, TransitionDuration, Ease.OutBack);
    }

    public override Task Hide(CancellationToken token)
    {
        Level.ScaleTo(0, TransitionDuration, Ease.InBack);
        return HideDelayed(TransitionDuration);
    }
}
