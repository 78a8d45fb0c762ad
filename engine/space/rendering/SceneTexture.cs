using Raylib_cs;

namespace Engine;

/// The colours of a 3D model: a single picture, or a whole `Atlas`. They go to the graphics card when they are first drawn.
public sealed unsafe class SceneTexture : IDisposable
{
    const int MinFilter = 0x2801, MagFilter = 0x2800, WrapAcross = 0x2802, WrapDown = 0x2803;
    const int Linear = 0x2601, LinearMipmapLinear = 0x2703, Clamp = 0x812F, Repeat = 0x2901;

    readonly bool _reduced;
    Func<SKBitmap>? _print;
    SKBitmap? _pixels;
    uint _texture;

    /// The alpha of the pixels does not hide anything: it says how little a place shines by itself at night.
    internal SceneTexture(SKBitmap pixels, bool reduced = true)
    {
        _pixels = pixels;
        _reduced = reduced;
    }

    /// Prints at once where it will be drawn soon, and otherwise when somebody asks.
    internal SceneTexture(Func<SKBitmap> print)
    {
        _reduced = true;
        if (Display.IsOpen)
            _pixels = print();
        else
            _print = print;
    }

    public bool Repeats { get; init; }

    /// The picture on white paper, its upper left corner at 0, 0.
    public static SceneTexture Of(Picture picture, bool repeats = false, SKColorFilter? filter = null) => new(() =>
    {
        var pixels = new SKBitmap(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(SKColors.White);
        using var paint = new SKPaint { ColorFilter = filter };
        picture.Print(canvas, SKRect.Create(picture.Width, picture.Height), paint);
        return pixels;
    })
    { Repeats = repeats };

    /// The pixels as long as they have not gone to the graphics card.
    internal SKBitmap? Pixels
    {
        get
        {
            if (_print != null)
                (_pixels, _print) = (_print(), null);
            return _pixels;
        }
    }

    internal uint Id
    {
        get
        {
            if (Pixels is { } pixels)
                Upload(pixels);
            return _texture;
        }
    }

    /// Sends it to the graphics card now, so that the first picture with it is not late.
    public void Preload()
    {
        if (_pixels != null && Window.IsOpen)
            Upload(_pixels);
    }

    public void Dispose()
    {
        _pixels?.Dispose();
        _pixels = null;
        _print = null;
        if (_texture != 0)
            Rlgl.UnloadTexture(_texture);
        _texture = 0;
    }

    void Upload(SKBitmap pixels)
    {
        const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
        // The first slot is bound anew for each print; in another one this would take away the shadows for a frame.
        Rlgl.ActiveTextureSlot(0);
        _texture = Rlgl.LoadTexture((void*)pixels.GetPixels(), pixels.Width, pixels.Height, Format, 1);
        if (_reduced)
        {
            int levels;
            Rlgl.GenTextureMipmaps(_texture, pixels.Width, pixels.Height, Format, &levels);
        }
        Rlgl.TextureParameters(_texture, MinFilter, _reduced ? LinearMipmapLinear : Linear);
        Rlgl.TextureParameters(_texture, MagFilter, Linear);
        Rlgl.TextureParameters(_texture, WrapAcross, Repeats ? Repeat : Clamp);
        Rlgl.TextureParameters(_texture, WrapDown, Repeats ? Repeat : Clamp);
        pixels.Dispose();
        _pixels = null;
    }
}
