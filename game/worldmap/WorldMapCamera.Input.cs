namespace Wendlow;

/// The player's hand on the map: dragging, zooming and tapping.
partial class WorldMapCamera
{
    const float WheelStep = 2.5f, PinchPerInch = 8, ZoomTime = 0.15f;

    /// How far the map may slide under a finger that still taps, in units of the map.
    const float ClickSensitivity = 0.15f;

    /// The point at which the camera looks never comes nearer than this to the edge of the sheet.
    const float Margin = 3;

    bool _dragging;
    Vector2 _finger;
    float _zoomGoal;

    /// Set off by a tap that has hit something.
    public ITriggerEffect? InputTriggerEffect { get; set; } = new PlayAudioTriggerEffect("Click");

    /// Waits for the next tap, and tells what it has hit. A wait that is ended has hit nothing.
    public async Task<(bool Found, T? Component)> OnWorldMapClicked<T>(CancellationToken token) where T : class
    {
        while (!token.IsCancellationRequested)
        {
            await Game.Until(() => InputHandler.GetInputDown() && !InputHandler.IsPointerOverUi(), token).Quiet();
            if (token.IsCancellationRequested)
                break;
            var place = Position;
            var hit = Camera.Pick(InputHandler.GetPosition()) as T;
            await Game.Until(() => !Pointer.Held, token).Quiet();
            if (token.IsCancellationRequested || Vector3.Distance(place, Position) >= ClickSensitivity || InputHandler.IsPointerOverUi())
                continue;
            if (hit != null)
                InputTriggerEffect?.Trigger();
            return (hit != null, hit);
        }
        return (false, null);
    }

    /// A press that began on the interface moves nothing, wherever it goes.
    void ReadInput()
    {
        var overUi = InputHandler.IsPointerOverUi();
        if (Pointer.Touches is [var one, var other])
            Pinch(one, other);
        else if (InputHandler.GetInputDown())
        {
            _dragging = !overUi;
            _finger = InputHandler.GetPosition();
        }
        else if (_dragging && InputHandler.GetInputHold())
            Drag(InputHandler.GetPosition());
        else
            _dragging = false;
        if (Pointer.Wheel != 0 && !overUi && (_dragging || !Pointer.Held))
            ZoomBy(-Pointer.Wheel * WheelStep);
    }

    /// The map stays under the finger.
    void Drag(Vector2 finger)
    {
        var way = (finger - _finger) * (2 * Distance * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2) / Window.Size.Y);
        _finger = finger;
        MoveCameraWithinBounds(new(way.X, 0, way.Y / MathF.Sin(float.DegreesToRadians(Angles.X))));
    }

    void Pinch(Touch one, Touch other)
    {
        var spread = Vector2.Distance(one.Position, other.Position) - Vector2.Distance(one.Position - one.Delta, other.Position - other.Delta);
        ZoomBy(-spread / (Pointer.Dpi > 0 ? Pointer.Dpi : 96) * PinchPerInch);
    }

    /// Several notches in a row add up.
    void ZoomBy(float change) => Zoom((_zooming is { Running: true } ? _zoomGoal : Distance) + change, ZoomTime, default);

    void MoveCameraWithinBounds(Vector3 movement)
    {
        // Looking from the south, she sees farther north than south.
        Position = Vector3.Clamp(Position - movement,
            new(-MapPlan.East + Margin, 0, MapPlan.South + Margin), new(MapPlan.East - Margin, MapPlan.Top, MapPlan.North - 2 * Margin));
        Guard.CallAll(OnCameraMoved);
    }
}
