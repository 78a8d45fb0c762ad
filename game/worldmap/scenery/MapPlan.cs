namespace Wendlow;

/// Where things lie on the map of the world. One unit is six degrees; x runs east, z north.
public static class MapPlan
{
    /// Heights of the layers of card: the land, and the countries on it.
    public const float Land = 0.22f, Top = 0.26f;

    /// How far the sheet of the sea reaches.
    public const float East = 30, North = 24, South = -16;

    /// The projection in which the outlines were drawn.
    public static Vector3 At(float longitude, float latitude) =>
        new(longitude / 6, Top, float.RadiansToDegrees(1.25f * MathF.Log(MathF.Tan(MathF.PI / 4 + 0.4f * float.DegreesToRadians(latitude)))) / 6);

    /// The place of a pin, which the service counts in steps of sixty degrees.
    public static Vector3 Pin(Vector3 position) => At(position.X * 60, position.Z * 60);
}
