/*
 * Draws the present in two layers: first the box with its dark inside, light, ribbon and seal,
 * then the lid with its bow on top of them. The lid's pieces keep their closed coordinates. It
 * flies by a shift and a turn of the canvas, which `Restore` undoes.
 */
namespace Wendlow;

/// A present in coloured paper, whose lid flies off.
public sealed class PresentDrawing(SKColor tone) : BoxDrawing(tone)
{
    const float Rim = 390, Half = 210, Band = 44;

    public override void Draw(SKCanvas canvas, float open)
    {
        // The common tier's paper takes another colour, while its seal keeps the tier's own tone.
        var paper = Tone == Hues.Common ? Hues.Title : Tone;
        Piece[] inside = [new(paper.Deep(0.5f), [new(Middle - Half, Rim), new(Middle - 170, Rim - 56), new(Middle + 170, Rim - 56), new(Middle + Half, Rim)])];
        Piece[] body =
        [
            Block(paper, Middle - Half, Rim, Middle + Half, Foot),
            Block(paper.Deep(0.85f), Middle - Half, Rim, Middle + Half, Rim + 44),
            Block(Hues.Gold, Middle - Band, Rim, Middle + Band, Foot),
        ];
        DrawBorder(canvas, [.. inside, .. body]);
        DrawPieces(canvas, inside);
        DrawLight(canvas, Rim, Half, During(open, 0.1f, 0.6f));
        DrawPieces(canvas, body);
        DrawSeal(canvas, Foot - 118);

        canvas.Save();
        canvas.Translate(250 * open * open, -400 * open);
        // Turning after the shift keeps the pivot on the lid: half way it is 62.5 across, 200 up
        // and 14 degrees round.
        canvas.RotateDegrees(28 * open, Middle, Rim);
        Piece[] lid =
        [
            Loop(-1, 1, Hues.Gold), Loop(1, 1, Hues.Gold), Loop(-1, 0.6f, Hues.Gold.Deep(0.8f)), Loop(1, 0.6f, Hues.Gold.Deep(0.8f)),
            Block(Hues.Gold.Pale(0.3f), Middle - 32, Rim - 132, Middle + 32, Rim - 80),
            Block(paper.Pale(0.2f), Middle - Half - 26, Rim - 80, Middle + Half + 26, Rim + 14),
            Block(Hues.Gold.Pale(0.25f), Middle - Band, Rim - 80, Middle + Band, Rim + 14),
        ];
        DrawBorder(canvas, lid);
        DrawPieces(canvas, lid);
        canvas.Restore();
    }

    /// Half of the bow: a drop that points at the knot.
    static Piece Loop(int side, float size, SKColor color) => new(color,
    [
        .. Enumerable.Range(0, 25).Select(step =>
        {
            var turn = (step / 24f - 0.5f) * MathF.PI;
            var (sin, cos) = MathF.SinCos(0.5f + turn / 3);
            // The reach is 0 at both ends of the turn and widest in its middle. Rounding can bring
            // the cosine just below 0 at the ends, where the root would be NaN without `Max`.
            var reach = 195 * size * MathF.Sqrt(Math.Max(0, MathF.Cos(turn)));
            return new SKPoint(Middle + side * reach * cos, Rim - 96 - reach * sin);
        }),
    ]);
}
