namespace Wendlow;

/// Looks along the way of a piece: it stands in front, and the next tiles run into the picture. So the camera swings round the corners with it.
partial class BoardCamera
{
    /// The point looked at, in widths of a tile from the piece: along the way, and towards the middle of the board.
    const float Ahead = 2.9f, Inward = 1.9f;

    /// Just far enough for the whole landmark.
    const float WayOrthoSize = 4.75f;

    const float Aside = 1, WayTilt = 45, Quickness = 4;

    /// From here on the zoom shows the board as a whole, as it lies before the player.
    const float Overview = 4.8f;

    Vector3? _wayPoint;
    float _wayHeading, _heading;

    /// How far the way has taken over from the usual view.
    float _along;

    float Heading => _heading * (1 - Above);

    float Above => Calc.Smooth((_orthoSize - Overview) / (OrthoSizeMinMax.Y - Overview));

    /// Comes again with each hop. The player's finger takes the camera away from it.
    public void LookAlong(Vector3 piece, Vector3 ahead)
    {
        if (_wayPoint == null)
            SmoothZoomTo(WayOrthoSize, FocusZoomTime).Forget();
        _focusTarget = null;
        _velocity = Vector3.Zero;
        _down = false;
        _wayPoint = (piece + (ahead * Ahead + new Vector3(ahead.Z, 0, -ahead.X) * Inward) * BoardGameTileView.TileWidth) with { Y = 0 };
        _wayHeading = float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z)) + Aside;
    }

    void LeaveWay(bool turnBack)
    {
        _wayPoint = null;
        if (turnBack)
            _wayHeading = 0;
    }

    Vector3 AlongWay()
    {
        var goal = Vector3.Lerp(_wayPoint!.Value, Vector3.Zero, Above);
        return new(Glide(Position.X, goal.X), 0, Glide(Position.Z, goal.Z));
    }

    void TurnWithWay()
    {
        _along = Glide(_along, _wayPoint == null ? 0 : 1 - Above);
        _heading = Glide(_heading, _heading + Calc.Turn(_heading, _wayHeading), least: 0.05f);
    }

    /// Quick at first. It does arrive, so that the picture comes to rest.
    static float Glide(float from, float to, float least = 0.001f) =>
        Math.Abs(to - from) < least ? to : Calc.Mix(from, to, 1 - MathF.Exp(-Quickness * Game.Delta));
}
