namespace Wendlow;

/// The passport's panel, between the two ends of the upper row.
partial class HomeTabView
{
    /// With all five buttons beside it, they shrink so that the city's name and bar stay readable.
    const float LeastPassportWidth = 410, SmallestButtons = 0.7f;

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
    void FitPassport()
    {
        var least = (_topHUD.Area.Width - Canvas.Width) / 2 + Edge + Sizes.Tool;
        var buttons = TopLeft.Area.Width + TopRight.Area.Width;
        var room = _topHUD.Area.Width - TopLeft.Offset.X + TopRight.Offset.X - 2 * Gaps.S;
        var scale = Math.Clamp((room - LeastPassportWidth) / buttons, SmallestButtons, 1);
        TopLeft.Scale = TopRight.Scale = new(scale);
        var left = TopLeft.Offset.X + TopLeft.Area.Width * scale + Gaps.S;
        var right = TopRight.Area.Width * scale - TopRight.Offset.X + Gaps.S;
        PassportHUDView?.Margins = new(Math.Max(left, least), 0, Math.Max(right, least), 0);
        PlaceBanners(left, least);
    }

    /// Under the panel, or in the row where that is wide enough: so no face behind the board's farthest tiles is hidden.
    void PlaceBanners(float left, float right)
    {
        var width = BannerWidth * Banners.Scale.X;
        var inRow = right - left >= width + Gaps.S;
        Banners.Anchor = inRow ? Anchor.Left : Anchor.Bottom;
        Banners.Pivot = inRow ? new(0.5f) : new(0.5f, 1);
        Banners.Offset = inRow ? new(right - Gaps.S - width / 2, 0) : new(0, -Gaps.S);
    }

    sealed class UpperRow(HomeTabView page) : Node2D
    {
        protected override void ArrangeChildren()
        {
            base.ArrangeChildren();
            page.FitPassport();
        }
    }
}
