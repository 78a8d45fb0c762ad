namespace Wendlow;

/// Turns a picture into a thing of thick card: a figure cut out along its outline, or a playing card with round corners.
/// Lengths are widths of a tile.
public sealed class ProfileMeshGenerator : Node3D
{
    static readonly PerRun<CutBodies> Bodies = new(() => new());

    readonly Model _model = new();
    CutBodies.Key? _shown;

    public ProfileMeshGenerator() => Add(_model);

    /// The picture on the front.
    public Picture? SourceSprite { get; set; }

    /// Only playing cards have a printed back.
    public Picture? BacksideSprite { get; set; }

    /// A playing card of this size; without one the picture is cut out.
    public Vector2? GeneratedRect { get; set; }
    public float CornerRadius { get; set; } = 0.08f;

    /// How high a figure stands, unless it would be too wide then.
    public float Height { get; set; } = 1;
    public float Widest { get; set; } = 9;
    public float Border { get; set; } = 0.045f;

    /// A second, larger card of this colour behind the figure.
    public SKColor? Rim { get; set; }

    /// How thick a playing card is.
    public float EdgeHeight { get; set; } = 0.028f;

    /// 1 keeps light and shadow off it.
    public float IgnoreLight { get => _model.Unlit; set => _model.Unlit = value; }

    /// Throws a shadow.
    public bool Casts { get => _model.Casts; set => _model.Casts = value; }

    public SKColor SpriteColor { get => _model.Tint; set => _model.Tint = value; }

    /// As wide and high as it came out.
    public Vector2 Size => _shown == null ? Vector2.Zero : Bodies.Value[_shown].Size;

    /// The new picture takes the place of the old one; none leaves the old one standing.
    public void Generate(Picture? sprite)
    {
        SourceSprite = sprite;
        if (sprite != null)
            Generate();
    }

    public void Generate()
    {
        // A picture that could not be loaded is a single point.
        if (SourceSprite is not { Width: > 1 } picture)
            return;
        var key = GeneratedRect is { } size
            ? new CutBodies.Key(picture, BacksideSprite, size, CornerRadius, EdgeHeight, null)
            : new CutBodies.Key(picture, null, new(Widest, Height), Border, 0, Rim);
        if (key == _shown)
            return;
        var body = Bodies.Value.Take(key);
        Unload();
        (_shown, _model.Mesh, _model.Print) = (key, body.Mesh, body.Print);
    }

    public void Unload()
    {
        if (_shown != null)
            Bodies.Value.Return(_shown);
        (_shown, _model.Mesh, _model.Print) = (null, null, null);
    }

    protected override void Destroyed() => Unload();
}
