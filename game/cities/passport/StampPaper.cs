namespace Wendlow;

/// The sheet on which a city's stamps lie, with room for a ribbon at its head.
public sealed class StampPaper : Card
{
    public StampPaper() : base(Gaps.M)
    {
        Tone = Hues.Sand;
        Radius = Radii.Popup;
        Margins = new(Gaps.M, Sizes.Balances + 56, Gaps.M, Sizes.TabBar);
        Padding = new(Gaps.L, 90, Gaps.L, Gaps.L);
    }

    /// It lies on the sheet's upper edge, beside it in the tree.
    public static Ribbon Head() => new() { Anchor = Anchor.Top, Offset = new(0, -Sizes.Balances) };
}
