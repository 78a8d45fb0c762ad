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

    /// It takes the room that the buttons leave, but in a wide window it stays narrow, so that the banner has its place beside it.
    void FitPassport()
    {
        var least = (_topHUD.Area.Width - Canvas.Width) / 2 + Edge + Sizes.Tool;
        var buttons = TopLeft.Area.Width + TopRight.Area.Width;
        var room = _topHUD.Area.Width - TopLeft.Offset.X + TopRight.Offset.X - 2 * Gaps.S;
        var scale = Math.Clamp((room - LeastPassportWidth) / buttons, SmallestButtons, 1);
        TopLeft.Scale = TopRight.Scale = new(scale);
        var left = TopLeft.Offset.X + TopLeft.Area.Width * scale + Gaps.S;
        var right = TopRight.Area.Width * scale - TopRight.Offset.X + Gaps.S;
        var spare = Math.Min(least - left, least - right);
        left = Math.Max(left, least);
        right = Math.Max(right, least);
        // The banner of an offer stands left of the panel, both centred together. Without room there is none, since it would lie over the board.
        var banner = BannerWidth * LeftHUD.Scale.X + Gaps.S;
        var fits = Banners.Active && spare >= banner / 2;
        var aside = fits ? banner / 2 : 0;
        PassportHUDView?.Margins = new(left + aside, 0, right - aside, 0);
        Banners.Offset = new(left - aside, 0);
        Banners.Scale = fits ? LeftHUD.Scale : Vector2.Zero;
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
