/*
 * Hides the highlight's cover and completes at once; without a loader or a cover it does nothing,
 * where HighlightStep throws.
 */
namespace Vistrel;

public sealed class HideHighlightStep : SequenceStep
{
    public FindInSceneWithTagViewLoader? OnboardingCoverViewLoader { get; init; } = OnboardingOverlay.CoverLoader();

    public override Task Run(CancellationToken token)
    {
        OnboardingCoverViewLoader?.GetView<OnboardingCover>()?.Hide();
        return Task.CompletedTask;
    }
}
