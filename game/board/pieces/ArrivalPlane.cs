namespace Wendlow;

/// The plane that sets the player down on a board. It glides in along the way, waits beside her tile and climbs away.
sealed class ArrivalPlane : Node3D
{
    const float Size = 1.7f, Hovering = 0.5f;

    readonly Model _model = new() { Mesh = new(Toys.Plane) };

    public ArrivalPlane()
    {
        Add(_model);
        ShowClip = new Clip("AirplaneShow", 2.4f).Track(0, 2.4f, Fly, -1, 0, Ease.OutCubic);
        HideClip = new Clip("AirplaneHide", 0.9f).Track(0, 0.9f, Fly, 0, 1, Ease.InQuad);
    }

    public Clip ShowClip { get; }
    public Clip HideClip { get; }

    public void StandBeside(Node3D piece)
    {
        // A little towards the middle, where it is seen whole.
        WorldPosition = piece.WorldPosition * new Vector3(0.7f, 1, 0.85f);
        WorldRotation = piece.WorldRotation;
    }

    protected override void Destroyed() => _model.Mesh?.Dispose();

    /// `t` runs from −1, far behind the tile, to 1, far ahead of it. The plane banks towards the middle of the board.
    void Fly(float t)
    {
        _model.Position = new(2.5f * t * t, Hovering + 3.5f * t * t, 7 * t);
        _model.Angles = new(-35 * t, 35 * t, -25 * Math.Abs(t));
        _model.Scale = new(Size * Math.Clamp((1 - Math.Abs(t)) * 6, 0, 1));
    }
}
