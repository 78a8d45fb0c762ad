namespace Vistrel;

/// A point anywhere round the origin, drawn once. Most lie halfway between the two distances.
public sealed class GaussianSpreadTarget : IMoveTarget
{
    public GaussianSpreadTarget(float minDistance, float maxDistance)
    {
        var distance = RandomGaussian(minDistance, maxDistance);
        var (sin, cos) = MathF.SinCos(Game.Chance.Float(0, MathF.Tau));
        Position = new(distance * sin, distance * cos, 0);
    }

    public Vector3 Position { get; }

    /// A spread only moves: it has neither a turn nor a size.
    public Quaternion Rotation => default;

    public Vector3 Scale => default;

    public static float RandomGaussian(float min, float max)
    {
        float u, s;
        do
        {
            u = Game.Chance.Float(-1, 1);
            var v = Game.Chance.Float(-1, 1);
            s = u * u + v * v;
        }
        while (s is 0 or >= 1);
        var normal = u * MathF.Sqrt(-2 * MathF.Log(s) / s);
        // All but three of a thousand draws stay between the two by themselves.
        return Math.Clamp((min + max) / 2 + normal * (max - min) / 6, min, max);
    }
}
