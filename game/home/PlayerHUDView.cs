namespace Wendlow;

/// Who is playing, in the upper corner.
public sealed class PlayerHUDView : AnimationView
{
    const float TransitionDuration = 0.3f;

    public PlayerHUDView(ItemVisualsHandle visuals) =>
        Children = [ExperienceButton = new() { Anchor = Anchor.TopLeft, Offset = new(28, -14), Size = new(124), Scale = default,
            Children = [Level = new(visuals)] }];

    public LevelView Level { get; }

    /// The face, which leads to the levels.
    public VistrelButton ExperienceButton { get; }

    public override async Task Show(CancellationToken token)
    {
        await base.Show(token);
        ExperienceButton.ScaleTo(1, TransitionDuration, Ease.OutBack);
    }

    public override Task Hide(CancellationToken token)
    {
        ExperienceButton.ScaleTo(0, TransitionDuration, Ease.InBack);
        return HideDelayed(TransitionDuration);
    }
}
