namespace Wendlow;

/// Marks a goal on a bar: what it brings, and a tick once that has been taken.
public sealed class ProgressBarGoal : Node2D
{
    public ProgressBarGoal(ItemVisualsHandle visuals)
    {
        var rewards = new Row(Gaps.XS) { Justify = Align.Center };
        EconomyItemQuantityViewPool = new(rewards, () => ItemTemplates.SmallReward(visuals));
        Children = [new Card { Radius = Radii.Cell, Padding = new(Gaps.S, Gaps.XS, Gaps.S, Gaps.S), Children = [rewards] }, Checkmark];
    }

    public EconomyItemQuantityViewPool EconomyItemQuantityViewPool { get; }
    public Node2D Checkmark { get; } = new CheckMark { Anchor = Anchor.TopRight, Pivot = new(0.6f), Size = new(44), Free = true, Active = false };
}
