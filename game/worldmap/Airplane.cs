namespace Wendlow;

/// The little aeroplane that carries the player over the map. Its place is the point below it.
public sealed class Airplane : Node3D
{
    const float Cruise = 1.15f, Parked = 0.14f;

    /// The parts of the way on which it climbs and sinks.
    const float Climb = 0.28f;

    const float SteepestNose = 14;

    readonly Model _model = new() { Mesh = Toys.Plane().Build(), Scale = new(0.95f) };
    readonly Shade _shade = new() { Radius = 0.35f };

    public Airplane() => Children = [_model, _shade];

    /// Puts it on its way, 0 at the beginning and 1 at the end.
    public void Fly(MapRoute route, float t)
    {
        var height = Height(t);
        var slope = Height(Math.Min(1, t + 0.01f)) - Height(Math.Max(0, t - 0.01f));
        Position = route.Place(t);
        LookAlong(route.Direction(t));
        // In the air it rocks a little.
        var airborne = (height - Parked) / (Cruise - Parked);
        _model.Position = new(0, height + 0.03f * airborne * MathF.Sin((float)Game.Time * 2), 0);
        _model.Angles = new(-Math.Clamp(slope * 200, -SteepestNose, SteepestNose), 0, 3 * airborne * MathF.Sin((float)Game.Time * 1.7f));
    }

    protected override void Destroyed() => _model.Mesh?.Dispose();

    static float Height(float t) => Calc.Mix(Parked, Cruise, Calc.Smooth(Math.Min(t, 1 - t) / Climb));
}
