/*
 * Builds a card holder, a cloud and a plane from numbers in code. `Foot` and `Plane` hand back a
 * `MeshBuilder` that the caller still has to build, while `Cloud` hands back a `Drawing` with the
 * callback that paints it. They keep no state between calls.
 */
namespace Wendlow;

/// Solid things that are not cut from card, and the drawing of a cloud, which is.
static class Toys
{
    static readonly SKColor White = Hues.Hex(0xFFFDF6), Red = Hues.Hex(0xFF5A4A);

    /// A block with a slot, for a card of some width.
    public static MeshBuilder Foot(float width)
    {
        // A card 1 wide gets a block of 0.62. Below about 0.55 the block stays at 0.34 and above
        // about 2.1 at 1.3, so the slot, 0.09 shorter, is never under 0.25.
        var block = Math.Clamp(width * 0.62f, 0.34f, 1.3f);
        var slot = Hues.Hex(0x6B4A33);
        return new MeshBuilder()
            .Slab(Shape.Rounded(block, 0.32f, 0.1f), 0, 0.09f, 0.03f, Hues.Hex(0xF7E8CB), Hues.Hex(0xD3B582))
            .Slab(Shape.Rounded(block - 0.09f, 0.115f, 0.02f), 0.09f, 0.091f, 0, slot, slot, foot: false);
    }

    public static Drawing Cloud(SKColor below) => new(64, 34, canvas =>
    {
        (float X, float Y, float Radius)[] puffs =
            [(11, 23, 9), (53, 24, 8), (22, 16, 12), (44, 18, 10.5f), (33, 14, 13), (20, 26, 7), (32, 26, 8), (43, 26, 7)];
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (x, y, radius) in puffs)
        {
            // Light falls from the upper left. For a radius of 10 its centre is 3 left and 5 up,
            // and the farthest edge lies about 15.8 away, so within a gradient of 17 the lower
            // right comes close to `below`.
            using var shading = SKShader.CreateRadialGradient(new(x - radius * 0.3f, y - radius * 0.5f), radius * 1.7f,
                [SKColors.White, new(250, 252, 255), below], [0, 0.5f, 1], SKShaderTileMode.Clamp);
            paint.Shader = shading;
            canvas.DrawCircle(x, y, radius, paint);
        }
    });

    /// Its nose points along z.
    public static MeshBuilder Plane()
    {
        // Turned profiles give radius and height; this quarter turn takes height to z, so the tip
        // at 0.5 becomes the nose.
        var along = Matrix4x4.CreateRotationX(MathF.PI / 2);
        var body = new MeshBuilder();
        body.Add(new MeshBuilder()
            .Turned(14, White, new(0, -0.5f), new(0.035f, -0.48f), new(0.075f, -0.3f), new(0.095f, -0.05f), new(0.1f, 0.22f))
            .Turned(14, Red, new(0.1f, 0.22f), new(0.085f, 0.36f), new(0.05f, 0.46f), new(0, 0.5f)), along);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wing = Shape.Of([new(side * 0.05f, 0.14f), new(side * 0.05f, -0.02f), new(side * 0.56f, -0.2f), new(side * 0.56f, -0.1f)]);
            var tail = Shape.Of([new(0, -0.28f), new(0, -0.36f), new(side * 0.2f, -0.5f), new(side * 0.2f, -0.44f)]);
            // The engine is turned first and moved after, or its offset would be turned as well.
            body.Add(new MeshBuilder().Slab(wing, -0.02f, 0.015f, 0.012f, White, Red), new Vector3(0, -0.02f, 0))
                .Add(new MeshBuilder().Slab(tail, -0.01f, 0.012f, 0.008f, Red, Red), new Vector3(0, 0.03f, 0))
                .Add(new MeshBuilder().Turned(10, Red, new(0.02f, -0.08f), new(0.04f, -0.06f), new(0.045f, 0.05f), new(0.03f, 0.07f), new(0, 0.07f)),
                    along * Matrix4x4.CreateTranslation(side * 0.26f, -0.06f, 0.03f));
        }
        // Drawn lying on its side, so the fin is turned up.
        var fin = Shape.Of([new(0, -0.3f), new(0.24f, -0.46f), new(0.24f, -0.53f), new(0, -0.48f)]);
        // The turn makes x into height: the fin's tip at 0.24 ends at 0.28 after the lift. Its
        // thickness is even about zero, so it stays centred.
        return body.Add(new MeshBuilder().Slab(fin, -0.014f, 0.014f, 0.006f, Red, Red),
            Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.04f, 0));
    }
}
