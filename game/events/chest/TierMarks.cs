namespace Wendlow;

/// The goals of the chest side by side, each with a mark that shows once it is reached.
public sealed class TierMarks : Row
{
    readonly List<Node2D> _arrows = [];

    public TierMarks(IReadOnlyList<TierItem> tiers) : base(Gaps.S)
    {
        Justify = Align.Center;
        foreach (var tier in tiers)
        {
            var mark = new CheckMark { Anchor = Anchor.TopRight, Pivot = new(0.7f), Size = new(44), Free = true, Active = false };
            var goal = new Chip { Text = $"{tier.TierGoal}", Tone = Hues.Event, Width = 128 };
            goal.Add(mark);
            Add(goal);
            _arrows.Add(mark);
        }
    }

    public IReadOnlyList<Node2D> Arrows => _arrows;

    public void Show(int reached)
    {
        foreach (var (tier, arrow) in _arrows.Index())
            arrow.Active = tier < reached;
    }
}
