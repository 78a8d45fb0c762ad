namespace Wendlow;

/// The little aeroplane that carries the player over the map. Its place is the point below it.
public sealed class Airplane : Node3D
{
    const float Cruise = 1.15f, Parked = 0.14f;

    /// The parts of the way on which it climbs and sinks.
    const float Climb = 0.28f;

    const float SteepestNose = 14;

    static readonly SKColor White = Hues.Hex(0xFFFDF6), Red = Hues.Hex(0xFF5A4A);

    readonly Model _model = new() { Mesh = Body().Build(), Scale = new(0.95f) };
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

    /// Its nose points along z.
    static MeshBuilder Body()
    {
        var along = Matrix4x4.CreateRotationX(MathF.PI / 2);
        var body = new MeshBuilder();
        body.Add(new MeshBuilder()
            .Turned(14, White, new(0, -0.5f), new(0.035f, -0.48f), new(0.075f, -0.3f), new(0.095f, -0.05f), new(0.1f, 0.22f))
            .Turned(14, Red, new(0.1f, 0.22f), new(0.085f, 0.36f), new(0.05f, 0.46f), new(0, 0.5f)), along);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wing = Shape.Of([new(side * 0.05f, 0.14f), new(side * 0.05f, -0.02f), new(side * 0.56f, -0.2f), new(side * 0.56f, -0.1f)]);
            var tail = Shape.Of([new(0, -0.28f), new(0, -0.36f), new(side * 0.2f, -0.5f), new(side * 0.2f, -0.44f)]);
            body.Add(new MeshBuilder().Slab(wing, -0.02f, 0.015f, 0.012f, White, Red), new Vector3(0, -0.02f, 0))
                .Add(new MeshBuilder().Slab(tail, -0.01f, 0.012f, 0.008f, Red, Red), new Vector3(0, 0.03f, 0))
                .Add(new MeshBuilder().Turned(10, Red, new(0.02f, -0.08f), new(0.04f, -0.06f), new(0.045f, 0.05f), new(0.03f, 0.07f), new(0, 0.07f)),
                    along * Matrix4x4.CreateTranslation(side * 0.26f, -0.06f, 0.03f));
        }
        // Drawn lying on its side, so the fin is turned up.
        var fin = Shape.Of([new(0, -0.3f), new(0.24f, -0.46f), new(0.24f, -0.53f), new(0, -0.48f)]);
        return body.Add(new MeshBuilder().Slab(fin, -0.014f, 0.014f, 0.006f, Red, Red),
            Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.04f, 0));
    }
}
