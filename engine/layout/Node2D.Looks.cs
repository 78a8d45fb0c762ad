namespace Engine;

/// How the node is drawn: moved, turned, faded, cut off, and replayed while nothing changes.
public partial class Node2D
{
    /// Shadows and pictures that stick out of their nodes are allowed for.
    const float Overhang = 200;

    static readonly SKPaint Light = new() { ColorFilter = SKColorFilter.CreateLighting(SKColors.White, new(0xFF161616)) };

    [ThreadStatic] static SKPaint? _veil;

    Vector2 _shift, _scale = Vector2.One;
    float _angle, _alpha = 1;
    bool _mask, _lit;
    int _layer;
    SKPicture? _recording;
    SKRect? _reach;
    bool _changed = true;

    /// Moves the node for the eye and the pointer; layout does not see it. `Scale` and `Angle` (degrees, to the left) neither.
    public Vector2 Shift { get => _shift; set => Look(ref _shift, value); }
    public Vector2 Scale { get => _scale; set => Look(ref _scale, value); }
    public float Angle { get => _angle; set => Look(ref _angle, value); }

    /// How opaque the node is with all below it.
    public float Alpha { get => _alpha; set => Look(ref _alpha, value); }

    public bool Mask { get => _mask; set => Look(ref _mask, value); }

    /// Lifts the node over everything of a lower layer, for drawing and for taps.
    public int Layer
    {
        get => _layer;
        set
        {
            if (_layer == value)
                return;
            Look(ref _layer, value);
            if (Shown)
                GameLoop.Current.Interface.Raise(this, value != 0);
        }
    }

    /// A little brighter, with all below it.
    private protected bool Lit { set => Look(ref _lit, value); }

    internal bool NeedsDrawing => _changed;
    internal bool NeedsLayout => _unsettled;

    /// The picture of this node is no longer right. Its own properties say so themselves; a view with a `Draw` of its own calls this when a field changes.
    public void Redraw()
    {
        for (var node = this; node is { _changed: false }; node = node.Parent as Node2D)
        {
            node._changed = true;
            node._recording?.Dispose();
            node._recording = null;
            node._reach = null;
        }
    }

    /// Draws the node with all below it, as it stands, with its upper left corner at 0, 0.
    public void DrawTo(SKCanvas canvas) => DrawInside(canvas);

    protected virtual void Draw(SKCanvas canvas) { }

    /// The shape to which `Mask` cuts.
    protected virtual void Clip(SKCanvas canvas) => canvas.ClipRect(Area, SKClipOperation.Intersect, true);

    /// For what lies over the children: a frame, a shine.
    protected virtual void DrawOver(SKCanvas canvas) { }

    /// True where `Draw` heeds `Alpha` by itself: what is drawn in one stroke can fade without a layer of its own.
    protected virtual bool FadesItself => false;

    /// Long lists are not kept as a whole: of them only what can be seen is drawn. A page is none, however wide the window is.
    bool IsLong => _area.Y > 2 * Canvas.LeastHeight || _area.X > 4 * Canvas.Width && _area.X > Canvas.WindowWidth + 1;

    internal void DrawIn(SKCanvas canvas)
    {
        if (!Active || _alpha <= 0 || _scale.X == 0 || _scale.Y == 0)
            return;
        var count = canvas.Save();
        Enter(canvas);
        if (_alpha < 1 && !FadesItself)
            Veil(canvas, _alpha, _area.X < Canvas.Width / 2 && _area.Y < Canvas.LeastHeight / 2 ? Reach() : null);
        if (_lit)
            canvas.SaveLayer(Reach(), Light);
        if (_mask)
            Clip(canvas);
        if (_recording == null && !_changed && Children.Count > 0 && !IsLong)
            _recording = Record();
        if (_recording != null)
            canvas.DrawPicture(_recording);
        else
            DrawInside(canvas);
        canvas.RestoreToCount(count);
    }

    /// A node on a layer of its own is drawn after the others, but where its parents put it.
    internal void DrawRaised(SKCanvas canvas)
    {
        var alpha = 1f;
        for (var above = Parent as Node2D; above != null; above = above.Parent as Node2D)
            alpha *= above._alpha;
        if (alpha <= 0)
            return;
        var count = canvas.Save();
        if (alpha < 1)
            Veil(canvas, alpha);
        (Parent as Node2D)?.EnterFromTop(canvas);
        DrawIn(canvas);
        canvas.RestoreToCount(count);
    }

    /// What is drawn from here on fades as a whole. The layer for that costs as much as it is large, so small things get one of their own size.
    static void Veil(SKCanvas canvas, float alpha, SKRect? area = null)
    {
        _veil ??= new();
        _veil.Color = SKColors.White.WithAlpha((byte)Math.Clamp(alpha * 255 + 0.5f, 0, 255));
        if (area is { } limit)
            canvas.SaveLayer(limit, _veil);
        else
            canvas.SaveLayer(_veil);
    }

    /// What a layer for this node has to hold: all that hangs out of it as well, such as a bubble beside it.
    SKRect Reach()
    {
        if (_reach is { } known)
            return known;
        var reach = SKRect.Inflate(Area, Overhang, Overhang);
        if (_mask)
            return reach;
        foreach (var node in ChildSpan)
            if (node is Node2D { Active: true, _layer: 0 } child)
            {
                var its = child.Reach();
                its.Offset(child._place.X + child.Moved2D.X, child._place.Y + child.Moved2D.Y);
                reach.Union(its);
            }
        if (!_changed)
            _reach = reach;
        return reach;
    }

    void EnterFromTop(SKCanvas canvas)
    {
        (Parent as Node2D)?.EnterFromTop(canvas);
        Enter(canvas);
    }

    void Enter(SKCanvas canvas)
    {
        var place = _place + Moved2D;
        if (_scale == Vector2.One && _angle == 0)
        {
            canvas.Translate(place.X, place.Y);
            return;
        }
        var center = TurningPoint;
        canvas.Translate(place.X + center.X, place.Y + center.Y);
        canvas.RotateDegrees(-_angle);
        canvas.Scale(_scale.X, _scale.Y);
        canvas.Translate(-center.X, -center.Y);
    }

    void DrawInside(SKCanvas canvas)
    {
        _changed = false;
        Draw(canvas);
        var seen = IsLong ? canvas.LocalClipBounds : default;
        foreach (var node in ChildSpan)
            if (node is Node2D { _layer: 0 } child && (seen.IsEmpty || child.IsNear(seen)))
                child.DrawIn(canvas);
        DrawOver(canvas);
    }

    bool IsNear(SKRect seen)
    {
        var place = _place + Moved2D;
        return place.X < seen.Right + Overhang && place.X + _area.X > seen.Left - Overhang
            && place.Y < seen.Bottom + Overhang && place.Y + _area.Y > seen.Top - Overhang;
    }

    SKPicture Record()
    {
        using var recorder = new SKPictureRecorder();
        // Much more room than `Overhang`: children may be far outside, such as those that slide in.
        DrawInside(recorder.BeginRecording(new SKRect(-2000, -2000, _area.X + 2000, _area.Y + 2000)));
        return recorder.EndRecording();
    }

    /// The node lies elsewhere or looks different as a whole: its own picture is still right, that of its parents is not.
    void Moved()
    {
        if (Parent is Node2D parent)
            parent.Redraw();
        else if (Shown)
            GameLoop.Current.Interface.RootsChanged();
    }

    void Look<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Moved();
    }
}
