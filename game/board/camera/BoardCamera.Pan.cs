namespace Wendlow;

/// What moves the point looked at: the player's finger, a thing that is followed, and the edges of the table.
partial class BoardCamera
{
    const float SlowDownSpeed = 3, EdgeSlowDownSpeed = 8, Overshoot = 1, LeastSpeed = 0.03f;
    const float TargetDamping = 10, FocusFollowHardness = 30, ReleaseFocusThreshold = 0.1f, SpringStep = 1 / 60f;
    const float WheelStep = 0.5f, WheelTime = 0.15f, ZoomPerPixel = 0.005f;

    /// The point looked at may go to either side by as much as the view is smaller than this, across and down the window: a tall view and a wide one.
    static readonly Vector2 TallBounds = new(6.25f, 11.3f), WideBounds = new(14, 8);

    /// So far up and down a tall view may go at the usual zoom.
    const float UsualRoom = 1.2f;

    /// So much of the view lies free at the board's near end at least, where the large buttons are.
    static readonly Vector2 AboveButtons = new(0, 0.45f);

    Node3D? _focusTarget, _lastTarget;
    bool _wasWide, _releaseAfterReachingTarget;
    Vector3 _velocity;
    Vector2 _dragOrigin;
    bool _down;
    float _wheelGoal, _lastDist;
    Tween? _wheeling;

    public void FocusOn(Node3D target, bool releaseAfterReached, bool focusZoom, float yOffset)
    {
        _focusTarget = target;
        _lastTarget = target;
        _releaseAfterReachingTarget = releaseAfterReached;
        _down = false;
        SetYOffset(yOffset, 0.5f);
        if (focusZoom)
            ZoomTo(FocusOrthoSize, FocusZoomTime);
    }

    public void ReleaseFocus(bool resetZoom)
    {
        _focusTarget = null;
        SetYOffset(0, 0.5f);
        if (resetZoom)
            ZoomTo(DefaultOrthoSize, ReleaseZoomTime);
    }

    /// How far the point looked at may go. Who sees all of the board has nothing to pan to.
    public (float MinX, float MaxX, float MinZ, float MaxZ) GetBounds()
    {
        // At the usual zoom a wide view shows the board from end to end. Between a bar and the buttons a tall one has no room to move either.
        var usual = View(UsualDistance);
        var whole = IsUnderBar ? usual : IsWide ? Vector2.Min(WideBounds, usual) : Vector2.Max(TallBounds, usual + AboveButtons);
        var free = whole - View(Distance);
        // Beyond the tiles there is nothing to look at.
        var room = Vector2.Clamp(IsWide ? new(free.Y, free.X) : free, Vector2.Zero, BoardPlan.City * BoardGameTileView.TileWidth);
        return (-room.X, room.X, -room.Y, IsWide || IsUnderBar ? room.Y : FarEnd(room.Y));
    }

    /// How far up a tall view may go. From a little below the board's middle it shows every row already; only a closer view has to go farther.
    static float FarEnd(float room) => Math.Clamp(2.6f * (room - UsualRoom) - 0.75f, -room, room);

    public Vector3 ClampPosition(Vector3 point)
    {
        var (minX, maxX, minZ, maxZ) = GetBounds();
        return new(Math.Clamp(point.X, minX, maxX), 0, Math.Clamp(point.Z, minZ, maxZ));
    }

    /// The finger's place on the screen, and how deep the board lies behind it.
    public Vector3 GetMousePos() => new(InputHandler.GetPosition(), Distance);

    /// Spreading two fingers zooms in, and ends a drag.
    internal void Pinch(Touch one, Touch other)
    {
        var distance = Vector2.Distance(one.Position, other.Position);
        if (one.Phase == TouchPhase.Began || other.Phase == TouchPhase.Began)
            _lastDist = distance;
        OrthoSize += (_lastDist - distance) * ZoomPerPixel;
        _lastDist = distance;
        _down = false;
    }

    /// How much is seen from this far away, across and down the window.
    Vector2 View(float distance) => new Vector2(Aspect, 1) * ViewHeight(distance);

    float ViewHeight(float distance) => 2 * distance * MathF.Tan(float.DegreesToRadians(_cam.FieldOfView) / 2);

    void Pan()
    {
        // In a window that was turned, what was looked at may have slipped out of the picture.
        if (IsWide != _wasWide && _focusTarget == null && _lastTarget is { Shown: true } target)
            FocusOn(target, releaseAfterReached: true, focusZoom: false, _yOffset);
        _wasWide = IsWide;
        ReadInput();
        var next = SmoothClamp(Position + Velocity() * Game.Delta) with { Y = _yOffset };
        // A move too small to be seen would still have the whole board drawn anew, for many seconds, and coarsely on a slow machine.
        if (Vector3.Distance(next, Position) > LeastSpeed * Game.Delta)
            Position = next;
        else if (_focusTarget == null)
            // Left over, it would hold against the pull of an edge for a moment, and the camera would start again.
            _velocity = Vector3.Zero;
    }

    void ReadInput()
    {
        var overUi = InputHandler.IsPointerOverUi();
        if (InputHandler.GetInputDown() && !overUi && _focusTarget == null && Enabled)
        {
            _dragOrigin = DragPoint();
            _down = true;
        }
        if (!Pointer.Held)
            _down = false;
        if (Pointer.Wheel != 0 && !overUi)
            Wheel(-Pointer.Wheel * WheelStep);
        if (Pointer.Touches is [var one, var other] && !overUi)
            Pinch(one, other);
    }

    /// Several notches in a row add up.
    void Wheel(float change)
    {
        _wheelGoal = Math.Clamp((_wheeling is { Running: true } ? _wheelGoal : _orthoSize) + change, OrthoSizeMinMax.X, OrthoSizeMinMax.Y);
        _wheeling = ZoomTo(_wheelGoal, WheelTime);
    }

    Vector3 Velocity()
    {
        if (_focusTarget is { Alive: true } target)
            // Not beyond the edge, which would push back, again and again.
            Follow(ClampPosition(target.WorldPosition) - Position with { Y = 0 });
        else if (_down && Game.Delta > 0)
        {
            var point = DragPoint();
            var drag = point - _dragOrigin;
            _dragOrigin = point;
            // The board is seen at a slant, so what is a short way up the screen is a long one on the table.
            _velocity = Vector3.Transform(new Vector3(-drag.X, 0, -2 * drag.Y) / Game.Delta, _container.Rotation);
        }
        else
            _velocity *= 1 - Math.Clamp(SlowDownSpeed * Game.Delta, 0, 1);
        return _velocity;
    }

    void Follow(Vector3 way)
    {
        if (_releaseAfterReachingTarget && way.Length() < ReleaseFocusThreshold)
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
    Vector2 DragPoint()
    {
        var finger = GetMousePos();
        return new Vector2(finger.X, finger.Y) * (2 * finger.Z * MathF.Tan(float.DegreesToRadians(_cam.FieldOfView) / 2) / Window.Size.Y);
    }

    /// Gives way a little at the edge, and comes back.
    Vector3 SmoothClamp(Vector3 point)
    {
        var (minX, maxX, minZ, maxZ) = GetBounds();
        return new(SmoothClamp(point.X, minX, maxX), point.Y, SmoothClamp(point.Z, minZ, maxZ));
    }

    static float SmoothClamp(float value, float min, float max)
    {
        value += (Math.Clamp(value, min, max) - value) * Math.Clamp(EdgeSlowDownSpeed * Game.Delta, 0, 1);
        return Math.Clamp(value, min - Overshoot, max + Overshoot);
    }
}
