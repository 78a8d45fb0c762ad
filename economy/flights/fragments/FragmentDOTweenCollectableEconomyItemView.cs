namespace Tallymar;

/// Only lays the fragments out. Whoever makes one moves them and clears it away.
public sealed class FragmentDOTweenCollectableEconomyItemView : FragmentFlightView
{
    public override Task Collect(float targetDuration, CancellationToken token) => Task.CompletedTask;
}
