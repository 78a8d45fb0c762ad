namespace Tallymar;

/// A handful of the item bursts out where it was won and flies to its place, one after the other.
public class FragmentCollectableEconomyItemView : FragmentFlightView
{
    public float SpreadDistance { get; init; } = 320;

    /// Shares of the whole duration: the burst, and by how much the flight begins before its end.
    public float BurstTimeRate { get; init; } = 0.2f;
    public float CollectOverlap { get; init; } = 0.2f;

    /// Seconds: the most between two departures, which is also the least between two arrivals that are felt; and the most for all departures.
    public float CollectOffset { get; init; } = 0.1f;
    public float CollectMaxOffset { get; init; } = 0.2f;

    public IMoveTweener BurstTweener { get; init; } = new CurveMoveTweener { MoveXCurve = Ease.OutQuad, MoveYCurve = Ease.OutQuad };
    public IMoveTweener CollectTweener { get; init; } = new CurveMoveTweener { MoveXCurve = Ease.InOutSine, MoveYCurve = Ease.InCubic };
    public Curve BurstScaleCurve { get; init; } = Constant;
    public Curve MoveScaleCurve { get; init; } = Constant;

    public override async Task Collect(float targetDuration, CancellationToken token)
    {
        await this.Perform(end => Fly(targetDuration, end), token);
        Destroy(DestroyDelay);
    }

    async Task Fly(float duration, CancellationToken token)
    {
        StartEffect?.Trigger();
        var fragments = Fragments.Items;
        // `CollectMaxOffset`, otherwise seconds, is here the share of the duration that is left for the stragglers.
        var times = new BurstTimes(duration, BurstTimeRate, CollectOverlap, CollectMaxOffset);
        Fragments.Burst(fragments.Count > 1 ? SpreadDistance * WorldScale.X : 0, BurstTweener, times.Burst);
        foreach (var fragment in fragments)
            fragment.ScaleAlong(BurstScaleCurve, times.Lead);
        await Game.Seconds(times.Lead, token);

        var stagger = Math.Min(CollectOffset, CollectMaxOffset / fragments.Count);
        var feltEvery = stagger > 0 ? (int)MathF.Ceiling(CollectOffset / stagger) : int.MaxValue;
        foreach (var (i, fragment) in fragments.Index())
        {
            fragment.ScaleAlong(MoveScaleCurve, times.Onward, i * stagger);
            Run(async end =>
            {
                await Game.Seconds(i * stagger, end);
                fragment.Tween(MoveTarget, CollectTweener, times.Onward, () => Arrive(fragment, felt: i % feltEvery == 0, first: i == 0));
            });
        }
        await Game.Seconds(times.Closing, token);
    }

    void Arrive(Node fragment, bool felt, bool first)
    {
        fragment.Active = false;
        if (felt)
            FragmentReachEndEffect?.Trigger();
        if (first)
            FirstFragmentReachEndEffect?.Trigger();
    }
}
