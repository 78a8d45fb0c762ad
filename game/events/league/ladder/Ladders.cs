namespace Wendlow;

/// The two sizes in which the ranks are shown.
static class Ladders
{
    public static TrailmoorLeagueRankLayout Overview() => new() { Height = 124, BadgeTemplate = () => new(78, lettered: false) };

    /// Far wider than its stage, on which a rank and its neighbours are seen.
    public static TrailmoorLeagueRankLayout CloseUp() => new()
    {
        Anchor = Anchor.Center,
        Size = new(3300, 300),
        VerticalOffset = 30,
        BadgeTemplate = () => new(190, lettered: true),
        ArrowTemplate = () => new Arrow { Size = new(24, 48) },
    };

    sealed class Arrow : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            canvas.Stroke(Hues.Event, 12, 0, 0, Area.Width, Area.MidY);
            canvas.Stroke(Hues.Event, 12, 0, Area.Height, Area.Width, Area.MidY);
        }
    }
}
