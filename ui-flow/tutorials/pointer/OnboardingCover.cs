namespace Vistrel;

/// Darkens the whole window but for a hole, through which the player sees and taps one thing. The hole stays on it when it moves.
public sealed class OnboardingCover : Node2D, IOnboardingItem
{
    readonly Sketch _highlight = new((canvas, area) => canvas.Rim(SKRect.Inflate(Opening(area), 6, 6), Radii.Popup + 6, Hues.Gold, 8));
    Func<Rect?>? _target;
    Tween? _moving, _fading;
    bool _visible;

    public OnboardingCover()
    {
        Hole.Add(new Shade());
        Hole.Add(_highlight);
        Add(Hole);
    }

    /// What is put into it moves with it.
    public Node2D Hole { get; } = new() { Anchor = Anchor.Center, Size = Vector2.Zero, Active = false };

    public float TweenDuration { get; init; } = 0.2f;
    public Ease MovementCurve { get; init; } = Ease.Smooth;

    /// True while it is up and takes every click beside its hole.
    public bool Blocks => Hole.Shown && Touchable;

    Rect Place => new(Hole.Offset.X, Hole.Offset.Y, Hole.Width, Hole.Height);

    public void Display(Rect rect) => Display(() => rect);

    public void Display(Node transform, Vector2 size) => Display(Around(transform, size));

    public void Display(Node2D rectTransform) => Display(Around(rectTransform));

    public void Hide()
    {
        _moving?.Stop();
        _target = null;
        TweenToVisibility(0, Shown ? TweenDuration : 0, () =>
        {
            _visible = false;
            Hole.Active = false;
        });
    }

    /// Off: taps go through the dark as well.
    public void BlockInteractions(bool state)
    {
        Interactive = state;
        Touchable = state;
    }

    /// X and Y are the middle of the hole.
    public void SetToRectLocal(Rect rect) => Jump(() => rect);

    public void SetToRect(Node2D targetRectTransform) => Jump(Around(targetRectTransform));

    /// A hole without a size has no frame.
    public void SetSize(Vector2 size)
    {
        _highlight.Active = size.LengthSquared() >= 1e-10f;
        Hole.Size = size;
    }

    public Tween TweenToVisibility(float alpha, float duration, Action? onComplete = null)
    {
        _fading?.Stop();
        return _fading = new Tween(this, Alpha, alpha, duration, value => Alpha = value, MovementCurve).Then(() => onComplete?.Invoke());
    }

    public Tween TweenToRect(Node2D targetRectTransform, float duration) => Glide(Around(targetRectTransform), duration);

    public Tween TweenToRect(Node targetTransform, Vector2 size, float duration) => Glide(Around(targetTransform, size), duration);

    public Tween TweenToRect(Rect rect, float duration) => Glide(() => rect, duration);

    /// A hole that stayed behind when the window was resized would block the only button that works.
    protected override void Arranged()
    {
        if (_moving is not { Running: true } && _target?.Invoke() is { } place && place != Place)
            Settle(place);
    }

    void Display(Func<Rect?> target)
    {
        BlockInteractions(true);
        if (_visible && Shown)
            Glide(target, TweenDuration);
        else
        {
            _visible = true;
            Hole.Active = true;
            Alpha = 0;
            Jump(target);
        }
        TweenToVisibility(1, Shown ? TweenDuration : 0);
    }

    void Jump(Func<Rect?> target)
    {
        _moving?.Stop();
        _target = target;
        LayoutNow();
        Settle(target() ?? default);
    }

    Tween Glide(Func<Rect?> target, float duration)
    {
        _moving?.Stop();
        _target = target;
        var from = Place;
        return _moving = new Tween(this, 0, 1, duration, way =>
        {
            var to = target() ?? from;
            Hole.Offset = Vector2.Lerp(new(from.X, from.Y), new(to.X, to.Y), way);
            Hole.Size = Vector2.Lerp(from.Size, to.Size, way);
        }, MovementCurve).Then(() => Settle(target() ?? from));
    }

    void Settle(Rect place)
    {
        Hole.Offset = new(place.X, place.Y);
        SetSize(place.Size);
        LayoutNow();
    }

    Func<Rect?> Around(Node2D element)
    {
        element.LayoutNow();
        return () => element.Alive ? this.Over(element) : null;
    }

    Func<Rect?> Around(Node thing, Vector2 size) => () =>
    {
        var place = thing.WorldPosition;
        var seen = thing is Node3D ? Camera.Main?.ToCanvas(place) : new Vector2(place.X, place.Y) * Canvas.PerWorldUnit;
        if (!thing.Alive || seen == null)
            return null;
        var middle = this.FromMiddle(seen.Value);
        return new(middle.X, middle.Y, size.X, size.Y);
    };

    /// A little larger than the hole, so that the shadow and badge of what lies in it can be seen.
    static SKRect Opening(SKRect hole) => hole.Width > 0 ? SKRect.Inflate(hole, Gaps.S, Gaps.S) : hole;

    sealed class Shade : Node2D
    {
        const float Everywhere = 8000;

        public Shade() => Solid = true;

        public override bool Contains(Vector2 canvasPoint) => !base.Contains(canvasPoint);

        protected override void PointerDown(PointerEvent e) => e.Take();

        protected override void Draw(SKCanvas canvas)
        {
            using var all = new SKRoundRect(SKRect.Inflate(Area, Everywhere, Everywhere));
            using var opening = new SKRoundRect(Opening(Area), Radii.Popup);
            canvas.DrawRoundRectDifference(all, opening, Brush.Fill(Hues.Night.Fade(0.62f)));
        }
    }
}
