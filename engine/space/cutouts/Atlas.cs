namespace Engine;

/// Collects all that is printed in a scene on one sheet, row by row.
public sealed class Atlas(int width, int height)
{
    /// The paper reaches so many pixels further, or reduced copies would mix with their neighbours.
    const int Margin = 4;

    readonly List<Print> _prints = [];
    readonly List<Mesh> _bodies = [];
    int _x, _y, _row;

    /// Finds a free place for a drawing; what `glow` draws white shines at night.
    public Cell Add(float across, float down, SKColor paper, Action<SKCanvas> draw, Action<SKCanvas>? glow = null)
    {
        var wide = (int)across + 2 * Margin;
        var high = (int)down + 2 * Margin;
        if (_x + wide > width)
        {
            _x = 0;
            _y = _y + _row;
            _row = 0;
        }
        if (wide > width || _y + high > height)
            throw new InvalidOperationException("The pictures of this scene do not fit on their sheet.");
        _prints.Add(new(SKRect.Create(_x, _y, wide, high), paper, draw, glow));
        var cell = new Cell((float)(_x + Margin) / width, (float)(_y + Margin) / height, (wide - 2f * Margin) / width, (high - 2f * Margin) / height);
        _x += wide;
        _row = Math.Max(_row, high);
        return cell;
    }

    /// A body that adds its pictures when it is built.
    public Mesh Body(Func<MeshBuilder> build)
    {
        var body = new Mesh(build);
        _bodies.Add(body);
        return body;
    }

    /// Call it when everything has been added: with a window it prints the sheet at once.
    public SceneTexture ToTexture() => new(Draw);

    unsafe SKBitmap Draw()
    {
        _bodies.ForEach(body => body.Make());
        var sheet = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var glow = new SKBitmap(new SKImageInfo(width, height, SKColorType.Gray8, SKAlphaType.Opaque));
        foreach (var print in _prints)
        {
            Draw(sheet, print.Place, print.Paper, print.Draw);
            if (print.Glow != null)
                Draw(glow, print.Place, SKColors.Black, print.Glow);
        }
        byte* colors = (byte*)sheet.GetPixels(), lights = (byte*)glow.GetPixels();
        for (var i = 0; i < width * height; i++)
            colors[i * 4 + 3] = (byte)(255 - lights[i]);
        return sheet;
    }

    static void Draw(SKBitmap sheet, SKRect place, SKColor paper, Action<SKCanvas> draw)
    {
        using var canvas = new SKCanvas(sheet);
        canvas.ClipRect(place);
        canvas.DrawColor(paper, SKBlendMode.Src);
        canvas.Translate(place.Left + Margin, place.Top + Margin);
        draw(canvas);
    }

    sealed record Print(SKRect Place, SKColor Paper, Action<SKCanvas> Draw, Action<SKCanvas>? Glow);
}
