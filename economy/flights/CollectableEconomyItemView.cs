namespace Tallymar;

/// A single picture flies to its place: for what there is only one of.
public class CollectableEconomyItemView : FlightView
{
    readonly MoveBetweenTargets _mover;

    public CollectableEconomyItemView() => _mover = Add(new MoveBetweenTargets { Anchor = Anchor.Center, Children = [IconImage] });

    public Image IconImage { get; } = new() { DieCut = true, Solid = false, Size = new(220) };

    /// Without one: the middle of the screen.
    public IMoveTarget MoveTarget { get; set; } = new StaticTarget(default);
    public IMoveTweener MoveTweener { get; init; } = new CurveMoveTweener { MoveXCurve = Ease.InOutSine, MoveYCurve = Ease.InBack };
    public ITriggerEffect? ReachEndEffect { get; set; }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        IconImage.Picture = VisualConfig.Icon;
        if (IconImage.Picture == null)
            LoadIcon(VisualConfig).Forget();
        _mover.Reset();
    }

    public override async Task Collect(float targetDuration, CancellationToken token)
    {
        await this.Perform(end => Fly(targetDuration, end), token);
        Destroy();
    }

    async Task LoadIcon(IItemVisualConfig look)
    {
        if (await look.GetIconAsync(Game.RunToken) is { } icon && VisualConfig == look)
            IconImage.Picture = icon;
    }

    /// Ends with the arrival itself: a clock of its own could run out a frame earlier, and nothing would be felt.
    async Task Fly(float duration, CancellationToken token)
    {
        StartEffect?.Trigger();
        LayoutNow();
        var arrived = new TaskCompletionSource();
        _mover.Tween(MoveTarget, MoveTweener, duration, () => arrived.TrySetResult());
        await arrived.Task.WaitAsync(token);
        ReachEndEffect?.Trigger();
    }
}
