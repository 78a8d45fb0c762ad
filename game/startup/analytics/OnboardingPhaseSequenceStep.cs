namespace Wendlow;

/// Tells the statistics that a tutorial has come this far.
public sealed class OnboardingPhaseSequenceStep : SequenceStepWithDependency<KolvaneTrackingController>
{
    public OnboardingPhaseSteps Phase { get; init; }

    public override Task Run(CancellationToken token)
    {
        Dependency?.LogOnboardingPhase(Phase);
        return Task.CompletedTask;
    }
}
