using System.Buffers.Binary;
using System.Collections.Concurrent;

namespace Engine;

/// A picture that can be drawn at once. Drawing it smaller than it is costs one reduction for each size.
public sealed class Picture : IDisposable
{
    /// For drawing at another size than a picture's own.
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// The first bytes of a PNG, which end with its width and height.
    const int PngHead = 24;

    /// Milliseconds for which the full-sized pixels stay after their last use.
    const int Patience = 10_000;

    static readonly ConcurrentDictionary<string, Picture> Known = new();

    readonly PictureSizes _sizes;
    readonly bool _shipped;

    readonly string? _file;

    Task<SKImage>? _decoded;
    long _lastUsed;
    int _printing;
    bool _lent;

    /// 0 while it is in use. Giving it back makes it 1, and each `ForgetUnused` counts on until the picture is drawn again.
    int _unused;

    /// Lets Skia use all that this processor can do, which is twice as fast. Not earlier: it needs fontconfig, and `LinuxDisplay` first tells who lacks that.
    static Picture() => SKGraphics.Init();

    Picture(string name, int width, int height, Task<SKImage>? face, bool shipped = false, string? file = null)
    {
        Name = name;
        Width = width;
        Height = height;
        _decoded = face;
        _file = file;
        _shipped = shipped;
        _sizes = new(this);
    }

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }
    public bool Alive { get; private set; } = true;

    /// The full-sized pixels. Those of a shipped picture are decoded when needed, and let go afterwards: most pictures are only shown small.
    internal Task<SKImage> Decoded
    {
        get
        {
            lock (_sizes)
            {
                _lastUsed = Environment.TickCount64;
                if (_decoded == null)
                {
                    _decoded = Task.Run(() => Decode(Name, Archive.Read(_file!)!));
                    _ = ForgetWhenUnused();
                }
                return _decoded;
            }
        }
    }

    /// All its pixels, for as long as the caller likes. Waits until they are decoded.
    public SKImage Face
    {
        get
        {
            Task<SKImage> decoded;
            lock (_sizes)
            {
                _lent = true;
                decoded = Decoded;
            }
            return decoded.GetAwaiter().GetResult();
        }
    }

    /// A picture of the archive: "game-die" is an icon, "flag:fr" a flag, "art:chest" a drawing of our own. It lives as long as the program.
    public static Picture Shipped(string name) => Known.GetOrAdd(name, static name =>
    {
        var (folder, file) = name.Split(':') is [var kind, var rest] ? (kind == "flag" ? "flags" : kind, rest) : ("icons", name);
        var path = $"{folder}/{file}.png";
        if (Archive.Read(path, most: PngHead) is { Length: PngHead } head)
        {
            var width = BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(16));
            var height = BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(20));
            return new(name, width, height, face: null, shipped: true, path);
        }
        Log.Error($"There is no picture \"{name}\".");
        return new(name, 1, 1, Task.FromResult(Drawn(1, 1, _ => { }).Face), shipped: true);
    });

    /// The picture of the archive that lies behind the address of a service, if it is one of them.
    public static Picture? ShippedAt(string? address) => Archive.Behind(address)?.Split('.')[0].Split('/', 2) switch
    {
        ["icons", var icon] => Shipped(icon),
        ["flags", var country] => Shipped("flag:" + country),
        [var folder, var file] => Shipped($"{folder}:{file}"),
        _ => null,
    };

    /// Decodes a PNG or JPEG beside the main thread. Fails when the bytes are no picture.
    public static Task<Picture> FromBytes(string name, byte[] bytes) => Game.Outside(Task.Run(() => Of(Decode(name, bytes), name)));

    /// A picture made by hand: drawn once, then moved as often as you like.
    public static Picture Drawn(int width, int height, Action<SKCanvas> draw, string name = "")
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        draw(surface.Canvas);
        return Of(surface.Snapshot(), name);
    }

    /// A small soft copy, `size` pixels wide and high, to be drawn large behind other things. The strength is a share of the size.
    public Picture Blurred(int size = 64, float strength = 0.05f, float scale = 1) => Drawn(size, size, canvas =>
    {
        using var blur = SKImageFilter.CreateBlur(size * strength, size * strength, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur };
        canvas.SaveLayer(paint);
        canvas.Scale(scale, scale, size / 2f, size / 2f);
        Print(canvas, new(0, 0, size, size));
        canvas.Restore();
    }, Name);

    /// A square copy in which the picture takes this share of the width. The anchor says where, 0 is left or bottom and 1 right or top.
    public Picture Fitted(int size, Vector2 anchor, float scale = 0.6f) => Drawn(size, size, canvas =>
    {
        const float Highest = 0.95f;
        var part = new Vector2(scale, scale * Height / Width);
        if (part.Y > Highest)
            part *= Highest / part.Y;
        var room = (Vector2.One - part) * size;
        var extent = part * size;
        Print(canvas, SKRect.Create(room.X * anchor.X, room.Y * (1 - anchor.Y), extent.X, extent.Y));
    }, Name);

    /// Frees the full-sized pixels of shipped pictures, and the small ones of those that were given back before the last call and not drawn since.
    public static void ForgetUnused()
    {
        foreach (var (_, picture) in Known)
        {
            if (picture._unused > 0 && picture._unused++ > 1)
                picture._sizes.Forget();
            picture.ForgetPixels();
        }
    }

    /// 0 to 1. Rows count from below.
    public float AlphaAt(int x, int y)
    {
        var pixels = Face.PeekPixels();
        return pixels.GetPixelSpan()[(Height - 1 - y) * pixels.RowBytes + x * 4 + 3] / 255f;
    }

    /// A shipped picture can still be drawn. `ForgetUnused` frees its memory.
    public void Dispose()
    {
        _unused = Math.Max(_unused, 1);
        if (_shipped || !Alive)
            return;
        Alive = false;
        _sizes.Close();
    }

    /// Draws the picture into a rectangle of its own shape. The white border of a die-cut lies round it.
    public void Draw(SKCanvas canvas, SKRect place, bool dieCut = false, SKPaint? paint = null)
    {
        if (!Alive || place.IsEmpty)
            return;
        var image = At(place.Width * Canvas.Detail, dieCut);
        if (dieCut)
        {
            var margin = Math.Max(place.Width, place.Height) * Sticker.Margin;
            place.Inflate(margin, margin);
        }
        canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// As it is drawn this many pixels wide. A die-cut is larger by its margins.
    internal SKImage At(float pixels, bool dieCut) => InSize(pixels, dieCut).GetAwaiter().GetResult();

    /// Draws the picture onto something that is kept, like the print of a card.
    public void Print(SKCanvas canvas, SKRect place, SKPaint? paint = null)
    {
        Interlocked.Increment(ref _printing);
        try
        {
            canvas.DrawImage(Decoded.GetAwaiter().GetResult(), place, Smooth, paint);
        }
        finally
        {
            Interlocked.Decrement(ref _printing);
        }
    }

    /// False while somebody needs the pixels. Those that `Face` has lent are left to the garbage collector.
    internal bool ForgetPixels()
    {
        lock (_sizes)
        {
            if (_decoded == null)
                return true;
            if (_file == null || _decoded is not { IsCompletedSuccessfully: true, Result: var face } || _printing > 0 || _sizes.Need(face))
                return false;
            _decoded = null;
            if (!_lent)
                face.Dispose();
            _lent = false;
            return true;
        }
    }

    /// Begins to make what `Draw` will need a moment later. A page full of pictures then uses all cores.
    public void Prepare(float width, bool dieCut = false)
    {
        if (Alive && width > 0)
            InSize(width * Canvas.Detail, dieCut);
    }

    Task<SKImage> InSize(float pixels, bool dieCut)
    {
        _unused = 0;
        return _sizes.Get(pixels, dieCut);
    }

    async Task ForgetWhenUnused()
    {
        do
            await Task.Delay(Patience).ConfigureAwait(false);
        while (Environment.TickCount64 - _lastUsed < Patience || !ForgetPixels());
    }

    static Picture Of(SKImage image, string name) => new(name, image.Width, image.Height, Task.FromResult(image));

    static SKImage Decode(string name, byte[] bytes)
    {
        using var packed = SKImage.FromEncodedData(bytes) ?? throw new InvalidDataException($"\"{name}\" is no picture.");
        using var surface = SKSurface.Create(new SKImageInfo(packed.Width, packed.Height));
        surface.Canvas.DrawImage(packed, 0, 0, SKSamplingOptions.Default);
        return surface.Snapshot();
    }
}
