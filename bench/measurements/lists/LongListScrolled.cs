namespace Bench.Measurements;

/// A thousand players, of whom only those in view have a row. It goes up and down, so that all texts have been seen once.
sealed class LongListScrolled : FrameMeasurement
{
    readonly ScrollerViewPool<RichRow, int> _list = new(() => new RichRow()) { Gap = Gaps.S, Padding = Gaps.L };

    public override string Name => "1000 rich rows scrolled";

    protected override Node2D Build()
    {
        _list.SetData([.. Enumerable.Range(0, 1000)]);
        return new Node2D { Children = [new Table(), _list] };
    }

    protected override void Before(int frame, GameLoop loop) => _list.ScrollPosition = 10_000 + 40 * Math.Abs(frame % 100 - 50);
}
