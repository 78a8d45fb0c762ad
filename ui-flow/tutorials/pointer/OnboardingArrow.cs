/*
 * Drives a nodding arrow together with an optional cover, so that both appear and vanish as one.
 * Each Display redirects the keys, activates the arrow and passes the target on to the cover; Hide
 * undoes all three. The arrow's direction is set separately and stays until it is set again. While
 * a button is the target, its own shortcuts are kept here and given back when the target changes.
 */
namespace Vistrel;

/// Points at what a tutorial wants pressed. It lies in the hole of the cover that it drives.
public sealed class OnboardingArrow : Node2D, IOnboardingItem, IOnboardingArrowItem
{
    readonly Tip _arrow = new() { Anchor = Anchor.Center, Pivot = new(0.5f, 0), Size = new(132, 190), Active = false };
    readonly OnboardingCover? _onboardingCover;
    Button? _wanted;
    /// <summary>
    /// The shortcuts that the wanted button had before; meaningful only while there is one.
    /// </summary>
    IReadOnlyList<Key> _ownKeys = [];

    public OnboardingArrow(OnboardingCover? onboardingCover = null)
    {
        _onboardingCover = onboardingCover;
        Add(_arrow);
    }

    /// Points up by being mirrored, with its anchor, instead of being turned.
    public bool FlipY { get; init; }

    public ArrowDirection Direction { get; private set; }

    public void Display(Rect rect)
    {
        LeadKeysTo(null);
        _arrow.Active = true;
        _onboardingCover?.Display(rect);
    }

    public void Display(Node transform, Vector2 size)
    {
        LeadKeysTo(null);
        _arrow.Active = true;
        _onboardingCover?.Display(transform, size);
    }

    public void Display(Node2D rectTransform)
    {
        // Anything but a button becomes null, which only gives the previous button its keys back.
        LeadKeysTo(rectTransform as Button);
        _arrow.Active = true;
        _onboardingCover?.Display(rectTransform);
    }

    public void Hide()
    {
        LeadKeysTo(null);
        _arrow.Active = false;
        _onboardingCover?.Hide();
    }

    public void SetArrowDirection(ArrowDirection direction)
    {
        // Stored before Point and Mirror, which read it.
        Direction = direction;
        if (!Enum.IsDefined(direction))
            return;
        Point(direction switch
        {
            ArrowDirection.Up => Anchor.Top,
            ArrowDirection.Down => Anchor.Bottom,
            ArrowDirection.Left => Anchor.Left,
            _ => Anchor.Right,
        });
        if (direction is ArrowDirection.Up or ArrowDirection.Down)
            Mirror();
    }

    public void SetArrowDirection(ArrowDirection direction, Vector2 anchor)
    {
        Direction = direction;
        Point(Anchor.At(anchor.X, anchor.Y));
        Mirror();
    }

    /// Enter and Space press what it points at, but never pay.
    void LeadKeysTo(Button? button)
    {
        // Giving back comes first. Pointing twice at the same button would otherwise save Enter
        // and Space as its own keys and lose the real ones.
        _wanted?.Shortcuts = _ownKeys;
        _wanted = button is SlabButton { Spends: true } ? null : button;
        // The right side is evaluated before anything is assigned, so the old shortcuts are saved
        // before they are replaced.
        if (_wanted != null)
            (_ownKeys, _wanted.Shortcuts) = (_wanted.Shortcuts, [Key.Enter, Key.Space]);
    }

    void Point(Anchor anchor)
    {
        _arrow.Anchor = anchor;
        // Turns a tip that is drawn pointing down. Up with FlipY keeps angle 0, because Mirror
        // does the turning.
        _arrow.Angle = Direction switch
        {
            ArrowDirection.Up when !FlipY => 180,
            ArrowDirection.Left => -90,
            ArrowDirection.Right => 90,
            _ => 0,
        };
    }

    void Mirror()
    {
        if (FlipY)
            Scale = new(1, Direction == ArrowDirection.Up ? -1 : 1);
    }

    /// Drawn pointing down. It stops short of its anchor, so that what it means can still be read, and nods towards it.
    sealed class Tip : Node2D
    {
        const float Short = 40, Nod = 26;

        float _back;

        /// <summary>
        /// The absolute sine runs from 0 to 1 and back, so the tip draws back by 0 to 26 and
        /// returns about every 0.8 seconds.
        /// </summary>
        protected override void Update() => Paint(ref _back, Nod * MathF.Abs(MathF.Sin((float)Game.RealTime * 4)));

        protected override void Draw(SKCanvas canvas)
        {
            var middle = Area.MidX;
            // At a height of 190 the tip swings between 150 and 124.
            var tip = Area.Height - Short - _back;
            using var builder = new SKPathBuilder();
            builder.MoveTo(middle, tip);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-58, 64), (-24, 64), (-24, 130), (24, 130), (24, 64), (58, 64)])
                builder.LineTo(middle + x, tip - y);
            builder.Close();
            using var arrow = builder.Detach();
            // From the widest line to the narrowest, as each covers the middle of the one before
            // and leaves an edge of it showing.
            canvas.DrawPath(arrow, Brush.Line(Hues.Shadow.Fade(0.28f), 38));
            canvas.DrawPath(arrow, Brush.Line(Hues.Paper, 30));
            canvas.DrawPath(arrow, Brush.Line(Hues.Gold, 12));
            canvas.DrawPath(arrow, Brush.Fill(Hues.Gold));
        }
    }
}
