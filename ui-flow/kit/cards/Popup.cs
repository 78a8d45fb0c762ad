namespace Vistrel;

/// Thick card over the dimmed scene, a ribbon over its upper edge, as high as its content.
public class Popup : Node2D
{
    /// How a popup springs up and shrinks away: how long it takes, how soon the scene is dim, and how small the card begins.
    public const float Seconds = 0.3f, DimSeconds = 0.2f, HiddenScale = 0.4f;

    public static readonly ITriggerEffect OpenSound = new PlayAudioTriggerEffect("PopupOpen"), CloseSound = new PlayAudioTriggerEffect("PopupClose");

    readonly Column _content = new(Gaps.M) { Padding = new(48, 96, 48, 60) };
    readonly Sheet _sheet;
    readonly float _width;
    double _appeared;

    public Popup(string title = "", float width = Sizes.Popup)
    {
        Cover = new Cover();
        Ribbon = new Ribbon { Anchor = Anchor.Top, Pivot = new(0.5f, 0.5f), Offset = new(0, -6) };
        Close = new MarkButton(Mark.Close) { Anchor = Anchor.TopRight, Pivot = new(0.5f, 0.5f), Offset = new(-28, -24) };
        _sheet = new Sheet { Anchor = Anchor.Center, Width = width, Solid = true, Children = [_content, Ribbon, Close] };
        _width = width;
        base.Children = [Cover, new Room(this) { Children = [_sheet] }];
        Title = title;
    }

    /// Without one there is no ribbon.
    public string Title
    {
        get => Ribbon.Text;
        set
        {
            Ribbon.Text = value;
            Ribbon.Active = value != "";
        }
    }

    /// The paper with all that is fixed to it.
    public Node2D Card => _sheet;

    public Cover Cover { get; }
    public Ribbon Ribbon { get; }
    public MarkButton Close { get; }

    /// What lies on the card, one below the other.
    public new IReadOnlyList<Node> Children
    {
        get => _content.Children;
        init
        {
            foreach (var child in value)
                _content.Add(child);
        }
    }

    /// How much of the window's height the card may take when it grows. Ribbons stand out above it.
    public float MostOfHeight { get; init; } = 0.9f;

    /// How wide the card may be in a wide window, where its lists then have more columns. 0: as in an upright one.
    public float Broad
    {
        get;
        set
        {
            field = value;
            if (Shown)
                FitWindow();
        }
    }

    /// In this window. What lies on the card may need it before the card has its place.
    public float CardWidth =>
        Canvas.Wide ? Math.Clamp(Room.MostOfWidth * Math.Max(Canvas.WindowWidth, Canvas.Page.X), _width, Math.Max(_width, Broad)) : _width;

    /// When it stands still: it has come to its place, on the player's clock.
    public double Settles => _appeared + Seconds;

    /// The dimming comes at once, the card a moment later and a little too large, its ribbon unfolds last.
    public Clip Opening => field ??= new Clip("Open", Seconds)
        .Track(0, DimSeconds, value => Cover.Alpha = value, 0, 1)
        .Track(0, Seconds, value => _sheet.Scale = new(value), HiddenScale, 1, Ease.OutBack)
        .Track(0, Seconds / 2, value => _sheet.Alpha = value, 0, 1)
        .Track(Seconds / 2, Seconds, value => Ribbon.Unfolded = value, 0, 1);

    public Clip Closing => field ??= new Clip("Close", Seconds)
        .Track(0, Seconds, value => Cover.Alpha = value, 1, 0)
        .Track(0, Seconds, value => _sheet.Scale = new(value), 1, HiddenScale, Ease.InBack)
        .Track(Seconds / 2, Seconds, value => _sheet.Alpha = value, 1, 0);

    protected override void Appeared() => _appeared = Game.SeenTime;

    protected override void FitWindow() => _sheet.Width = CardWidth;

    /// In a wide window the card grows with all that is on it, as far as there is room.
    sealed class Room(Popup popup) : Node2D
    {
        public const float MostOfWidth = 0.94f;

        /// The card makes room for the ribbon above it, which would reach the balances.
        protected override void FitWindow() => Margins = new(0, Canvas.Wide && popup.Ribbon.Active ? popup.Ribbon.Height / 2 : 0, 0, 0);

        protected override void ArrangeChildren()
        {
            base.ArrangeChildren();
            var card = popup._sheet.Area;
            var most = Math.Min(MostOfWidth * Canvas.WindowWidth / card.Width, popup.MostOfHeight * popup.Area.Height / card.Height);
            Scale = new(Canvas.Between(most));
        }
    }

    sealed class Sheet : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            var sheet = Surface.Sheet(Hues.Paper, Radii.Popup, 16);
            sheet.Draw(canvas, Area);
            canvas.Rim(SKRect.Inflate(sheet.Face(Area), -14, -14), Radii.Popup - 14, Hues.Sand, 5);
        }
    }
}
