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

    /// It takes the room that the buttons leave.
    protected override void Arranged() =>
        PassportHUDView?.Margins = new(TopLeft.Offset.X + TopLeft.Area.Width + Gaps.M, 0, TopRight.Area.Width - TopRight.Offset.X + Gaps.M, 0);
}
