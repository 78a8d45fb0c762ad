namespace Vistrel;

/// Darkens all but one thing. The sequence goes on at once.
public sealed class HighlightStep : SequenceStep
{
    public ViewLoader? OnboardingCoverViewLoader { get; init; } = OnboardingOverlay.CoverLoader();
    public ViewLoader? TargetViewLoader { get; init; }

    /// The hole when there is no target; X and Y are its middle. A target in the scene takes only the size.
    public Rect DisplayArea { get; init; }

    public bool BlockInteractions { get; init; } = true;

    public override Task Run(CancellationToken token)
    {
        var cover = OnboardingCoverViewLoader?.GetView<OnboardingCover>() ?? throw new InvalidOperationException("There is no cover to highlight with.");
        switch (TargetViewLoader?.GetView<Node>())
        {
            case Node2D { Alive: true } element:
                cover.Display(element);
                break;
            case { Alive: true } thing:
                cover.Display(thing, DisplayArea.Size);
                break;
            default:
                cover.Display(DisplayArea);
                break;
        }
        cover.BlockInteractions(BlockInteractions);
        return Task.CompletedTask;
    }
}
