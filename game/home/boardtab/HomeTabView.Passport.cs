namespace Wendlow;

/// The passport's panel, between the two columns.
partial class HomeTabView
{
    public PassportHUDView PassportHUDView
    {
        get;
        init
        {
            field = _topHUD.Add(value);
            value.Anchor = Anchor.Bottom;
            value.Pivot = new(0.5f, 1);
            value.Offset = new(0, -Gaps.M);
            value.Width = 560;
            value.Add(PassportTarget);
        }
    } = null!;

    /// Where the landmarks and jobs of a new city land.
    public MoveTargetScript PassportTarget { get; } = new();
}
