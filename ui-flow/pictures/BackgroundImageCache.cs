using System.Diagnostics.CodeAnalysis;

namespace Vistrel;

/// The large pictures of a screen or service, by address. A picture stays as long as somebody holds it; a name without an address is a picture that ships with the game.
public sealed class BackgroundImageCache
{
    readonly bool _cacheLocally, _generateTightOutline;
    readonly HeldThings<Picture> _pictures;

    /// `generateTightOutline` is for pictures that stand in the scene: their place is their middle instead of their lower left corner.
    public BackgroundImageCache(bool cacheLocally, bool generateTightOutline = false, Action<string>? customLog = null)
    {
        (_cacheLocally, _generateTightOutline) = (cacheLocally, generateTightOutline);
        _pictures = new(Load, (reference, failure) =>
        {
            var text = $"Failed to load image:{reference} error:{failure.Message}";
            Log.Error(text);
            customLog?.Invoke(text);
        });
    }

    /// Takes one hold on the picture, to be given back with `UnloadImage` even when nothing came.
    public Task<Picture?> LoadImage(string? imageReference) => _pictures.Hold(imageReference);

    public void UnloadImage(string? imageReference) => _pictures.Release(imageReference);

    /// The picture if it is there already.
    public Picture? GetSprite(string? imageReference) => _pictures.Find(imageReference);

    public bool TryGetSprite(string? imageReference, [NotNullWhen(true)] out Picture? sprite) => (sprite = GetSprite(imageReference)) != null;

    /// Throws away all pictures, whoever holds them. What is on the disk stays.
    public void Clear() => _pictures.Clear();

    async Task<Picture> Load(string reference)
    {
        if (!reference.Contains("://"))
            return Picture.Shipped(reference);
        var picture = await Downloads.Load(reference, _cacheLocally ? Downloads.PathOf(reference) : null, Picture.FromBytes);
        picture.Pivot = _generateTightOutline ? new(0.5f) : Vector2.Zero;
        return picture;
    }
}
