namespace Engine;

/// A window onto content that is larger than itself. Moves with the finger, flies on, and springs back at the ends.
public class ScrollView : Node2D
{
    const float FlingFriction = 2.2f, SpringBack = 14, WheelStep = 200, WheelSpeed = 16, SlowestFling = 20;

    Node2D _content = new();
    Vector2 _dragFrom;
    Sight _now;
    Vector2 _target;
    Motion _motion;
    Glide? _glide;

    public ScrollView()
    {
        Solid = true;
        Mask = true;
        Add(_content);
    }

    enum Motion
    {
        Still,
        Dragged,
        Flung,
        Wheeled,
        Gliding,
    }

    public event Action? Scrolled;
    public event Action? DragStarted;
    public event Action? DragEnded;

    public Node2D Content
    {
        get => _content;
        set
        {
            if (_content.Parent == this)
                _content.Remove();
            _content = value;
            Add(value);
        }
    }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// The content grows upward: its foot is in sight first, and keeps its distance when the length changes.
    public bool Upward { get; init; }

    /// Off: stands still under the finger, and lets a parent have the drag.
    public bool Enabled { get; set; } = true;

    /// Canvas units a second; y runs down the content.
    public Vector2 Velocity { get; set; }

    /// 0 is left or bottom, 1 right or top. Content that fits entirely stands at 1.
    public Vector2 Position
    {
        get => new(Reach.X > 0 ? At.X / Reach.X : 1, Reach.Y > 0 ? 1 - At.Y / Reach.Y : 1);
        set
        {
            Halt();
            MoveTo(new(value.X * Reach.X, (1 - value.Y) * Reach.Y));
        }
    }

    /// The part of the content that can be seen, from the content's upper left corner, y down.
    public SKRect Window => SKRect.Create(At.X, At.Y, Area.Width, Area.Height);

    Vector2 At => _now.At;

    Vector2 View => new(Area.Width, Area.Height);

    /// How far the content can move.
    Vector2 Reach => Vector2.Max(Vector2.Zero, new(_content.Area.Width - Area.Width, _content.Area.Height - Area.Height));

    /// Where the list was brought last, by her or on purpose. From there it follows the window, so that one that is turned back shows the same again.
    private protected Sight Chosen { get; private set; }

    public void Halt()
    {
        Velocity = Vector2.Zero;
        _motion = Motion.Still;
        _glide?.Arrived.TrySetResult();
        _glide = null;
    }

    /// Brings the child to the middle, as far as the content reaches.
    public Task ScrollTo(Node2D child, float seconds = 0, CancellationToken token = default)
    {
        LayoutNow();
        var middle = child.To(_content, new(child.Area.MidX, child.Area.MidY)) - new Vector2(Area.MidX, Area.MidY);
        return ScrollTo(new Vector2(Horizontal ? middle.X : At.X, Vertical ? middle.Y : At.Y), seconds, token);
    }

    /// Moves this point of the content to the upper left corner.
    public Task ScrollTo(Vector2 corner, float seconds = 0, CancellationToken token = default, Ease? ease = null)
    {
        Halt();
        corner = Vector2.Clamp(corner, Vector2.Zero, Reach);
        if (seconds <= 0 || !Shown)
        {
            MoveTo(corner);
            return Task.CompletedTask;
        }
        _glide = new(At, corner, Game.Time, seconds, ease ?? Ease.Smooth, new());
        _motion = Motion.Gliding;
        return _glide.Arrived.Task.WaitAsync(token);
    }

    /// To whole pixels: along a smooth edge, what the topmost children cover would show through.
    protected override void Clip(SKCanvas canvas) => canvas.ClipRect(Area);

    protected override Vector2 MeasureContent(float maxWidth) => _content.Measure(Horizontal ? float.PositiveInfinity : maxWidth);

    protected override void ArrangeChildren()
    {
        var wanted = _content.Measure(Horizontal ? float.PositiveInfinity : Area.Width);
        _content.Arrange(Vector2.Zero, new(Horizontal ? Math.Max(wanted.X, Area.Width) : Area.Width, Vertical ? Math.Max(wanted.Y, Area.Height) : Area.Height));
        foreach (var node in ChildSpan)
            if (node != _content && node is Node2D { Active: true } child)
                child.PlaceIn(new(Area.Width, Area.Height));
        // In a view of the same size it is the content that has changed, and she stays where she is.
        if (View == _now.View && Reach != _now.Reach)
            Chosen = _now;
        Place(_motion == Motion.Still ? Vector2.Clamp(new(Chosen.At.X, TopNow()), Vector2.Zero, Reach) : At);
        // A list that is under way stops at its new end.
        _target = Vector2.Clamp(_target, Vector2.Zero, Reach);
    }

