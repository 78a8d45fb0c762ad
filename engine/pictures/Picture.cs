using System.Collections.Concurrent;

namespace Engine;

/// A picture whose pixels are at hand. Drawing it smaller than it is costs one reduction for each size.
public sealed class Picture : IDisposable
{
    static readonly ConcurrentDictionary<string, Picture> Known = new();

    readonly PictureSizes _sizes;
    readonly bool _shipped;

    Picture(string name, int width, int height, Task<SKImage> face, bool shipped = false)
    {
        (Name, Width, Height, Decoded, _shipped) = (name, width, height, face, shipped);
        _sizes = new(this);
    }

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }
    public bool Alive { get; private set; } = true;

    internal Task<SKImage> Decoded { get; }

    /// Waits for the decoder when the picture was asked for only a moment ago.
    public SKImage Face => Decoded.GetAwaiter().GetResult();

    /// A picture of the archive: "game-die" is an icon, "flag:fr" a flag, "art:chest" a drawing of our own. It lives as long as the program.
    public static Picture Shipped(string name) => Known.GetOrAdd(name, static name =>
    {
        var (folder, file) = name.Split(':') is [var kind, var rest] ? (kind == "flag" ? "flags" : kind, rest) : ("icons", name);
        var bytes = Archive.Read($"{folder}/{file}.png");
        using var codec = bytes == null ? null : SKCodec.Create(new MemoryStream(bytes));
        if (codec != null)
            return new(name, codec.Info.Width, codec.Info.Height, Task.Run(() => Decode(name, bytes!)), shipped: true);
        Log.Error($"There is no picture \"{name}\".");
        return new(name, 1, 1, Task.FromResult(Drawn(1, 1, _ => { }).Face), shipped: true);
    });

    /// A picture made by hand: drawn once, then moved as often as you like.
    public static Picture Drawn(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        draw(surface.Canvas);
        return new("", width, height, Task.FromResult(surface.Snapshot()));
    }

    public void Dispose()
    {
        if (_shipped || !Alive)
            return;
        Alive = false;
        _sizes.Clear();
        Face.Dispose();
    }

    /// Draws the picture into a rectangle of its own shape. The white border of a die-cut lies round it.
    public void Draw(SKCanvas canvas, SKRect place, bool dieCut = false, SKPaint? paint = null)
    {
        if (!Alive || place.IsEmpty)
            return;
        var image = _sizes.Get(place.Width * Canvas.Scale, dieCut).GetAwaiter().GetResult();
        if (dieCut)
        {
            var margin = Math.Max(place.Width, place.Height) * Sticker.Margin;
            place.Inflate(margin, margin);
        }
        canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// Begins to make what `Draw` will need a moment later. A page full of pictures then uses all cores.
    public void Prepare(float width, bool dieCut = false)
    {
        if (Alive && width > 0)
            _sizes.Get(width * Canvas.Scale, dieCut);
    }

    static SKImage Decode(string name, byte[] bytes)
    {
        using var packed = SKImage.FromEncodedData(bytes);
        return packed?.ToRasterImage(true) ?? throw new InvalidDataException($"\"{name}\" is no picture.");
    }
}
