/*
 * Adds colour mixing and simple filled shapes to Skia's colours and canvas. The shapes take their
 * paint from Ink, which smooths edges, and dispose of it after drawing.
 */
namespace Workshop;

/// Strokes that scenes are painted with.
static class Brush
{
    public static SKPaint Ink(SKColor color) => new() { Color = color, IsAntialias = true };

    extension(SKColor color)
    {
        public SKColor Mix(SKColor other, float share)
        {
            // The cast cuts off fractions: halfway from 0 to 255 is 127. Share must stay within 0
            // and 1, or the result can leave the range of a byte.
            byte Part(byte from, byte to) => (byte)(from + (to - from) * share);
            return new(Part(color.Red, other.Red), Part(color.Green, other.Green), Part(color.Blue, other.Blue));
        }
    }

    extension(SKCanvas canvas)
    {
        /// Runs from one colour at the top to another at the bottom.
        public void Fill(SKRect area, SKColor from, SKColor to)
        {
            using var paint = Ink(from);
            paint.Shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom), [from, to], SKShaderTileMode.Clamp);
            canvas.DrawRect(area, paint);
        }

        public void Disc(float x, float y, float radius, SKColor color)
        {
            using var paint = Ink(color);
            canvas.DrawCircle(x, y, radius, paint);
        }

        public void Board(SKRect area, float radius, SKColor color)
        {
            using var paint = Ink(color.Mix(SKColors.White, .35f));
            // The lighter board goes first; the second starts 5 lower and covers the rest, which
            // leaves a bright upper rim.
            canvas.DrawRoundRect(area, radius, radius, paint);
            paint.Color = color;
            canvas.DrawRoundRect(area with { Top = area.Top + 5 }, radius, radius, paint);
        }
    }
}
