namespace Wendlow;

/// Looks at the board. The player pans and zooms it; it can follow something, and scripts can borrow it.
/// One zoom value, 2 when near and 6 when far, decides distance, tilt and turn together.
public sealed partial class BoardCamera : Node3D
{
    public static readonly Vector2 OrthoSizeMinMax = new(2, 6);
    public const float DefaultOrthoSize = 5, FocusOrthoSize = 4.4f;

    const float SlowDownSpeed = 3, EdgeSlowDownSpeed = 8, Overshoot = 1;
    const float LeastMove = 0.0002f;
    const float TargetDamping = 10, FocusFollowHardness = 60, ReleaseFocusThreshold = 0.1f;
    const float SpringStep = 1 / 60f;
    const float FocusZoomTime = 0.75f, ReleaseZoomTime = 0.5f, WheelStep = 0.5f, WheelTime = 0.15f;
    const float DefaultZoomedInAngle = 6, ZoomedInTilt = 25, Darkest = 0.6f;

    /// Units of the scene for one unit of zoom.
    const float Reach = 3.44f;

    static readonly Vector2 ZoomedOutRotation = new(44, 0);

    /// Half the part of the table that may come into view.
    static readonly Vector2 CameraBounds = new(3.8f, 6.5f);

    static readonly PerRun<BoardCamera?[]> Instances = new(() => new BoardCamera?[1]);

    readonly Node3D _container = new() { Name = "CameraContainer" };
    readonly Node3D _arm = new() { Name = "Arm" };
    readonly Node3D _mount = new() { Name = "CameraMovement" };
    readonly Camera _cam = new() { FieldOfView = 35, Lift = 0.03f };

    float _orthoSize = DefaultOrthoSize;
    float _zoomedInAngle = DefaultZoomedInAngle;
    float _wheelGoal;
    Tween? _wheeling;
    Node3D? _focusTarget;
    bool _releaseAfterReachingTarget;
    float _yOffset;
    Vector3 _velocity;
    Vector2 _dragOrigin;
    bool _down;

    public BoardCamera()
    {
        _mount.Add(_cam);
        _container.Add(_arm).Add(_mount);
        Add(_container);
        OrthoSize = DefaultOrthoSize;
        Turn();
    }

    public static BoardCamera? Instance { get => Instances.Value[0]; private set => Instances.Value[0] = value; }

    public Camera MainCamera => _cam;

    /// A drag may start.
    public bool Enabled { get; set; }

    /// No input and no movement.
    public bool Locked { get; set; }

    /// Keeps the zoom value within its limits.
    public bool ClampZoom { get; set; } = true;

    public float OrthoSize
    {
        get => _orthoSize;
        set
        {
            _orthoSize = ClampZoom ? Math.Clamp(value, OrthoSizeMinMax.X, OrthoSizeMinMax.Y) : value;
            _mount.Position = new(0, 0, -Distance);
            _cam.Distance = Distance;
        }
    }

    float Distance => _orthoSize * Reach;

    /// 0 when nearest, 1 when farthest.
    float Far => Math.Clamp((_orthoSize - OrthoSizeMinMax.X) / (OrthoSizeMinMax.Y - OrthoSizeMinMax.X), 0, 1);

    public void SetZoomedInAngle(float angle, float duration) =>
        _ = new Tween(this, _zoomedInAngle, angle, duration, value => _zoomedInAngle = value, Ease.InOutCubic);

    public void ResetZoomedInAngle(float duration) => SetZoomedInAngle(DefaultZoomedInAngle, duration);

    /// Glides to the target and stays with it while it moves.
    public void FocusOn(Node3D target, bool releaseAfterReached, bool focusZoom, float yOffset)
    {
        _focusTarget = target;
        _releaseAfterReachingTarget = releaseAfterReached;
        _down = false;
        LeaveWay(turnBack: true);
        SetYOffset(yOffset, 0.5f);
        if (focusZoom)
            SmoothZoomTo(FocusOrthoSize, FocusZoomTime).Forget();
    }

    public void ReleaseFocus(bool resetZoom)
    {
        _focusTarget = null;
        SetYOffset(0, 0.5f);
        if (resetZoom)
            SmoothZoomTo(DefaultOrthoSize, ReleaseZoomTime).Forget();
    }

    public Task SmoothZoomTo(float value, float time) => new Tween(this, _orthoSize, value, time, zoom => OrthoSize = zoom).Ended;

    public void SetYOffset(float target, float duration) =>
        _ = new Tween(this, _yOffset, target, duration, value => _yOffset = value, Ease.InOutSine);

    public void Reset()
    {
        OrthoSize = DefaultOrthoSize;
        Position = Vector3.Zero;
        _focusTarget = null;
        _velocity = Vector3.Zero;
        _down = false;
        LeaveWay(turnBack: true);
    }

    /// Darkens the board behind a popup.
    public void SetPopupVolumeProfileWeight(float targetWeight, float duration, float delay, bool showDarkening)
    {
        if (showDarkening && Scene.Tagged<Light>("MainLight") is { } light)
            _ = new Tween(this, light.Dim, targetWeight * Darkest, duration, dim => light.Dim = dim, Ease.Linear, delay);
    }

    /// Out of sight the board costs nothing.
    public void SetRenderingEnabled(bool inView) => _cam.On = inView;

