/*
 * Builds small things from turned profiles and flat slabs, each as a new mesh that the caller may
 * place. The two `Of` methods choose the thing and put it together from the helpers below them.
 * Profiles are pairs of radius and height, and things rest at about height 0, so `BoardGround` can
 * set them down at the height of the table.
 */
namespace Wendlow;

/// What a traveller leaves on the cloth: something to drink, and something out of her pocket.
static class Belongings
{
    static readonly SKColor Paper = CutoutBuilder.Paper, Ink = Hues.Ink, Steel = Hues.Hex(0xC9D2DE), Wood = Hues.Hex(0x9A6238);

    /// <summary>
    /// A kind not named here gets a cup on a saucer. Tea keeps its own colours and ignores `color`.
    /// </summary>
    public static MeshBuilder Of(DrinkKind drink, SKColor color) => drink switch
    {
        DrinkKind.Tea => Saucer()
            .Turned(24, Hues.Hex(0xC2502A), new(0.14f, 0.05f), new(0.24f, 0.16f), new(0.17f, 0.42f), new(0.23f, 0.62f), new(0.22f, 0.63f), new(0, 0.63f))
            .Turned(24, Hues.Gold, new(0.23f, 0.62f), new(0.26f, 0.72f), new(0.24f, 0.72f), new(0.22f, 0.63f)),
        DrinkKind.Mug => Vessel(color, Hues.Hex(0xC79A66), 0.34f, 0.36f, 0.7f).Add(Handle(color), new Vector3(0.42f, 0.36f, 0)),
        DrinkKind.Bowl => Vessel(color, Hues.Hex(0x8DBB4E), 0.24f, 0.5f, 0.4f),
        DrinkKind.Coconut => new MeshBuilder()
            .Turned(20, Wood, new(0.15f, 0), new(0.38f, 0.15f), new(0.45f, 0.38f), new(0.36f, 0.62f))
            .Turned(20, Paper, new(0.36f, 0.62f), new(0.28f, 0.63f), new(0.26f, 0.55f), new(0, 0.55f))
            .Add(Rod(color, 0.03f, 0.8f), Matrix4x4.CreateRotationZ(0.4f) * Matrix4x4.CreateTranslation(0, 0.4f, 0)),
        DrinkKind.Flask => new MeshBuilder()
            .Turned(24, color, new(0.25f, 0), new(0.27f, 0.04f), new(0.27f, 0.75f), new(0.2f, 0.85f))
            .Turned(24, Steel, new(0.22f, 0.84f), new(0.22f, 1.05f), new(0.19f, 1.08f), new(0, 1.08f)),
        _ => Saucer().Add(Vessel(color, Hues.Hex(0x7A4A30), 0.22f, 0.38f, 0.49f), new Vector3(0, 0.05f, 0)).Add(Handle(color), new Vector3(0.42f, 0.3f, 0)),
    };

    /// <summary>
    /// Parts are spaced to touch: the magnifier's handle ends at 0.85 and its rim begins at 0.8. A
    /// kind not named here gets the pencil, which ignores `color`, as do magnifier and coins.
    /// </summary>
    public static MeshBuilder Of(PocketKind thing, SKColor color) => thing switch
    {
        PocketKind.Chopsticks => Lying(Rod(color, 0.035f, 1.7f), 0.035f).Add(Lying(Rod(color, 0.035f, 1.7f), 0.035f), new Vector3(0, 0, 0.16f), 0.06f),
        PocketKind.Magnifier => Lying(Rod(Wood, 0.06f, 0.85f), 0.06f).Add(Lens(0.42f, Hues.Gold, Hues.Hex(0xD5F0FA)), new Vector3(1.22f, 0, 0)),
        PocketKind.Sunglasses => new MeshBuilder().Slab(Shape.Band(0.07f, [new(-0.12f, 0.12f), new(1.22f, 0.12f)]), 0, 0.06f, 0.01f, color, color)
            .Add(Lens(0.29f, color, Ink), new Vector3(0.22f, 0, 0)).Add(Lens(0.29f, color, Ink), new Vector3(0.88f, 0, 0)),
        PocketKind.Coins => new MeshBuilder().Add(Coins(4), Vector3.Zero).Add(Coins(1), new Vector3(0.55f, 0, 0.2f)).Add(Coins(2), new Vector3(1, 0, -0.1f)),
        _ => Lying(Pencil(), 0.055f),
    };

