namespace Engine;

/// Collects all that is printed in a scene on one sheet, row by row.
public sealed class Atlas(int width, int height)
{
    /// The paper reaches so many pixels further, or reduced copies would mix with their neighbours.
    const int Margin = 4;

    readonly SKBitmap _color = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
    readonly SKBitmap _glow = new(new SKImageInfo(width, height, SKColorType.Gray8, SKAlphaType.Opaque));
    int _x, _y, _row;

    /// Draws into a free place; what `glow` draws white shines at night.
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
        Draw(_color, wide, high, paper, draw);
        if (glow != null)
            Draw(_glow, wide, high, SKColors.Black, glow);
        var cell = new Cell((float)(_x + Margin) / width, (float)(_y + Margin) / height, (wide - 2f * Margin) / width, (high - 2f * Margin) / height);
        _x += wide;
        _row = Math.Max(_row, high);
        return cell;
    }

    /// Ends the sheet.
    public unsafe SceneTexture ToTexture()
    {
        byte* color = (byte*)_color.GetPixels(), glow = (byte*)_glow.GetPixels();
        for (var i = 0; i < width * height; i++)
            color[i * 4 + 3] = (byte)(255 - glow[i]);
        _glow.Dispose();
        return new(_color);
    }

    void Draw(SKBitmap sheet, int wide, int high, SKColor paper, Action<SKCanvas> draw)
    {
        using var canvas = new SKCanvas(sheet);
        canvas.ClipRect(SKRect.Create(_x, _y, wide, high));
        canvas.DrawColor(paper, SKBlendMode.Src);
        canvas.Translate(_x + Margin, _y + Margin);
        draw(canvas);
    }
}