    /// Where something on the board is seen, in units of the interface. Rewards fly from there.
    public Vector3 PlaceOf(Node3D thing) => _cam.ToCanvas(thing.WorldPosition) is { } place ? new(place / Canvas.PerWorldUnit, 0) : default;

    public (Vector2 Min, Vector2 Max) GetBounds()
    {
        var high = Distance * MathF.Tan(float.DegreesToRadians(_cam.FieldOfView) / 2);
        var across = high * Window.Size.X / Window.Size.Y;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Heading));
        var seen = new Vector2(Math.Abs(cos) * across + Math.Abs(sin) * high, Math.Abs(sin) * across + Math.Abs(cos) * high);
        // Who sees all of it has nothing to pan to.
        var room = Vector2.Max(CameraBounds - seen, Vector2.Zero);
        return (-room, room);
    }

    public Vector3 ClampPosition(Vector3 point)
    {
        var (min, max) = GetBounds();
        return new(Math.Clamp(point.X, min.X, max.X), 0, Math.Clamp(point.Z, min.Y, max.Y));
    }

    protected override void Awake() => Instance = this;

    protected override void Destroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    protected override void LateUpdate()
    {
        if (_lockedForAnimation)
            return;
        TurnWithWay();
        Turn();
        if (Locked)
            return;
        ReadInput();
        var next = (_wayPoint == null ? SoftClamp(Position + Velocity() * Game.Delta) : AlongWay()) with { Y = _yOffset };
        // What nobody can see would have the whole board drawn anew, for many seconds.
        if (Vector3.Distance(next, Position) > LeastMove)
            Position = next;
    }

    /// Tilt and turn for this zoom. From nearby the board's middle is looked at from its sides.
    void Turn()
    {
        var side = -Position.X * _zoomedInAngle * (1 - _along);
        _container.Angles = new(0, Heading + Calc.Mix(side, ZoomedOutRotation.Y, Far), 0);
        _arm.Angles = new(Calc.Mix(Calc.Mix(ZoomedInTilt, ZoomedOutRotation.X, Far), WayTilt, _along), 0, 0);
        _cam.Lean = Calc.Mix(1, 17, Far);
        _cam.Reach = Calc.Mix(4.5f, 6.8f, Far);
    }

    void ReadInput()
    {
        var overUi = InputHandler.IsPointerOverUi();
        if (InputHandler.GetInputDown() && !overUi && _focusTarget == null && Enabled)
        {
            _dragOrigin = GetMousePos();
            _down = true;
        }
        if (InputHandler.GetInputUp())
            _down = false;
        if (_down && Vector2.Distance(GetMousePos(), _dragOrigin) > TapSlip / 4)
            LeaveWay(turnBack: false);
        if (Pointer.Wheel != 0 && !overUi)
            Wheel(Pointer.Wheel * WheelStep);
    }

    /// Several notches in a row add up.
    void Wheel(float change)
    {
        _wheelGoal = Math.Clamp((_wheeling is { Running: true } ? _wheelGoal : _orthoSize) + change, OrthoSizeMinMax.X, OrthoSizeMinMax.Y);
        _wheeling?.Stop();
        _wheeling = new(this, _orthoSize, _wheelGoal, WheelTime, zoom => OrthoSize = zoom);
    }

    Vector3 Velocity()
    {
        if (_focusTarget is { Alive: true } target)
            // Not beyond the edge, which would push back, again and again.
            Follow(ClampPosition(target.WorldPosition) - Position);
        else if (_down && Game.Delta > 0)
        {
            var point = GetMousePos();
            var drag = point - _dragOrigin;
            _dragOrigin = point;
            _velocity = Vector3.Transform(new Vector3(-drag.X, 0, -2 * drag.Y) / Game.Delta, _container.Rotation);
        }
        else
            _velocity *= 1 - Math.Clamp(SlowDownSpeed * Game.Delta, 0, 1);
        return _velocity;
    }

    void Follow(Vector3 way)
    {
        if (_releaseAfterReachingTarget && (way with { Y = 0 }).Length() < ReleaseFocusThreshold)
            ReleaseFocus(false);
        // A spring in long steps would swing or stand still.
        for (var left = Game.Delta; left > 0; left -= SpringStep)
        {
            var step = Math.Min(left, SpringStep);
            _velocity += way * FocusFollowHardness * step;
            _velocity *= 1 - TargetDamping * step;
        }
    }

    /// The finger's place on a plane as far away as the board, in units of the scene.
    Vector2 GetMousePos() => InputHandler.GetPosition() * (2 * Distance * MathF.Tan(float.DegreesToRadians(_cam.FieldOfView) / 2) / Window.Size.Y);

    /// Gives way a little at the edge, and comes back.
    Vector3 SoftClamp(Vector3 point)
    {
        var (min, max) = GetBounds();
        return new(Soft(point.X, min.X, max.X), point.Y, Soft(point.Z, min.Y, max.Y));

        static float Soft(float value, float min, float max)
        {
            value += (Math.Clamp(value, min, max) - value) * Math.Clamp(EdgeSlowDownSpeed * Game.Delta, 0, 1);
            return Math.Clamp(value, min - Overshoot, max + Overshoot);
        }
    }
}
