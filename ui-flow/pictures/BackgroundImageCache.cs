using System.Diagnostics.CodeAnalysis;

namespace Vistrel;

/// The large pictures of a screen or service, by address, as long as somebody holds them. A name without an address is a picture that ships with the game.
public sealed class BackgroundImageCache
{
    readonly HeldThings<Picture> _pictures;
    readonly bool _loadFromStreamingAssets, _cacheLocally;
    readonly Action<string>? _customLogAction;

    /// With `loadFromStreamingAssets` the references name files that lie beside the program. `cacheLocally` keeps the pictures on the disk.
    /// `generateTightOutline` saves a phone from drawing empty corners, which cost nothing here. `customLog` hears of failures besides the log.
    public BackgroundImageCache(
        bool loadFromStreamingAssets = false, bool cacheLocally = false, bool generateTightOutline = false, Action<string>? customLog = null)
    {
        _loadFromStreamingAssets = loadFromStreamingAssets;
        _cacheLocally = cacheLocally;
        _customLogAction = customLog;
        _pictures = new(Fetch, (reference, failure) => Log.Error(Report(reference, failure)));
    }

    public static string CachePath(string imageReference) => Downloads.PathOf(imageReference);

    /// How the pixels lie in memory. Phones have packed formats that depend on the address; a desktop takes its own for all.
    public static SKColorType GetCompatibleFormat(string url) => SKImageInfo.PlatformColorType;

    /// A square copy, whatever the picture's shape.
    public static Picture GetDownSampledTexture(int size, Picture texture) =>
        Picture.Drawn(size, size, canvas => texture.Print(canvas, SKRect.Create(size, size)), texture.Name);

    public string GetUrl(string imageReference) => Downloads.SourceOf(imageReference, _cacheLocally, _loadFromStreamingAssets);

    /// Takes one hold on the picture, to be given back with `UnloadImage` even when nothing came.
    /// With a `maxSize`, the first who asks makes it a square whose side is the nearest power of two.
    /// `markNonReadable` frees the copy that a phone's processor keeps; here there is only one.
    public Task<Picture?> LoadImage(string? imageReference, int maxSize = -1, bool markNonReadable = false) =>
        _pictures.Hold(imageReference, maxSize < 1 ? null : reference => FetchSmall(reference, maxSize));

    /// The same for a runner; the picture is then found with `GetSprite`.
    public Task LoadImageCoroutine(string? imageReference, CancellationToken token, int maxSize = -1, bool markNonReadable = false) =>
        LoadImage(imageReference, maxSize, markNonReadable).WaitAsync(token);

    /// Takes the colours from one picture, and from the red of another how opaque they are. The result stands and is held under the first one's address.
    public Task<Picture?> LoadMaskedImage(string imageReference, string imageMaskReference) => _pictures.HoldAnew(imageReference, async _ =>
    {
        using var picture = await FetchOrNone(imageReference);
        using var mask = await FetchOrNone(imageMaskReference);
        return picture != null && mask != null && picture.Width == mask.Width && picture.Height == mask.Height ? Masked(picture, mask) : null;
    });

    public void UnloadImage(string? imageReference) => _pictures.Release(imageReference);

    /// The picture if it is there already.
    public Picture? GetSprite(string? imageReference) => _pictures.Find(imageReference);

    public bool TryGetSprite(string? imageReference, [NotNullWhen(true)] out Picture? sprite) => (sprite = GetSprite(imageReference)) is { Alive: true };

    /// Throws away all pictures, whoever holds them. What is on the disk stays.
    public void Clear() => _pictures.Clear();

    static Picture? Shipped(string reference) => reference.Contains("://") ? Picture.ShippedAt(reference) : Picture.Shipped(reference);

    static Picture Masked(Picture picture, Picture mask) => Picture.Drawn(picture.Width, picture.Height, canvas =>
    {
        using var redAsAlpha = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0]);
        using var cut = new SKPaint { ColorFilter = redAsAlpha, BlendMode = SKBlendMode.DstIn };
        canvas.DrawImage(picture.Face, 0, 0, SKSamplingOptions.Default);
        canvas.DrawImage(mask.Face, 0, 0, SKSamplingOptions.Default, cut);
    }, picture.Name);

    Task<Picture> Fetch(string reference) =>
        _loadFromStreamingAssets ? Downloads.Load(GetUrl(reference), null, (_, bytes) => Picture.FromBytes(reference, bytes))
        : Shipped(reference) is { } picture ? Task.FromResult(picture)
        : Downloads.Load(reference, _cacheLocally ? CachePath(reference) : null, Picture.FromBytes);

    async Task<Picture?> FetchSmall(string reference, int maxSize)
    {
        using var large = await Fetch(reference);
        var above = (int)BitOperations.RoundUpToPowerOf2((uint)maxSize);
        return GetDownSampledTexture(above - maxSize <= maxSize - above / 2 ? above : above / 2, large);
    }

    async Task<Picture?> FetchOrNone(string reference)
    {
        try
        {
            return await Fetch(reference);
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Info(Report(reference, e));
            return null;
        }
    }

    /// Tells the owner, and gives the line for the log.
    string Report(string reference, Exception failure)
    {
        var text = failure is InvalidDataException
            ? "Error loading image data into texture."
            : $"Failed to load image:{GetUrl(reference)} error:{failure.Message}";
        _customLogAction?.Invoke(text);
        return text;
    }
}
