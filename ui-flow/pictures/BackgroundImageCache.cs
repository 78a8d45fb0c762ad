using System.Diagnostics.CodeAnalysis;

namespace Vistrel;

/// The large pictures of a screen or service, by address. A picture stays as long as somebody holds it; a name without an address is a
/// picture that ships with the game.
public sealed class BackgroundImageCache
{
    readonly HeldThings<Picture> _pictures;

    /// `cacheLocally` keeps the pictures on the disk; `customLog` hears of failures besides the log.
    public BackgroundImageCache(bool cacheLocally, Action<string>? customLog = null) => _pictures = new(
        reference => Shipped(reference) is { } picture ? Task.FromResult(picture)
            : Downloads.Load(reference, cacheLocally ? Downloads.PathOf(reference) : null, Picture.FromBytes),
        (reference, failure) =>
        {
            var text = $"Failed to load image:{reference} error:{failure.Message}";
            Log.Error(text);
            customLog?.Invoke(text);
        });

    /// Takes one hold on the picture, to be given back with `UnloadImage` even when nothing came.
    public Task<Picture?> LoadImage(string? imageReference) => _pictures.Hold(imageReference);

    public void UnloadImage(string? imageReference) => _pictures.Release(imageReference);

    /// The picture if it is there already.
    public Picture? GetSprite(string? imageReference) => _pictures.Find(imageReference);

    public bool TryGetSprite(string? imageReference, [NotNullWhen(true)] out Picture? sprite) => (sprite = GetSprite(imageReference)) != null;

    /// Throws away all pictures, whoever holds them. What is on the disk stays.
    public void Clear() => _pictures.Clear();

    static Picture? Shipped(string reference) => reference.Contains("://") ? Picture.ShippedAt(reference) : Picture.Shipped(reference);
}
