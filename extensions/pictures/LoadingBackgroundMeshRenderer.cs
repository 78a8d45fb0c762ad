namespace Olvix;

/// Prints a picture out of a cache on a thing in the scene, such as the flag of a pin.
public sealed class LoadingBackgroundMeshRenderer : Node
{
    readonly HeldPicture _picture;
    SceneTexture? _texture;

    public LoadingBackgroundMeshRenderer(Model? meshRenderer)
    {
        MeshRenderer = meshRenderer;
        _picture = new(this, LoadImage);
    }

    public Model? MeshRenderer { get; }

    /// "On" while the picture is on its way, and as long as none is named.
    public BoolStateChanger? LoadingStateChanger { get; init; }

    /// Changes the colours of the print.
    public SKColorFilter? Filter { get; init; }

    public void Init(BackgroundImageCache? cache, string? imageReference) => _picture.Want(cache, imageReference);

    protected override void Appeared() => _picture.Appeared();

    protected override void Disappeared() => _picture.Release();

    protected override void Destroyed() => _texture?.Dispose();

    async Task LoadImage(Task<Picture?> loading)
    {
        LoadingStateChanger?.SetState(true);
        if (string.IsNullOrEmpty(_picture.Reference))
            return;
        var picture = await loading;
        LoadingStateChanger?.SetStateAnimated(false, this);
        if (!MeshRenderer.IsAlive() || picture is not { Alive: true })
            return;
        _texture?.Dispose();
        _texture = SceneTexture.Of(picture, filter: Filter);
        MeshRenderer.Texture = _texture;
    }
}
