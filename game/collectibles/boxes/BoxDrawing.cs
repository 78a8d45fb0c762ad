/*
 * Holds what the boxes share: size, closed picture and drawing helpers. A subclass's `Draw` builds
 * `Piece` polygons for a given opening, then lays down the white border, the parts behind, the
 * light, the parts in front and the seal, in that order, since later strokes cover earlier ones.
 * `Closed` calls the same `Draw` at 0 on first use and keeps the picture.
 */
namespace Wendlow;

/// Something that opens, cut out of card with a white border. It bears a seal in the colour of its tier.
public abstract class BoxDrawing(SKColor tone)
{
    public const int Width = 800, Height = 720;

    protected const float Middle = Width / 2f, Foot = 680;

    const float Border = 22, Rounding = 8;

    public Picture Closed => field ??= Picture.Drawn(Width, Height, canvas => Draw(canvas, 0));

    protected SKColor Tone => tone;

    /// `open` runs from 0 to 1. What swings or flies reaches beyond the drawing's size.
    public abstract void Draw(SKCanvas canvas, float open);

    /// How far a part has moved that moves between these two moments.
    protected static float During(float open, float from, float to) => Math.Clamp((open - from) / (to - from), 0, 1);

    protected static Piece Block(SKColor color, float left, float top, float right, float bottom) =>
        new(color, [new(left, top), new(right, top), new(right, bottom), new(left, bottom)]);

    /// <summary>
    /// Pieces passed in one call share one outline. The line of 30 reaches 15 past an edge and
    /// `DrawPieces` later covers 4 of that, leaving 11 white.
    /// </summary>
    protected static void DrawBorder(SKCanvas canvas, IEnumerable<Piece> pieces)
    {
        foreach (var piece in pieces)
            DrawPiece(canvas, piece with { Color = SKColors.White }, Border + Rounding);
    }

    protected static void DrawPieces(SKCanvas canvas, IEnumerable<Piece> pieces)
    {
        foreach (var piece in pieces)
            DrawPiece(canvas, piece, Rounding);
    }

    protected static void DrawLight(SKCanvas canvas, float y, float halfWidth, float strength)
    {
        const float Reach = 520;
        if (strength <= 0)
            return;
        var gold = Hues.Gold.Pale(0.5f);
        using var shader = SKShader.CreateLinearGradient(new(0, y), new(0, y - Reach), [gold.Fade(0.95f * strength), gold.Fade(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        var spread = halfWidth + 150 * strength;
        using var beam = PathOf([new(Middle - halfWidth, y), new(Middle - spread, y - Reach), new(Middle + spread, y - Reach), new(Middle + halfWidth, y)]);
        canvas.DrawPath(beam, paint);
    }

    protected void DrawSeal(SKCanvas canvas, float y)
    {
        canvas.Disc(Middle, y, 68, SKColors.White);
        canvas.Disc(Middle, y, 58, tone);
        canvas.Star(Middle, y, 38, SKColors.White);
    }

    static void DrawPiece(SKCanvas canvas, Piece piece, float line)
    {
        using var path = PathOf(piece.Corners);
        canvas.DrawPath(path, Brush.Fill(piece.Color));
        canvas.DrawPath(path, Brush.Line(piece.Color, line));
    }

    /// <summary>
    /// Needs at least one corner, and the corners in order round the outline. The caller disposes
    /// the path.
    /// </summary>
    static SKPath PathOf(SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(corners[0]);
        foreach (var corner in corners.AsSpan(1))
            builder.LineTo(corner);
        builder.Close();
        return builder.Detach();
    }

    protected readonly record struct Piece(SKColor Color, SKPoint[] Corners);
}
