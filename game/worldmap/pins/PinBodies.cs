namespace Wendlow;

/// The bodies that all pins share. The flag gets its print from the pin, rim and ring their colour.
sealed class PinBodies : IDisposable
{
    /// The flag is one unit wide; pins are made smaller.
    const float Radius = 0.5f, Print = 0.45f, Thick = 0.05f, RimWidth = 0.075f;

    public Mesh Flag { get; } = Standing(new MeshBuilder()
        .Slab(Center(Print), Thick / 2, Thick / 2 + 0.008f, 0, SKColors.White, SKColors.White,
            print: point => new Vector2(0.5f) + new Vector2(point.X, 2 * Radius - point.Y) / (2.04f * Print))
        .Upright());

    /// With the card on which the flag is printed.
    public Mesh Needle { get; } = Standing(new MeshBuilder()
        .Slab(Center(Radius), -Thick / 2, Thick / 2, 0.012f, CutoutBuilder.Paper, CutoutBuilder.Paper, CutoutBuilder.Core, rings: 1)
        .Upright()
        .Turned(8, Hues.Hex(0xE9E4D8), new(0, 0), new(0.03f, 0.06f), new(0.03f, Radius * 1.02f)));

    public Mesh Rim { get; } = Standing(new MeshBuilder()
        .Slab(Center(Radius + RimWidth), -Thick * 1.6f, -Thick / 2, 0.012f, SKColors.White, SKColors.White, rings: 1)
        .Upright());

    public Mesh Ring { get; } = new MeshBuilder()
        .Slab(Shape.Disc(0.3f).Without(Shape.Disc(0.19f)), 0, 0.03f, 0.01f, SKColors.White, SKColors.White, rings: 1)
        .Build();

    public void Dispose()
    {
        foreach (var mesh in (Mesh[])[Flag, Needle, Rim, Ring])
            mesh.Dispose();
    }

    static Mesh Standing(MeshBuilder body) => new MeshBuilder().Add(body, Matrix4x4.Identity, Follow.Card).Build();

    /// So high that half a unit of the needle is seen.
    static Shape Center(float radius) => Shape.Disc(radius, 36).Moved(0, 2 * Radius);
}
