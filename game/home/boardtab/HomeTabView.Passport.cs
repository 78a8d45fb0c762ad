namespace Wendlow;

/// The passport's panel, between the two ends of the upper row.
partial class HomeTabView
{
    public PassportHUDView PassportHUDView
    {
        get;
        init
        {
            field = _topHUD.Add(value);
            value.Anchor = Anchor.FillAcross;
            value.Tag = JobTileInfoItemView.DiplomaTarget;
            value.Add(PassportTarget);
        }
    } = null!;

    /// Where the landmarks and jobs of a new city land.
    public MoveTargetScript PassportTarget { get; } = new();

    /// It takes the room that the buttons leave, but in a wide window it ends before the buttons that hang under the menu.
    protected override void Arranged()
    {
        var least = (_topHUD.Area.Width - Canvas.Width) / 2 + Edge + Sizes.Tool;
        var left = TopLeft.Offset.X + TopLeft.Area.Width + Gaps.M;
        var right = TopRight.Area.Width - TopRight.Offset.X + Gaps.M;
        PassportHUDView?.Margins = new(Math.Max(left, least), 0, Math.Max(right, least), 0);
    }
}
