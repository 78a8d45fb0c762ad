/*
 * Shows an item being won: copies of its icon scatter and fly to the move target of the item's
 * visual config. Init must come first, because it lays out the fragments that Collect then sends
 * off. Collect runs Fly on the view, which starts a Leave for each fragment without awaiting it.
 * Each landing hides its fragment, and some also call Arrive to make the counter react.
 */
namespace Tallymar;

/// A handful of the item bursts out where it was won and flies to its counter, which swells and counts.
public class FragmentCollectableEconomyItemView : EconomyItemView, ICollectableItemView
{
    // Shares of the whole duration: the burst, and the time over which the fragments leave.
    const float Burst = 0.2f, Departures = 0.2f;

    // Seconds between two fragments, and between two that the counter feels.
    const float MostBetween = 0.1f;

    const float StaysAfterwards = 0.5f;

    static readonly Ease FlightScale = new Curve(new(0, 0.3f, 0, 8), new(0.15f, 1.1f), new(0.3f, 1), new(1, 0.7f));

    readonly ItemViewPool<MoveBetweenTargets> _fragments;

    public FragmentCollectableEconomyItemView()
    {
        Anchor = Anchor.Center;
        _fragments = new(Add(new Node2D { Anchor = Anchor.Center }), MakeFragment);
    }

    /// <summary>
    /// Must not exceed MaximumFragments, or Math.Clamp in Init throws. An amount of 0 still shows
    /// this many.
    /// </summary>
    public int MinimumFragments { get; init; } = 1;
    public int MaximumFragments { get; init; } = 12;
    public float FragmentSize { get; init; } = 110;

    /// The farthest that a fragment bursts out.
    public float SpreadDistance { get; init; } = 320;

    public IMoveTweener BurstTweener { get; init; } = new CurveMoveTweener { X = Ease.OutQuad, Y = Ease.OutQuad };
    public IMoveTweener CollectTweener { get; init; } = new CurveMoveTweener { X = Ease.InOutSine, Y = Ease.InCubic };

    public ITriggerEffect? StartEffect { get; init; }

    MoveTargetHandle? Target => VisualConfig?.MoveTargetHandle;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        // Widened to long because Math.Abs throws on int.MinValue. With the default limits, -5
        // gives 5 fragments and 500 gives 12.
        var count = Math.Clamp(Math.Abs((long)item.Amount), MinimumFragments, MaximumFragments);
        foreach (var fragment in _fragments.GetItemViews((int)count))
        {
            fragment.Find<Image>()!.Picture = VisualConfig?.Icon;
            fragment.Reset();
            fragment.Offset = default;
        }
    }

    /// <summary>
    /// Cancelling `token` ends only the wait; Fly listens to the token that Run hands it.
    /// </summary>
    public virtual async Task Collect(float targetDuration, CancellationToken token)
    {
        // When the view goes early, nobody waits for the rest of the flight.
        await Run(end => Fly(targetDuration, end)).Ended.WaitAsync(token);
        Destroy(after: StaysAfterwards);
    }

    async Task Fly(float duration, CancellationToken token)
    {
        StartEffect?.Trigger();
        LayoutNow();
        var fragments = _fragments.GetItemViews();
        var between = Math.Min(MostBetween, Departures / fragments.Count);
        // Five fragments leave 0.2 / 5 = 0.04 seconds apart, so 0.1 / 0.04 rounds up to 3 and the
        // counter feels fragments 0 and 3, 0.12 seconds apart.
        var felt = (int)MathF.Ceiling(MostBetween / between);
        // A lone fragment gets no spread. Otherwise canvas units become world units at the view's
        // scale.
        var spread = fragments.Count > 1 ? SpreadDistance / Canvas.PerWorldUnit * WorldScale.X : 0;
        if (AmountText != null)
            Rise(AmountText, duration);
        // This timer alone decides when Fly ends. At duration 1, the last of five leaves at 0.16,
        // flies for 0.8 and lands at 0.96, before the end at 1.2.
        var end = Game.Seconds(duration * (1 + Departures), token);
        foreach (var (i, fragment) in fragments.Index())
        {
            fragment.Tween(new CombinedTarget(new TransformTarget(this), new GaussianSpreadTarget(0, spread)), BurstTweener, duration * Burst);
            Leave(fragment, i * between, duration * (1 - Burst), i % felt == 0, token).Forget();
        }
        await end;
    }

    /// The number stands long enough to be read, then makes room.
    static void Rise(Label amount, float duration)
    {
        amount.Scale = default;
        amount.ScaleTo(1, 0.25f, Ease.OutBack);
        amount.ShiftTo(new(0, 160), duration);
        amount.FadeTo(0, duration * 0.3f, delay: duration * 0.7f);
    }

    async Task Leave(MoveBetweenTargets fragment, float delay, float duration, bool felt, CancellationToken token)
    {
        // Spans the delay too, so a fragment already swells while it waits to leave.
        _ = new Tween(fragment, 0, 1, delay + duration, t => fragment.Scale = new(FlightScale.At(t)), Ease.Linear);
        await Game.Seconds(delay, token);
        fragment.Tween(Target ?? (IMoveTarget)new StaticTarget(default), CollectTweener, duration, () =>
        {
            fragment.Active = false;
            if (felt)
                Arrive();
        });
    }

    void Arrive()
    {
        if (Target == null)
            return;
        new PunchScaleTargetEffect(Target, 1.4f).Trigger();
        new TriggerAnimateCurrencyTargetEffect(Target).Trigger();
    }

    /// <summary>
    /// Init finds the Image in here without a null check, so each fragment needs one.
    /// </summary>
    MoveBetweenTargets MakeFragment() => new()
    {
        Anchor = Anchor.Center,
        Size = new(FragmentSize),
        Children = [new Image { DieCut = true, Solid = false }],
    };
}
