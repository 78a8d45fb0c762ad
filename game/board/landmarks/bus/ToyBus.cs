/*
 * Builds the bus as one mesh, standing on the ground at y = 0, from slabs stacked by height and
 * from turned parts. Wheel and lamp are each shaped once around an upright axis, then added
 * several times by matrices that tip and place them. `BusMovement` scales the result to the tile's
 * width and disposes of it.
 */
namespace Wendlow;

/// A wooden double-decker. Its nose points along z; lengths are widths of a tile.
static class ToyBus
{
    const float Width = 0.48f, Length = 1.05f, Wheel = 0.11f;

    public static MeshBuilder Body()
    {
        var outline = Shape.Rounded(Width, Length, 0.1f);
        var glass = Hues.Info.Pale(0.45f);
        var bus = new MeshBuilder()
            .Slab(outline, 0.08f, 0.3f, 0.02f, Hues.Title, Hues.Title)
            .Slab(outline.Grown(-0.015f), 0.3f, 0.68f, 0.01f, glass, glass, foot: false)
            .Slab(outline, 0.43f, 0.55f, 0.02f, Hues.Title, Hues.Title, foot: false)
            .Slab(outline, 0.68f, 0.75f, 0.04f, Hues.Paper, Hues.Title, foot: false);
        foreach (var along in (ReadOnlySpan<float>)[-0.36f, -0.12f, 0.12f, 0.36f])
            bus.Slab(Shape.Rounded(Width - 0.01f, 0.045f, 0.01f).Moved(0, along), 0.3f, 0.68f, 0.005f, Hues.Title, Hues.Title, foot: false);

        var wheel = new MeshBuilder()
            .Turned(16, Hues.Ink, new(0, -0.04f), new(Wheel, -0.04f), new(Wheel, 0.04f), new(0.05f, 0.04f))
            .Turned(16, Hues.Paper, new(0.05f, 0.04f), new(0, 0.05f));
        var lamp = new MeshBuilder().Turned(10, Hues.Gold, new(0.045f, 0), new(0.035f, 0.03f), new(0, 0.04f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The quarter turn carries the wheel's y axis to x times `side`, so the pale cap faces
            // outwards on both flanks. Raised by its own radius, 0.11, it touches the ground.
            foreach (var axle in (ReadOnlySpan<float>)[-0.3f, 0.3f])
                bus.Add(wheel, Matrix4x4.CreateRotationZ(-side * MathF.PI / 2) * Matrix4x4.CreateTranslation(side * Width / 2, Wheel, axle));
            bus.Add(lamp, Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.13f, 0.19f, Length / 2 - 0.01f));
        }
        return bus;
    }
}
