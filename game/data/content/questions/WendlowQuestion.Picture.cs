namespace Wendlow;

/// A question's picture is there before the question is, so that nobody loses time.
partial class WendlowQuestion
{
    const int Attempts = 3;

    /// Gives the picture back, if it did not come from the cache that was asked.
    Action? _releaseElsewhere;

    /// Only there between `PreloadImage` and `UnloadImage`.
    [JsonIgnore] public Picture? PreloadedImage { get; private set; }

    [JsonIgnore]
    public QuestionVariant QuestionVariant =>
        string.IsNullOrEmpty(WrongAlternative2) || string.IsNullOrEmpty(WrongAlternative3) ? QuestionVariant.TrueFalse : QuestionVariant.Default;

    /// A picture that does not come is done without; one that is there already is not held twice.
    public async Task PreloadImage(BackgroundImageCache imageCache)
    {
        if (ImageUrl is not { Length: > 0 } address || PreloadedImage is { Alive: true })
            return;
        var cache = imageCache;
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            PreloadedImage = await cache.LoadImage(address);
            if (PreloadedImage != null)
            {
                _releaseElsewhere = cache == imageCache ? null : () => cache.UnloadImage(address);
                return;
            }
            cache.UnloadImage(address);
            if (cache == WendlowManager.TempImageCache)
                continue;
            Log.Warning("Failed to preload image from cache, trying temp cache");
            cache = WendlowManager.TempImageCache;
        }
        Log.Error("Failed to preload image: " + address);
        PreloadedImage = await Download(address);
        _releaseElsewhere = PreloadedImage is { } own ? own.Dispose : null;
    }

    /// Call it with the cache that the picture was preloaded with.
    public void UnloadImage(BackgroundImageCache imageCache)
    {
        if (PreloadedImage == null)
            return;
        if (_releaseElsewhere != null)
            _releaseElsewhere();
        else
            imageCache.UnloadImage(ImageUrl);
        PreloadedImage = null;
    }

    /// Past all caches. Fails when no picture comes.
    internal static async Task<Picture> Fetch(string address)
    {
        var reply = await Web.Send(new(address));
        return reply.Ok ? await Picture.FromBytes(address, reply.Body) : throw new IOException(reply.Error);
    }

    internal static async Task<Picture?> Download(string address, string complaint = "Failed to load image: ")
    {
        try
        {
            return await Fetch(address);
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Error(complaint + e.Message);
            return null;
        }
    }
}
