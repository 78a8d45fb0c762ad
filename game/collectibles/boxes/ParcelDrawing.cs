/*
 * Draws a carton in simple perspective: `At` maps a place over the opening to the canvas, and
 * `Swing` turns a flap's progress into a rise and an inward reach. The back and side flaps are
 * painted before the light, the front wall and its flap after it. The side flaps lie under the
 * other two and so start later, at 0.25.
 */
namespace Wendlow;

/// A cardboard box whose four flaps swing open.
public sealed class ParcelDrawing(SKColor tone) : BoxDrawing(tone)
{
    const float Rim = 410;

    static readonly SKColor Cardboard = Hues.Hex(0xE2AE72);

    public override void Draw(SKCanvas canvas, float open)
    {
        var (upFront, inFront) = Swing(During(open, 0, 0.8f), 205);
        var (upBack, inBack) = Swing(During(open, 0, 0.7f), 125);
        var (upSide, inSide) = Swing(During(open, 0.25f, 1), 160);
        Piece Side(int x) => new(Cardboard.Pale(0.12f),
            [At(x, 0), At(x, 1), At(x - x * 0.6f * inSide, 1, 150 * upSide), At(x - x * 0.6f * inSide, 0, 150 * upSide)]);
        Piece Flap(SKColor color, float hinge, float tip, float up, float from = -1, float to = 1) =>
            new(color, [At(from, hinge), At(to, hinge), At(to, tip, up), At(from, tip, up)]);
        Piece[] behind =
        [
            Flap(Cardboard.Deep(0.55f), 0, 1, 0), Side(-1), Side(1),
            Flap(Cardboard.Pale(0.2f), 1, 1 - inBack / 2, 130 * upBack),
        ];
        Piece[] before =
        [
            new(Cardboard, [At(-1, 0), At(1, 0), new(Middle + 232, Foot), new(Middle - 232, Foot)]),
            new(Cardboard.Deep(0.92f), [new(Middle - 233, Foot - 22), new(Middle + 233, Foot - 22), new(Middle + 232, Foot), new(Middle - 232, Foot)]),
            Flap(Cardboard.Pale(0.3f), 0, inFront / 2, 70 * upFront),
        ];
        DrawBorder(canvas, [.. behind, .. before]);
        DrawPieces(canvas, behind);
        DrawLight(canvas, Rim, 240, During(open, 0.2f, 0.8f));
        DrawPieces(canvas, before);
        // The tape spans the front and back flaps, so it goes as soon as they move. Its 0.17 of
        // 250 is 42.5, in line with the 42 of the strip on the wall.
        if (open <= 0)
            DrawPieces(canvas, [Flap(Tone.Pale(0.15f), 0, 1, 0, -0.17f, 0.17f), Block(Tone, Middle - 42, Rim, Middle + 42, Rim + 120)]);
        DrawSeal(canvas, Foot - 108);
    }

    /// <summary>
    /// A shut flap has `Up` 0 and `In` 1. At 90 degrees it stands upright, and beyond that `In`
    /// turns negative and it folds outwards.
    /// </summary>
    static (float Up, float In) Swing(float share, float degrees) => MathF.SinCos(float.DegreesToRadians(share * degrees));

    /// A point over the opening: across from -1 to 1, from its front edge at 0 to its back edge at 1, and so far above it.
    static SKPoint At(float across, float depth, float height = 0) => new(Middle + across * (250 - 45 * depth), Rim - 105 * depth - height);
}