    /// <summary>
    /// The profile runs out along the underside, over the rim and back to the middle at 0.045, just
    /// under the 0.05 at which glass and cup stand.
    /// </summary>
    static MeshBuilder Saucer() =>
        new MeshBuilder().Turned(36, Paper, new(0.3f, 0), new(0.62f, 0.06f), new(0.66f, 0.09f), new(0.6f, 0.09f), new(0.34f, 0.045f), new(0, 0.045f));

    /// <summary>
    /// The inner wall goes only 0.1 down, as the filling hides the rest. The filling's edge reaches
    /// slightly into that wall, which leaves no slit.
    /// </summary>
    static MeshBuilder Vessel(SKColor color, SKColor filling, float foot, float brim, float high) => new MeshBuilder()
        .Turned(32, color, new(foot, 0), new(brim * 0.95f, high / 2), new(brim, high - 0.02f), new(brim - 0.005f, high), new(brim - 0.035f, high))
        .Turned(32, Paper, new(brim - 0.035f, high), new(brim - 0.045f, high - 0.1f))
        .Turned(32, filling, new(brim - 0.04f, high - 0.09f), new(0, high - 0.088f));

    /// <summary>
    /// A ring whose inner side is meant to sink into the vessel. On the mug its top is at 0.53,
    /// below the filling at 0.61, so it does not show inside.
    /// </summary>
    static MeshBuilder Handle(SKColor color) =>
        new MeshBuilder().Slab(Shape.Disc(0.17f).Without(Shape.Disc(0.1f)), -0.035f, 0.035f, 0.02f, color, color, foot: false).Upright();

    /// <summary>
    /// The glass is 0.01 wider than the hole in the rim, so they overlap. The radius must be more
    /// than 0.06.
    /// </summary>
    static MeshBuilder Lens(float radius, SKColor rim, SKColor glass) => new MeshBuilder()
        .Slab(Shape.Disc(radius).Without(Shape.Disc(radius - 0.06f)), 0, 0.09f, 0.015f, rim, rim)
        .Slab(Shape.Disc(radius - 0.05f), 0.04f, 0.05f, 0, glass, glass, foot: false);

    /// <summary>
    /// Each coin lies 0.05 above the last and every second one is pushed 0.03 aside, so four make
    /// an uneven pile 0.2 high.
    /// </summary>
    static MeshBuilder Coins(int count)
    {
        var pile = new MeshBuilder();
        for (var i = 0; i < count; i++)
            pile.Slab(Shape.Disc(0.22f).Moved(i % 2 * 0.03f, 0), i * 0.05f, i * 0.05f + 0.05f, 0.012f, Hues.Gold, Hues.Gold.Deep(0.85f));
        return pile;
    }

    /// <summary>
    /// Stands upright from 0 and narrows to four fifths at the top; `Lying` lays it down.
    /// </summary>
    static MeshBuilder Rod(SKColor color, float radius, float length) =>
        new MeshBuilder().Turned(10, color, new(0, 0), new(radius, 0.01f), new(radius * 0.8f, length - 0.01f), new(0, length));

    /// <summary>
    /// Each section starts with the radius and height at which the last one ended, so change both
    /// together.
    /// </summary>
    static MeshBuilder Pencil() => new MeshBuilder()
        .Turned(10, Hues.Hex(0xF59AB0), new(0, -0.1f), new(0.055f, -0.09f), new(0.055f, 0))
        .Turned(6, Hues.Gold, new(0.055f, 0), new(0.055f, 1.35f))
        .Turned(10, Hues.Hex(0xEBC89A), new(0.055f, 1.35f), new(0.018f, 1.52f))
        .Turned(8, Ink, new(0.018f, 1.52f), new(0, 1.57f));

    /// <summary>
    /// The turn sends height to +x, so a rod of 1.7 reaches from x = 0 to 1.7. It would then lie
    /// half in the ground, hence the lift by its radius.
    /// </summary>
    static MeshBuilder Lying(MeshBuilder standing, float radius) =>
        new MeshBuilder().Add(standing, Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, radius, 0));
}