    /// Where the view begins so that she sees what she chose. A view of another size keeps its middle, or the end at which it stood.
    private protected virtual float TopNow()
    {
        var (at, view, reach) = (Chosen.At.Y, Chosen.View, Chosen.Reach.Y);
        if (Upward)
            return at + Reach.Y - reach;
        if (view == default || view == View || at <= 0)
            return at;
        if (at >= reach)
            return Reach.Y;
        // In another width the content is longer or shorter, too.
        var growth = view.X == View.X ? 1 : (Reach.Y + View.Y) / (reach + view.Y);
        return (at + view.Y / 2) * growth - View.Y / 2;
    }

    protected override void Update()
    {
        if (_motion is Motion.Flung or Motion.Wheeled && Pointer.WentDown && Contains(Canvas.FromScreen(Pointer.Position)))
            Halt();
        switch (_motion)
        {
            case Motion.Flung:
                Fly(Game.RealDelta);
                break;
            case Motion.Wheeled:
                MoveTo(Vector2.Lerp(At, _target, 1 - MathF.Exp(-WheelSpeed * Game.RealDelta)));
                if (Vector2.Distance(At, _target) < 0.5f)
                    MoveThere(_target);
                break;
            case Motion.Gliding:
                var way = (float)(Game.Time - _glide!.Since) / _glide.Seconds;
                if (way < 1)
                    MoveTo(Vector2.Lerp(_glide.From, _glide.To, _glide.Ease.At(way)));
                else
                    MoveThere(_glide.To);
                break;
        }
    }

    protected override void Disappeared()
    {
        var end = _glide?.To ?? Vector2.Clamp(At, Vector2.Zero, Reach);
        Halt();
        if (end != At)
            MoveTo(end);
    }

    protected internal override void DragBegin(PointerEvent e)
    {
        var across = Math.Abs(e.Travel.X) > Math.Abs(e.Travel.Y);
        if (!Enabled || !(across ? Horizontal && Reach.X > 0 : Vertical && Reach.Y > 0))
            return;
        e.Take();
        Halt();
        _motion = Motion.Dragged;
        _dragFrom = At - Pull(e);
        Guard.CallAll(DragStarted);
    }

    protected internal override void Drag(PointerEvent e)
    {
        var before = At;
        var wanted = _dragFrom + Pull(e);
        var inside = Vector2.Clamp(wanted, Vector2.Zero, Reach);
        // Past the ends the content follows more slowly.
        MoveTo(inside + (wanted - inside) * 0.4f);
        if (Game.RealDelta > 0)
            Velocity = Vector2.Lerp(Velocity, (At - before) / Game.RealDelta, Math.Min(1, Game.RealDelta * 20));
    }

    protected internal override void DragEnd(PointerEvent e)
    {
        _motion = Motion.Flung;
        Guard.CallAll(DragEnded);
    }

    protected internal override void Wheel(PointerEvent e) => Turn(e);

    /// The mouse wheel, which a page may also hand on from beside its list.
    public void Turn(PointerEvent e)
    {
        var step = Vertical ? new Vector2(0, -e.Wheel * WheelStep) : new Vector2(-e.Wheel * WheelStep, 0);
        var target = Vector2.Clamp((_motion == Motion.Wheeled ? _target : At) + step, Vector2.Zero, Reach);
        if (!Enabled || target == At && _motion != Motion.Wheeled)
            return;
        e.Take();
        Halt();
        _motion = Motion.Wheeled;
        _target = target;
    }

    Vector2 Pull(PointerEvent e) => new Vector2(Horizontal ? -e.Travel.X : 0, Vertical ? e.Travel.Y : 0) / WorldScale.Y;

    void Fly(float seconds)
    {
        var inside = Vector2.Clamp(At, Vector2.Zero, Reach);
        var outside = inside - At;
        Velocity *= MathF.Exp(-(outside == Vector2.Zero ? FlingFriction : SpringBack) * seconds);
        MoveTo(At + Velocity * seconds + outside * (1 - MathF.Exp(-SpringBack * seconds)));
        if (Velocity.Length() < SlowestFling && outside.Length() < 0.5f)
            MoveThere(inside);
    }

    void MoveThere(Vector2 end)
    {
        MoveTo(Vector2.Clamp(end, Vector2.Zero, Reach));
        Halt();
    }

    void MoveTo(Vector2 at)
    {
        Chosen = new(at, View, Reach);
        Place(at);
    }

    void Place(Vector2 at)
    {
        var moved = at != At;
        _now = new(at, View, Reach);
        if (!moved)
            return;
        _content.ScrolledBy = -at;
        Guard.CallAll(Scrolled);
    }

    /// Where the view begins, its size, and how far the content could move then.
    private protected readonly record struct Sight(Vector2 At, Vector2 View, Vector2 Reach);

    sealed record Glide(Vector2 From, Vector2 To, double Since, float Seconds, Ease Ease, TaskCompletionSource Arrived);
}
