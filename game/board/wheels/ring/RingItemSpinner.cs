namespace Wendlow;

/// What the wheels have in common: prizes round a ring that turns under a pointer, and comes to rest on the one that was drawn before.
public abstract class RingItemSpinner<TView> : BaseItemSpinner where TView : EconomyItemView
{
    const float Quickness = 5;

    readonly Node2D _wheel;
    float _currentSpeed;
    Tween? _braking;

    protected RingItemSpinner(SpinWheelAreaBackground ring, Func<TView> template)
    {
        Anchor = Anchor.Center;
        Size = new(2 * ring.Radius);
        SpinWheelBackground = ring;
        Views = new(ItemParent, template);
        Children = [new WheelRim(ring), _wheel = new Node2D { Pivot = new(0.5f), Children = [ring, ItemParent] }];
    }

    public SpinWheelAreaBackground SpinWheelBackground { get; }

    /// Holds the views of the items in their order, and nothing else.
    public Node2D ItemParent { get; } = new();

    public WheelFlapper? Flapper { get; init => field = value == null ? null : Add(value); }

    /// Each item is as wide as its sector.
    public bool AutoSizeItems { get; init; } = true;

    /// The ring gets as many sectors as there are items.
    public bool UpdateSegments { get; init; } = true;

    /// Where the items stand, from the ring's inner edge (0) to its outer one (1).
    public float PositionAlpha { get; init; } = 0.6f;

    /// The part of a sector in which the pointer may come to rest.
    public float LandingRatio { get; init; } = 0.7f;

    public bool UseTargetSpeed { get; set; } = true;
    public float TargetSpeed { get; set; }

    /// Item i is at the top when this is i sectors.
    public float Rotation { get => _wheel.Angle; private set => _wheel.Angle = value; }

    protected ItemViewPool<TView> Views { get; }

    float Sector => 360f / SpinWheelBackground.Segments;

    public override void SetSpeed(float speed)
    {
        _currentSpeed = speed;
        SetTargetSpeed(speed);
    }

    public override void SetTargetSpeed(float speed)
    {
        TargetSpeed = speed;
        UseTargetSpeed = true;
    }

    /// Slows down evenly. On the way it is turned a little further or back, so that it comes to rest on the wanted sector.
    public override async Task SpinToPosition(int targetSegment, float duration)
    {
        var from = Rotation;
        var way = _currentSpeed * duration / 2;
        var goal = (targetSegment + Game.Chance.Float(-LandingRatio / 2, LandingRatio / 2)) * Sector;
        var help = Calc.Turn(from + way, goal);
        UseTargetSpeed = false;
        _braking = new Tween(this, 0, 1, duration, part => Rotation = Wrap(from + way * part * (2 - part) + Calc.Smooth(part) * help, 360), Ease.Linear);
        await _braking.Ended;
        _currentSpeed = 0;
        Rotation = goal;
    }

    protected void Fill<T>(IReadOnlyList<T> items, Action<T, TView> show)
    {
        var ring = SpinWheelBackground;
        if (UpdateSegments)
            ring.Segments = items.Count;
        var radius = Calc.Mix(ring.InnerRadius, ring.Radius, PositionAlpha);
        foreach (var (index, view) in Views.GetItemViews(items.Count).Index())
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(index * Sector));
            show(items[index], view);
            view.Anchor = Anchor.Center;
            view.Offset = radius * new Vector2(sin, cos);
            view.Angle = -index * Sector;
            if (AutoSizeItems)
                view.Width = radius * MathF.Tau / ring.Segments;
        }
    }

    protected override void Update()
    {
        if (UseTargetSpeed)
            _currentSpeed = Calc.Mix(_currentSpeed, TargetSpeed, Quickness * Game.Delta);
        if (_braking is not { Running: true })
            Rotation += _currentSpeed * Game.Delta;
        Flapper?.Follow(Wrap(Rotation - Sector / 2, Sector), _currentSpeed);
    }

    static float Wrap(float angle, float round) => Math.Clamp(angle - round * MathF.Floor(angle / round), 0, round);
}
