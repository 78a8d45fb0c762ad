namespace Vistrel;

/// The small pictures that items and lists show by address, shared by all screens of a run.
public sealed class ImageLoader : IAsyncDisposable, IDisposable
{
    static readonly PerRun<ImageLoader> Own = new(() => new());

    readonly HeldThings<Picture> _pictures = new(
        path => (path.StartsWith("art:", StringComparison.Ordinal) ? Picture.Shipped(path) : Picture.ShippedAt(path)) is { } picture
            ? Task.FromResult(picture)
            : Downloads.Load(path, Path.Combine(Files.Cache, "ImageCache", Digest.Sha256(path)), Decode),
        (path, failure) => Log.Error($"Error loading sprite from {path}: {failure.Message}"));

    readonly HashSet<(object Consumer, string Path)> _consumers = [];

    public static ImageLoader Instance => Own.Value;

    public Picture? Find(string? path) => _pictures.Find(path);

    /// For whoever keeps the picture until the run ends. None for an empty path and when loading fails.
    public Task<Picture?> GetSpriteAsync(string? path) => RegisterConsumerAndLoad(this, path);

    /// The picture stays until all its consumers have left.
    public async Task<Picture?> RegisterConsumerAndLoad(object consumer, string? path)
    {
        if (string.IsNullOrEmpty(path))
            return null;
        var load = _pictures.Hold(path);
        // A consumer counts once, however often it asks.
        if (!_consumers.Add((consumer, path)))
            _pictures.Release(path);
        var picture = await load;
        if (picture == null)
            UnregisterConsumer(consumer, path);
        return picture;
    }

    public void UnregisterConsumer(object consumer, string? path)
    {
        if (path != null && _consumers.Remove((consumer, path)))
            _pictures.Release(path);
    }

    /// Drops every picture and forgets who used it. Nothing has to be waited for.
    public ValueTask DisposeAsync()
    {
        _pictures.Clear();
        _consumers.Clear();
        return ValueTask.CompletedTask;
    }

    void IDisposable.Dispose() => DisposeAsync().AsTask().Forget();

    static async Task<Picture> Decode(string path, byte[] bytes)
    {
        if (bytes.Length == 0)
            throw new InvalidDataException("Image data is null or empty.");
        try
        {
            return await Picture.FromBytes(path, bytes);
        }
        catch (InvalidDataException e)
        {
            throw new InvalidDataException("Failed to load image data into texture.", e);
        }
    }
}
