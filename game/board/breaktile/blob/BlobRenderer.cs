namespace Wendlow;

/// Shows a blob in the scene, with its lower left corner here and a unit for each tile. It is no model, since models cannot be seen through.
public sealed class BlobRenderer : Node3D
{
    readonly Panel3D _panel;

    public BlobRenderer() => _panel = Add(new Panel3D(new Node2D { Size = default, Children = [Image] }));

    public Image Image { get; } = new() { Solid = false, Anchor = Anchor.Center };

    /// `extent` is in tiles. The picture is its own from now on.
    public void Show(Picture picture, Vector2 extent)
    {
        var older = Image.Picture;
        Image.Picture = picture;
        Image.Size = extent * Canvas.PerWorldUnit;
        _panel.Position = new(extent / 2, 0);
        older?.Dispose();
    }

    protected override void Update() => Image.Scale = new(Scale.X, Scale.Y);

    protected override void Destroyed() => Image.Picture?.Dispose();
}
