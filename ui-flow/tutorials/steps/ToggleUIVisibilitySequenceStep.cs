namespace Vistrel;

/// Shows or hides one thing on the screen. One that is not there, or cannot be hidden, is passed over.
public sealed class ToggleUIVisibilitySequenceStep(ViewLoader viewLoader, bool visible) : SequenceStep
{
    public override Task Run(CancellationToken token)
    {
        if (viewLoader.GetView<Node>()?.Find<IOnboardingHideable>() is { } element)
            TutorialSafety.SetVisible(element, visible);
        return Task.CompletedTask;
    }
}
