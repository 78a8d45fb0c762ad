/*
 * Draws the chest from polygons that `open` reshapes: `edge`, the lid's lower rim, rises from 440
 * to 140 while `dome`, its height, shrinks from 200 to 65, which reads as a lid swinging back. The
 * light is painted over the lid but under the body, so it seems to rise from inside. The seal
 * comes last, on the body.
 */
namespace Wendlow;

/// A golden chest whose round lid swings back.
public sealed class ChestDrawing(SKColor tone) : BoxDrawing(tone)
{
    const float Rim = 440, Half = 250, Hinge = Rim - 60, HalfBehind = 215;

    static readonly SKColor Planks = Hues.Gold.Deep(0.9f), Fittings = Hues.Gold.Pale(0.5f);

    public override void Draw(SKCanvas canvas, float open)
    {
        var edge = Rim - 300 * open;
        var dome = 200 - 135 * open;
        // The second piece is the lid's inside, between hinge and edge. Until `open` passes 0.2
        // the edge is not yet above the hinge at 380, and the lid covers this piece.
        Piece[] behind =
        [
            new(Hues.Gold.Deep(0.4f), [new(Middle - Half, Rim), new(Middle - HalfBehind, Hinge), new(Middle + HalfBehind, Hinge), new(Middle + Half, Rim)]),
            new(Tone.Deep(0.7f),
                [new(Middle - HalfBehind, Hinge), new(Middle - Half, edge), new(Middle + Half, edge), new(Middle + HalfBehind, Hinge)]),
        ];
        // The strips in the tier's colour follow the same curve as the gold one and so fit its
        // outline: closed, both are 170 high at 190 from the middle.
        Piece[] lid =
        [
            Dome(Hues.Gold, -Half, Half, edge, dome), Dome(Tone, -190, -130, edge, dome), Dome(Tone, 130, 190, edge, dome),
            Block(Fittings, Middle - Half, edge - 26, Middle + Half, edge),
        ];
        Piece[] body =
        [
            Block(Planks, Middle - Half, Rim + 8, Middle + Half, Foot),
            Block(Tone.Deep(0.88f), Middle - 190, Rim + 8, Middle - 130, Foot), Block(Tone.Deep(0.88f), Middle + 130, Rim + 8, Middle + 190, Foot),
            Block(Hues.Gold.Deep(0.7f), Middle - Half, Rim + 4, Middle + Half, Rim + 8),
            Block(Fittings, Middle - Half, Rim + 16, Middle + Half, Rim + 36), Block(Fittings, Middle - Half, Foot - 24, Middle + Half, Foot),
        ];
        DrawBorder(canvas, [.. behind, .. lid, .. body]);
        DrawPieces(canvas, [.. behind, .. lid]);
        DrawLight(canvas, Rim + 8, Half - 10, During(open, 0.15f, 0.7f));
        DrawPieces(canvas, body);
        DrawSeal(canvas, Rim + 90);
    }

    /// A strip of the lid, between two distances from the middle.
    static Piece Dome(SKColor color, float from, float to, float edge, float height) => new(color,
    [
        new(Middle + from, edge),
        .. Enumerable.Range(0, 41).Select(step => Calc.Mix(from, to, (1 - MathF.Cos(step * MathF.PI / 40)) / 2))
            .Select(x => new SKPoint(Middle + x, edge - height * MathF.Pow(Math.Max(0, 1 - MathF.Pow(Math.Abs(x) / Half, 4)), 0.4f))),
        new(Middle + to, edge),
    ]);
}
