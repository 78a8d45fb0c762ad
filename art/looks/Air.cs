namespace Workshop;

/// What hangs over a far place.
static class Air
{
    /// The last colour is that of the horizon. By night curtains of light hang in the sky, by day the sun lies on the horizon.
    public static void Sky(SKCanvas canvas, int width, int height, SKColor[] colors, SKColor? aurora)
    {
        // The colours change at the heights of the game's `Backdrop.SkyAt`: 7.5, 2.1 and 0.4, on a sheet that reaches from 19 down to -1.
        using var paint = Brush.Ink(colors[0]);
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, height), [colors[0], colors[0], colors[1], colors[2], colors[2]],
            [0, .575f, .845f, .93f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, width, height, paint);
        if (aurora is not { } light)
        {
            using var glow = Brush.Ink(SKColors.White);
            glow.Shader = SKShader.CreateRadialGradient(new(width * .5f, height * .9f), height * .9f, [colors[2].WithAlpha(190), colors[2].WithAlpha(0)],
                SKShaderTileMode.Clamp);
            canvas.DrawRect(0, 0, width, height, glow);
            return;
        }
        for (var x = 0; x < width; x++)
            for (var curtain = 0; curtain < 2; curtain++)
            {
                float along = x * MathF.Tau / width, foot = height * (.86f - curtain * .2f + .05f * MathF.Sin(along * 3 + curtain * 2));
                float top = foot - height * (.2f + .05f * MathF.Sin(along * 5 + curtain)), strength = .45f + .25f * MathF.Sin(along * 9 + curtain * 4);
                using var ray = Brush.Ink(light);
                ray.Shader = SKShader.CreateLinearGradient(new(0, top), new(0, foot + 8),
                    [light.WithAlpha(0), light.WithAlpha((byte)(strength * 255)), light.WithAlpha(0)], [0, .8f, 1], SKShaderTileMode.Clamp);
                canvas.DrawRect(x, top, 1, foot + 8 - top, ray);
            }
    }

    /// White above, and a little shade below. The place's own colour is laid over it.
    public static void Fog(SKCanvas canvas, int width, int height) => canvas.Fill(new(0, 0, width, height), SKColors.White, new(0xFFD8DCE8));

    /// Paper with a figure on it, which the game cuts round.
    public static void Flake(SKCanvas canvas, int size, Figure figure, SKColor color)
    {
        canvas.Clear(color.Mix(SKColors.White, .92f));
        using var paint = Brush.Ink(color);
        figure.Draw(canvas, size / 2f, size / 2f, size / 48f, 0, paint);
    }
}
