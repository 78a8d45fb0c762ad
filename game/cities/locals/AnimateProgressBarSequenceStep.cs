namespace Wendlow;

/// Lets a tutorial draw the eye to the way to the ticket, or stop doing so.
public sealed class AnimateProgressBarSequenceStep : SequenceStepWithDependency<HelpCityTabViewController>
{
    public bool AnimEnabled { get; set; }

    public override Task Run(CancellationToken token)
    {
        Required.SetProgressBarHighlightAnimationActive(AnimEnabled);
        return Task.CompletedTask;
    }
}
