/*
 * Builds the shapes of the wheel and the briefcase out of stacked slabs. The models of
 * `SpinWheelItem` and `BriefcaseAnimatedParticleController` are given these methods to make their
 * meshes. Parts that turn are built round their own pivot, the disc round its hub and the lid from
 * its hinge, so that turning the model is enough.
 */
namespace Wendlow;

/// The wheel and the briefcase in their pieces. Lengths are widths of a tile.
static class PropBodies
{
    /// <summary>
    /// The stand reaches up to here and the disc is placed here. The pointer's tip at 0.9 has its
    /// own number: it must stay below the disc's upper edge, 0.6 + 0.42 = 1.02.
    /// </summary>
    public const float WheelHub = 0.6f;

    /// <summary>
    /// The upper back edge of the case: Y is also the case's height, and Z is half its depth, 0.56
    /// / 2.
    /// </summary>
    public static readonly Vector3 Hinge = new(0, 0.15f, 0.28f);

    static readonly SKColor Leather = Hues.Hex(0xB9713F), Steel = Hues.Off;
    static readonly SKColor[] Sectors = [Hues.Title, Hues.Gold, Hues.Go, Hues.Info, Hues.Event, Hues.Mythic, Hues.Gold, Hues.Info];

    public static MeshBuilder WheelStand() => new MeshBuilder()
        .Add(Standing(Shape.Of([new(-0.26f, -0.05f), new(0.26f, -0.05f), new(0.05f, WheelHub), new(-0.05f, WheelHub)]), -0.05f, 0.04f, Leather), Vector3.Zero)
        .Add(Standing(Shape.Of([new(0, 0.9f), new(0.08f, 1.07f), new(-0.08f, 1.07f)]), 0.11f, 0.15f, Hues.Ink), Vector3.Zero);

    public static MeshBuilder WheelDisc()
    {
        var disc = new MeshBuilder().Slab(Shape.Disc(0.42f), -0.02f, 0.03f, 0.015f, CutoutBuilder.Paper, CutoutBuilder.Core, foot: false);
        foreach (var (i, color) in Sectors.Index())
        {
            // Five points along the arc, a quarter of a sector apart. With eight sectors, sector 1
            // runs from 45 to 90 degrees in steps of 11.25; the centre, added below, makes it a
            // wedge.
            var rim = Enumerable.Range(0, 5).Select(k => (i + k / 4f) * MathF.Tau / Sectors.Length)
                .Select(a => 0.37f * new Vector2(MathF.Cos(a), MathF.Sin(a)));
            disc.Slab(Shape.Of(rim.Append(Vector2.Zero)), 0.03f, 0.036f, 0, color, color, foot: false);
        }
        return disc.Slab(Shape.Disc(0.07f), 0.036f, 0.07f, 0.015f, CutoutBuilder.Paper, CutoutBuilder.Core, foot: false).Upright();
    }

    public static MeshBuilder FilmBadge() => new MeshBuilder()
        .Slab(Shape.Disc(0.15f), 0, 0.03f, 0.01f, Hues.Info, Hues.Info.Deep(), foot: false)
        .Slab(Shape.Of([new(-0.05f, -0.08f), new(0.09f, 0), new(-0.05f, 0.08f)]), 0.03f, 0.04f, 0, SKColors.White, SKColors.White, foot: false)
        .Upright();

    /// <summary>
    /// The handle's ring is centred on the front edge, so its back half is hidden in the case.
    /// </summary>
    public static MeshBuilder Case() => new MeshBuilder()
        .Slab(Shape.Rounded(0.8f, 0.56f, 0.08f), 0, Hinge.Y, 0.01f, Leather.Deep(0.5f), Leather.Deep())
        .Slab(Shape.Rounded(0.3f, 0.24f, 0.07f).Without(Shape.Rounded(0.2f, 0.14f, 0.03f)).Moved(0, -0.28f), 0.06f, 0.12f, 0.015f, Hues.Ink, Hues.Ink,
            foot: false);

    /// From its hinge.
    public static MeshBuilder Lid()
    {
        // Moved by half its depth so that the hinge is at the origin; placed at `Hinge`, the shut
        // lid covers the case.
        var lid = new MeshBuilder().Slab(Shape.Rounded(0.8f, 0.56f, 0.08f).Moved(0, -Hinge.Z), 0, 0.1f, 0.04f, Leather, Leather, foot: false);
        foreach (var x in (ReadOnlySpan<float>)[-0.24f, 0.24f])
            lid.Slab(Shape.Rounded(0.09f, 0.59f, 0.02f).Moved(x, -Hinge.Z), 0, 0.11f, 0.02f, Hues.Gold, Hues.Gold.Deep(), foot: false);
        // A slab has no underside, and an open lid shows it.
        var lining = new MeshBuilder()
            .Slab(Shape.Rounded(0.8f, 0.56f, 0.08f), 0, 0, 0, Leather, Leather, foot: false)
            .Slab(Shape.Rounded(0.7f, 0.46f, 0.05f), 0.005f, 0.005f, 0, Hues.Sand, Hues.Sand, foot: false);
        // Half a turn about Z makes the lining face down and leaves its depth as it was, so the
        // same shift as the lid's brings it underneath.
        return lid.Add(lining, Matrix4x4.CreateRotationZ(MathF.PI) * Matrix4x4.CreateTranslation(0, 0, -Hinge.Z));
    }

    /// <summary>
    /// The body hides the lower part of the ring, which leaves a shackle.
    /// </summary>
    public static MeshBuilder Padlock() => new MeshBuilder()
        .Slab(Shape.Disc(0.1f).Without(Shape.Disc(0.06f)).Moved(0, 0.13f), -0.02f, 0.02f, 0.01f, Steel, Steel.Deep(), foot: false)
        .Slab(Shape.Rounded(0.27f, 0.22f, 0.05f), -0.02f, 0.05f, 0.02f, Hues.Paper, Hues.Board, foot: false)
        .Slab(Shape.Disc(0.035f, 12), 0.05f, 0.054f, 0, Hues.Ink, Hues.Ink, foot: false);

    static MeshBuilder Standing(Shape outline, float back, float front, SKColor color) =>
        new MeshBuilder().Slab(outline, back, front, 0.01f, color, color.Deep(), foot: false).Upright();
}
