namespace Wendlow;

/// Something on the lawn that the die keeps clear of. Lengths are widths of a tile.
readonly record struct Obstacle(Vector2 At, float Radius, float Height)
{
    public static Obstacle Card(Vector2 at, float height) => new(at, Radius: height * 0.4f, height);

    public static Obstacle Landmark(float height) => new(BoardPlan.Landmark, Radius: 1.15f, height);

    public static Obstacle Piece(Vector2 at) => new(at, Radius: 0.3f, Height: 0.8f);

    public static Obstacle Of(Node3D thing, Vector2 at) => thing switch
    {
        BaseTileView => new(at, Radius: 0.2f, Height: 0),
        ItemOnStand stand => new(at, Radius: 0.35f, stand.Height),
        SpinWheelItem => new(at, Radius: 0.4f, Height: 1),
        _ => new(at, Radius: 0.5f, Height: 0),
    };
}
