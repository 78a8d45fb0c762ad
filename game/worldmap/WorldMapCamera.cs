namespace Wendlow;

/// Looks at the map of the world from the south. The player moves and zooms it; a screen can have it fly to a city or follow the aeroplane.
public sealed class WorldMapCamera : Node3D
{
    /// The distance from which a city is looked at, and that at which the zoom begins when the map opens.
    public const float CityZoom = 18.5f, StartZoom = 5;

    static readonly Vector2 ZoomRange = new(11, 34);

    /// From farther away the view is steeper.
    static readonly Vector2 Tilts = new(51, 64);

    const float FieldOfView = 35, WheelStep = 2.5f, WheelTime = 0.15f, FollowQuickness = 3;

    /// How far the map may slide under a finger that still taps, in units of the map.
    const float TapSlip = 0.15f;

    /// So much of the sheet's edge stays out of the middle of the picture.
    const float Margin = 3;

    /// So far up the point is seen that the camera looks at, when the lower part of the picture is left for cards and when not.
    const float OverCards = 0.22f, Alone = 0.04f;

    readonly Camera _camera = new() { FieldOfView = FieldOfView, Lift = Alone, Lean = 24 };
    float _distance;
    int _moves;
    bool _dragging;
    Vector2 _finger;
    Node3D? _followed;
    float _wheelGoal;
    Tween? _panning, _zooming;

    public WorldMapCamera()
    {
        Add(_camera);
        Distance = CityZoom;
    }

    /// A smaller one is closer to the map.
    public float Distance
    {
        get => _distance;
        private set
        {
            _distance = value;
            var far = Math.Clamp((value - ZoomRange.X) / (ZoomRange.Y - ZoomRange.X), 0, 1);
            Angles = new(Calc.Mix(Tilts.X, Tilts.Y, far), 0, 0);
            _camera.Position = new(0, 0, -value);
            _camera.Distance = value;
            _camera.Reach = value * 0.49f;
        }
    }

    public Task SetCameraPosition(Vector3 position, float duration)
    {
        _panning?.Stop();
        var from = Position;
        var to = Within(position);
        return Move(_panning = new(this, 0, 1, duration, weight => Position = Vector3.Lerp(from, to, weight), Ease.InOutCubic));
    }

    public Task SetZoomLevel(float zoom, float duration, Ease ease = default)
    {
        _zooming?.Stop();
        return Move(_zooming = new(this, _distance, Math.Clamp(zoom, ZoomRange.X, ZoomRange.Y), duration, distance => Distance = distance, ease));
    }

    /// Begins close to the map.
    public Task ZoomOutFromLocation(float endZoom, float duration)
    {
        Distance = StartZoom;
        return SetZoomLevel(endZoom, duration, Ease.InOutSine);
    }

    public void MakeRoomForCards(bool room) =>
        _ = new Tween(this, _camera.Lift, room ? OverCards : Alone, 0.6f, lift => _camera.Lift = lift, Ease.InOutSine);

    /// Stays with something that moves, until it is told to follow nothing.
    public void Follow(Node3D? target) => _followed = target;

    /// The next pin that is tapped.
    public async Task<WorldMapLocation> OnWorldMapClicked(CancellationToken token)
    {
        while (true)
        {
            await Game.Until(() => InputHandler.GetInputDown() && !InputHandler.IsPointerOverUi(), token);
            var place = Position;
            var pin = _camera.Pick(InputHandler.GetPosition()) as WorldMapLocation;
            await Game.Until(() => !Pointer.Held, token);
            if (pin != null && Vector3.Distance(place, Position) < TapSlip)
                return pin;
        }
    }

    protected override void LateUpdate()
    {
        if (_followed is { Alive: true } target)
            Position = Vector3.Lerp(Position, Within(target.WorldPosition), 1 - MathF.Exp(-FollowQuickness * Game.Delta));
        else if (_moves == 0)
            ReadInput();
    }

    void ReadInput()
    {
        var overUi = InputHandler.IsPointerOverUi();
        if (InputHandler.GetInputDown() && !overUi)
        {
            _dragging = true;
            _finger = InputHandler.GetPosition();
        }
        else if (_dragging && InputHandler.GetInputHold())
            Drag(InputHandler.GetPosition());
        else
            _dragging = false;
        if (Pointer.Wheel != 0 && !overUi)
            Wheel(Pointer.Wheel * WheelStep);
    }

    /// The map stays under the finger.
    void Drag(Vector2 finger)
    {
        var way = (finger - _finger) * (2 * _distance * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2) / Window.Size.Y);
        _finger = finger;
        Position = Within(Position - new Vector3(way.X, 0, way.Y / MathF.Sin(float.DegreesToRadians(Angles.X))));
    }

    /// Several notches in a row add up.
    void Wheel(float change)
    {
        _wheelGoal = Math.Clamp((_zooming is { Running: true } ? _wheelGoal : _distance) + change, ZoomRange.X, ZoomRange.Y);
        _zooming?.Stop();
        _zooming = new(this, _distance, _wheelGoal, WheelTime, distance => Distance = distance);
    }

    /// The player's hand has to wait until all moves have ended.
    async Task Move(Tween tween)
    {
        _moves++;
        try
        {
            await tween.Ended;
        }
        finally
        {
            _moves--;
        }
    }

    static Vector3 Within(Vector3 point) =>
        new(Math.Clamp(point.X, -MapPlan.East + Margin, MapPlan.East - Margin), 0, Math.Clamp(point.Z, MapPlan.South + Margin, MapPlan.North - 2 * Margin));
}
