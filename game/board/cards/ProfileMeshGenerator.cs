namespace Wendlow;

/// Turns a picture into a thing of thick card: a figure cut out along its outline, or a playing card with round corners.
/// Lengths are in its own space. It does not scale itself to widths of a tile: whoever puts it up does.
public sealed class ProfileMeshGenerator : Node3D
{
    static readonly PerRun<CutBodies> Bodies = new(() => new());

    readonly Model _model = new();
    CutBodies.Key? _shown;

    /// Its own mesh while it is curved; the flat one is shared.
    Mesh? _bent;
    (Vector2 Curvature, Vector2 Offset) _curl;
    bool _wasCut;

    public ProfileMeshGenerator() => Add(_model);

    public Picture? SourceSprite { get; set; }

    /// Only playing cards have a printed back; a figure's is bare card.
    public Picture? BacksideSprite { get; set; }

    /// A playing card of this size; without one the picture is cut out.
    public Vector2? GeneratedRect { get; set; }
    public float CornerRadius { get; set; } = 0.08f;
    public int CornerSegments { get; set; } = 3;

    /// The edge's cross-section, from the back to the face: shares of the thickness, and of the way from the inner ring to the outer one.
    /// Without one the edge is round.
    public IReadOnlyList<Vector2>? EdgeProfile { get; set; }

    /// How far the profile's outer ring lies outside the outline, and its inner ring inside that.
    public float EdgeOffset { get; set; }
    public float EdgeWidth { get; set; }

    /// How high a figure stands, unless it would be too wide then.
    public float Height { get; set; } = 1;
    public float Widest { get; set; } = 9;
    public float Border { get; set; } = 0.045f;

    /// A second, larger card of this colour behind the figure.
    public SKColor? Rim { get; set; }

    /// How thick a playing card is.
    public float EdgeHeight { get; set; } = 0.028f;

    /// The card on which a playing card is printed.
    public SKColor Layer2Color { get; set; } = CutoutBuilder.Paper;

    /// Above 1 the picture is printed smaller than the playing card's face, below 1 larger.
    public Vector2 SpriteScale { get; set; } = Vector2.One;

    /// Degrees by which the print is turned on a playing card's face.
    public float SpriteRotation { get; set; }

    /// With it a figure is as high as its picture's pixels say, whatever `Height` is.
    public bool OverridePixelsPerUnit { get; set; }
    public float PixelsPerUnit { get; set; } = 100;

    /// How far it curls across and along. A change shows with the next `UpdateCurvature`.
    public Vector2 Curvature { get; set; }

    /// The point round which it curls.
    public Vector2 CurvatureOffset
    {
        get;
        set
        {
            field = value;
            UpdateCurvature();
        }
    }

    /// 1 keeps light and shadow off it.
    public float IgnoreLight
    {
        get => _model.Unlit;
        set
        {
            _model.Unlit = value;
            UpdateCurvature();
        }
    }

    /// Throws a shadow.
    public bool Casts { get => _model.Casts; set => _model.Casts = value; }

    public SKColor SpriteColor { get => _model.Tint; set => _model.Tint = value; }
    public Vector2 Size => _shown == null ? Vector2.Zero : Bodies.Value[_shown].Size;

    /// How far up a figure is at least this wide.
    public float TopWiderThan(float width) => _shown == null ? 0 : Bodies.Value[_shown].Flat.Value.TopWiderThan(width);

    /// The new picture takes the place of the old one; none leaves the old one standing.
    public void Generate(Picture? sprite)
    {
        SourceSprite = sprite;
        if (sprite != null)
            Generate();
    }

    public void Generate()
    {
        if (SourceSprite is { Width: <= 1 })
            Log.Warning("Could not generate outline. Polygon has less than 3 points");
        if (KeyOf(SourceSprite) is not { } key || key == _shown)
            return;
        var body = Bodies.Value.Take(key);
        Unload();
        _shown = key;
        _wasCut = true;
        _model.Texture = body.Texture;
        UpdateCurvature();
    }

    public void UpdateCurvature()
    {
        if (_shown == null)
            return;
        var body = Bodies.Value[_shown];
        if (_bent != null && _curl == (Curvature, CurvatureOffset))
            return;
        _curl = (Curvature, CurvatureOffset);
        _bent?.Dispose();
        _bent = Curvature == Vector2.Zero ? null : body.Fine.Bent(Curl);
        _model.Mesh = _bent ?? body.Mesh;
    }

    /// Gets ready to show a picture, beside the main thread.
    public Task Prepare(Picture sprite) => KeyOf(sprite) is { } key ? Bodies.Value.Prepare(key) : Task.CompletedTask;

    public void Unload()
    {
        if (_shown != null)
            Bodies.Value.Return(_shown);
        _shown = null;
        _bent?.Dispose();
        _bent = null;
        _model.Mesh = null;
        _model.Texture = null;
    }

    /// A picture that was only set is cut when the thing first appears.
    protected override void Start()
    {
        if (!_wasCut)
            Generate();
    }

    protected override void Destroyed() => Unload();

    /// Towards the viewer: a playing card lies, a figure stands.
    Vector3 Curl(Vector3 place)
    {
        var lies = GeneratedRect != null;
        var way = new Vector2(place.X, lies ? place.Z : place.Y) - CurvatureOffset;
        return place + Vector2.Dot(Curvature, way * way) * (lies ? Vector3.UnitY : -Vector3.UnitZ);
    }

    /// A picture that could not be loaded is a single point, and has no body.
    CutBodies.Key? KeyOf(Picture? picture) => picture is not { Width: > 1 } ? null
        : GeneratedRect is { } size ? new(picture, BacksideSprite, size, CornerSegments > 0 ? CornerRadius : 0, EdgeHeight, Layer2Color, Finish)
        : new(picture, null, new(Widest, OverridePixelsPerUnit ? picture.Height / PixelsPerUnit : Height), Border, 0, Rim, Finish);

    CardFinish Finish => new(EdgeProfile == null ? null : new(EdgeOffset, EdgeWidth, EdgeProfile), Math.Max(1, CornerSegments), SpriteScale, SpriteRotation);
}
