namespace Wendlow;

/// A question's picture is there before the question is, so that nobody loses time.
partial class WendlowQuestion
{
    const int Attempts = 2;

    /// Only there while the question is asked.
    [JsonIgnore] public Picture? PreloadedImage { get; private set; }

    [JsonIgnore]
    public QuestionVariant QuestionVariant =>
        string.IsNullOrEmpty(WrongAlternative2) || string.IsNullOrEmpty(WrongAlternative3) ? QuestionVariant.TrueFalse : QuestionVariant.Default;

    /// A picture that does not come is done without.
    public async Task PreloadImage(BackgroundImageCache cache)
    {
        for (var attempt = 0; attempt < Attempts && PreloadedImage == null && !string.IsNullOrEmpty(ImageUrl); attempt++)
            if ((PreloadedImage = await cache.LoadImage(ImageUrl)) == null)
                cache.UnloadImage(ImageUrl);
    }

    /// From the cache that has loaded it.
    public void UnloadImage(BackgroundImageCache cache)
    {
        if (PreloadedImage != null)
            cache.UnloadImage(ImageUrl);
        PreloadedImage = null;
    }
}
