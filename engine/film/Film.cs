using SkiaSharp.Resources;
using SkiaSharp.Skottie;

namespace Engine;

/// An animation in the Lottie format, any moment of which can be drawn.
public sealed class Film : IDisposable
{
    readonly Animation _animation;

    Film(Animation animation) => _animation = animation;

    public double FrameRate => _animation.Fps;
    public int LastFrame => (int)Math.Clamp(_animation.OutPoint - _animation.InPoint - 1, 0, int.MaxValue);

    /// Reads it beside the main thread; null when the bytes are no film. Its pictures must lie in the file: nothing that it names is fetched.
    public static Task<Film?> FromBytes(byte[] bytes) => Game.Outside(Task.Run(() =>
    {
        if (bytes.Length == 0)
            return null;
        using var data = SKData.CreateCopy(bytes);
        using var pictures = new DataUriResourceProvider(preDecode: true);
        using var builder = Animation.CreateBuilder().SetResourceProvider(pictures);
        return builder.Build(data) is { } animation ? new Film(animation) : null;
    }));

    /// Fills the area; what does not fit is cut off on both sides.
    public void Draw(SKCanvas canvas, SKRect area, double frame)
    {
        var size = _animation.Size;
        var scale = Math.Max(area.Width / size.Width, area.Height / size.Height);
        var count = canvas.Save();
        canvas.ClipRect(area);
        _animation.SeekFrame(frame);
        _animation.Render(canvas, SKRect.Inflate(SKRect.Create(area.MidX, area.MidY, 0, 0), size.Width * scale / 2, size.Height * scale / 2));
        canvas.RestoreToCount(count);
    }

    public void Dispose() => _animation.Dispose();
}
