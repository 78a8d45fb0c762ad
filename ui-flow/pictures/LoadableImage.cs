namespace Vistrel;

/// A small picture by address: a flag, the art of a pack.
public sealed class LoadableImage : LoadedImage
{
    public void SetImagePath(string? newPath) => Want(newPath);

    protected override Picture? Find(string? reference) => ImageLoader.Instance.Find(reference);

    protected override Task<Picture?> Hold(string reference) => ImageLoader.Instance.RegisterConsumerAndLoad(this, reference);

    protected override void Release(string reference) => ImageLoader.Instance.UnregisterConsumer(this, reference);
}
