namespace Wendlow;

/// Draws the shown tiles of a grid as one soft, round shape, on a picture of the interface or in the scene.
public sealed class BlobTileLayer : Node
{
    const int PointsPerTile = 80, IconSize = 256;

    static readonly PerRun<Dictionary<string, BlobTileLayer>> IdToLayerMap = new(() => []);

    /// A word for each row, a bit for each tile; so a layer is 32 tiles wide at most.
    uint[] _tilesVisible = [];
    bool _textureDirty;
    Picture? _sprite;
    SKRegion? _geometry;

    /// A later layer of the same name takes the place of this one in `GetLayer`.
    public BlobTileLayer(string name)
    {
        Name = name;
        IdToLayerMap.Value[name] = this;
    }

    public Image? Image { get; init; }
    public BlobRenderer? Renderer { get; init; }
    public SKColor Color { get; init; } = SKColors.White;

    /// The more, the tighter the corners.
    public int PixelsPerTile { get; init; } = 2;

    /// The layer is switched on from `Init` on, though it has no tiles yet. After the first change it is on only while it shows some.
    public bool AlwaysVisible { get; init; }

    public BlobMask Mask { get; private set; } = new(2, 2);

    /// The size of its picture in tiles, with the frame.
    public Vector2 Extent => new Vector2(Mask.Width, Mask.Height) / PixelsPerTile;

    public Dictionary<string, object> MaterialPropertyBlock { get; } = [];

    public static BlobTileLayer? GetLayer(string layerId) => IdToLayerMap.Value.GetValueOrDefault(layerId);

    public void Init(int boardWidth, int boardHeight)
    {
        Mask = new(boardWidth * PixelsPerTile + 2, boardHeight * PixelsPerTile + 2);
        _tilesVisible = new uint[boardHeight];
        _textureDirty = false;
        _geometry?.Dispose();
        _geometry = null;
        BlobShader.Describe(Mask, MaterialPropertyBlock);
        Upload();
        Switch(AlwaysVisible);
    }

    public void SetTileAlpha(int x, int y, float alpha)
    {
        Mask.SetBlock(x * PixelsPerTile + 1, y * PixelsPerTile + 1, PixelsPerTile, alpha);
        _textureDirty = true;
        _tilesVisible[y] = alpha > 0 ? _tilesVisible[y] | 1u << x : _tilesVisible[y] & ~(1u << x);
    }

    /// Shows with the next change of a tile.
    public void SetFrameAlpha(float alpha) => Mask.SetFrame(alpha);

    public Routine FadeIn(float duration, float delay) => Run(async token =>
    {
        Fade(0);
        await Game.Seconds(delay, token);
        for (var t = 0f; t < 1;)
        {
            t += Game.Delta / duration;
            Fade(Math.Min(t, 1));
            await Game.NextFrame(token);
        }
    });

    /// Gives the renderer the scale of `reference`. Its lower left corner comes half a tile and the frame to the left of that, and as far above.
    public void SetToTransform(Node3D reference)
    {
        var edge = 0.5f + 1f / PixelsPerTile;
        Renderer?.Scale = reference.Scale;
        Renderer?.WorldPosition = reference.WorldPosition + new Vector3(-edge, edge, 0);
    }

    public void UpdateMaterialPropertyBlock() => Renderer!.Show(Render(), Extent);

    public void UpdatePropertyBlock()
    {
        if (Renderer != null)
            UpdateMaterialPropertyBlock();
    }

    /// For developers: from now on only what is in the mask now is drawn.
    public void UpdateSpriteGeometry()
    {
        var pixels = Mask.FilledPixels().ToList();
        _geometry?.Dispose();
        _geometry = new();
        foreach (var (x, y) in pixels)
            _geometry.Op(SKRectI.Create(x, Mask.Height - 1 - y, 1, 1), SKRegionOperation.Union);
        Log.Info("Pixel count: " + pixels.Count);
        Upload();
    }

    /// For developers: one tile as a PNG. The layer is left with that tile.
    public byte[] CreateIconSprite()
    {
        Init(1, 1);
        SetTileAlpha(0, 0, 1);
        Upload();
        var size = (PixelsPerTile + 2) * IconSize / PixelsPerTile;
        var corner = (IconSize - size) / 2;
        using var icon = Picture.Drawn(IconSize, IconSize,
            canvas => BlobShader.Draw(canvas, SKRect.Create(corner, corner, size, size), MaterialPropertyBlock, Color));
        using var png = icon.Face.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// However many tiles have changed, it is drawn once.
    protected override void Update()
    {
        if (!_textureDirty)
            return;
        _textureDirty = false;
        Switch(_tilesVisible.Any(row => row != 0));
        Upload();
    }

    protected override void Destroyed()
    {
        _sprite?.Dispose();
        _geometry?.Dispose();
        if (GetLayer(Name) == this)
            IdToLayerMap.Value.Remove(Name);
    }

    void Upload()
    {
        UpdatePropertyBlock();
        if (Image == null)
            return;
        var older = _sprite;
        Image.Picture = _sprite = Render();
        older?.Dispose();
    }

    Picture Render() => Picture.Drawn((int)(Extent.X * PointsPerTile), (int)(Extent.Y * PointsPerTile), canvas =>
    {
        canvas.Scale((float)PointsPerTile / PixelsPerTile);
        if (_geometry != null)
        {
            using var outline = _geometry.GetBoundaryPath();
            canvas.ClipPath(outline);
        }
        BlobShader.Draw(canvas, SKRect.Create(Mask.Width, Mask.Height), MaterialPropertyBlock, Color);
    });

    void Switch(bool on)
    {
        Image?.Active = on;
        Renderer?.Active = on;
    }

    void Fade(float alpha)
    {
        Image?.Tint = SKColors.White.Fade(alpha);
        Renderer?.Image.Tint = SKColors.White.Fade(alpha);
    }
}
