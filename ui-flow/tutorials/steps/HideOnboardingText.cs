/*
 * Hides the text bubble, which ShowOnboardingText leaves up unless it waits for input.
 */
namespace Vistrel;

public sealed class HideOnboardingText(OnboardingTextViewController controller, bool waitForAnimations = false) : SequenceStep
{
    public override Task Run(CancellationToken token) => controller.Hide(token, waitForAnimations);
}
