namespace Tallymar;

/// Nothing travels: the fragments play a clip at the destination, one after the other, and nobody else says how long that takes.
public class AnimationCollectableItemView : FragmentFlightView
{
    /// Makes the clip of one fragment, which is invisible until then.
    public required Func<Node2D, Clip> FragmentClip { get; init; }

    /// Seconds: the most between two fragments, and the most for all of them.
    public float CollectOffset { get; init; } = 0.1f;
    public float CollectMaxOffset { get; init; } = 0.2f;

    /// Seconds from the first clip to the first arrival.
    public float AnimationTime { get; init; } = 2;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        foreach (var fragment in Fragments.Items)
            fragment.Scale = Vector2.Zero;
        WriteAmount(item);
    }

    public override async Task Collect(float targetDuration, CancellationToken token)
    {
        await this.Perform(PlayClips, token);
        Destroy(DestroyDelay);
    }

    async Task PlayClips(CancellationToken token)
    {
        LayoutNow();
        WorldPosition = MoveTarget.Position;
        ScaleAmount();
        StartEffect?.Trigger();
        var fragments = Fragments.Items;
        var stagger = Math.Min(CollectOffset, CollectMaxOffset / Math.Max(1, fragments.Count));
        // Counted from the beginning: waits shorter than a frame would add up to far more.
        var start = Game.Time;
        Task Until(float time) => Game.Seconds(time - (float)(Game.Time - start), token);

        foreach (var (i, fragment) in fragments.Index())
        {
            fragment.Play(FragmentClip(fragment));
            await Until((i + 1) * stagger);
        }
        await Until(AnimationTime);
        FirstFragmentReachEndEffect?.Trigger();
        for (var i = 1; i <= fragments.Count; i++)
        {
            FragmentReachEndEffect?.Trigger();
            await Until(AnimationTime + i * stagger);
        }
    }
}
