namespace Tallymar;

/// What the player pays bursts out of one spot and swells there. Nothing flies anywhere.
public sealed class FragmentSpendEconomyItemView : Node2D, ICollectableItemView, ITypedItemView<IEconomyItem>
{
    const float DestroyDelay = 0.5f;

    static readonly Curve Growth = new(new(0, 0), new(1, 1));

    IEconomyItem? _item;

    public FragmentSpendEconomyItemView()
    {
        Anchor = Anchor.Center;
        Add(Fragments);
    }

    public FragmentCloud Fragments { get; } = new();
    public int MinimumFragments { get; init; } = 1;
    public int MaximumFragments { get; init; } = 8;
    public float SpreadDistance { get; init; } = 200;

    /// Shares of the whole duration: the burst, by how much the growth begins before its end, and a rest afterwards.
    public float BurstTimeRate { get; init; } = 0.2f;
    public float CollectOverlap { get; init; } = 0.2f;
    public float CollectMaxOffset { get; init; } = 0.2f;

    public ItemVisualsHandle? VisualsHandle { get; init; }
    public IMoveTweener BurstTweener { get; init; } = new CurveMoveTweener { MoveXCurve = Ease.OutQuad, MoveYCurve = Ease.OutQuad };
    public ITriggerEffect? StartEffect { get; set; }

    public string TypeName => _item?.TypeName ?? "";

    public IEconomyItem? GetItem() => _item;

    /// A loss, whose amount is written with a minus, shows no more than the fewest pictures.
    public void Init(IEconomyItem item)
    {
        _item = item;
        Fragments.Lay(item.Amount, MinimumFragments, MaximumFragments, VisualsHandle.Require(item).Icon);
    }

    public async Task Collect(float targetDuration, CancellationToken token)
    {
        await this.Perform(end => Spend(targetDuration, end), token);
        Destroy(DestroyDelay);
    }

    protected override void FitWindow() => this.FitCounters();

    async Task Spend(float duration, CancellationToken token)
    {
        StartEffect?.Trigger();
        var times = new BurstTimes(duration, BurstTimeRate, CollectOverlap, CollectMaxOffset);
        Fragments.Burst(SpreadDistance * WorldScale.X, BurstTweener, times.Burst);
        await Game.Seconds(times.Lead, token);
        foreach (var fragment in Fragments.Items)
            fragment.ScaleAlong(Growth, times.Onward);
        await Game.Seconds(times.Closing, token);
    }
}
