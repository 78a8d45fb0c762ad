namespace Wendlow;

/// The goals of the chest side by side, each with a mark that shows once it is reached.
public sealed class TierMarks : Row
{
    readonly List<Node2D> _ticks = [];

    public TierMarks(IReadOnlyList<TierItem> tiers) : base(Gaps.S)
    {
        Justify = Align.Center;
        foreach (var tier in tiers)
        {
            var mark = new CheckMark { Anchor = Anchor.TopRight, Pivot = new(0.7f), Size = new(44), Free = true, Active = false };
            var goal = new Chip { Text = $"{tier.TierGoal}", Tone = Hues.Event };
            goal.Add(mark);
            Add(goal);
            _ticks.Add(mark);
        }
    }

    /// Beside the standings there is little room between two chests.
    protected override void FitWindow()
    {
        foreach (var goal in Children.Cast<Node2D>())
            goal.Width = Canvas.Wide ? 108 : 128;
    }

    public void Show(int reached)
    {
        foreach (var (tier, tick) in _ticks.Index())
            tick.Active = tier < reached;
    }
}
