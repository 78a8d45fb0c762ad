/*
 * Paints one house on a canvas, in a single pass: either its colours or, with `glow`, a black and
 * white mask of what shines. A public method stands for one style and builds it from back to front
 * out of Box, Path, Wall and Window, with y growing downwards to the ground at `h`. Both passes
 * must make the same calls in the same order, because Window takes lit or dark from a running
 * number and black shapes have to hide the same windows that the coloured ones do. The helpers
 * share one paint, so they set its colour before they draw. A new pass needs a new painter.
 */
namespace Wendlow;

/// Walls, roofs and windows of one house. Asked for its glow it draws lit windows white and all else black.
sealed partial class HousePainter(SKCanvas canvas, bool glow, float w, float h, SKColor wall, SKColor roof, SKColor glass, SKColor trim, int lit) : IDisposable
{
    static readonly SKColor[] SideLight = [new(255, 255, 255, 50), new(0, 0, 0, 0), new(60, 30, 60, 46)];
    static readonly SKColor Cream = new(255, 250, 238);

    readonly SKPaint _paint = new() { IsAntialias = true };
    readonly SKColor _dark = Times(roof, 0.8f), _shade = Times(wall, 0.84f);
    /// <summary>
    /// Read from the starting number, not from `_lit`, which moves on with the windows.
    /// </summary>
    readonly bool _advertises = lit % 2 == 0;
    int _lit = lit;

    public void Dispose() => _paint.Dispose();

    public void Mansard()
    {
        Box(7, 3, 6, 16, Times(trim, 0.9f));
        Box(w - 15, 1, 7, 16, Times(trim, 0.9f));
        Path(roof, $"M2 27 Q5 18 6 10 H{w - 6} Q{w - 5} 18 {w - 2} 27Z");
        Box(4, 8, w - 8, 3, _dark, 1);
        for (var i = 0; i < 3; i++)
        {
            var x = w * (i + 0.5f) / 3;
            Box(x - 4, 14, 8, 11, Times(wall, 1.04f), 3);
            Window(x - 2.4f, 16, 4.8f, 8, 2);
        }
        Wall(2, 27, w - 4, h - 27);
        Box(0, 25.5f, w, 3, Times(wall, 1.05f), 1);
        // Whole floors of 15 fit above the shop, which takes the rest, from 14 to just under 29: a
        // height of 80 gives two floors and a shop of 18.
        var floors = (int)((h - 46) / 15);
        for (var floor = 0; floor < floors; floor++)
            for (var i = 0; i < 3; i++)
            {
                var x = w * (i + 0.5f) / 3;
                var y = 32 + floor * 15;
                Box(x - 4.6f, y, 9.2f, 10, _shade, 1);
                Window(x - 2.9f, y + 0.6f, 5.8f, 9.4f, 1);
                Box(x - 5.4f, y + 8, 10.8f, 1.3f, Times(glass, 0.55f));
            }
        Shop(32 + floors * 15f);
    }

    public void Spire()
    {
        Path(roof, $"M{w / 2} 4 L{w - 5} 44 H5Z");
        Path(_dark, $"M{w / 2} 4 L{w - 5} 44 H{w / 2}Z");
        Box(w / 2 - 0.8f, 0, 1.6f, 8, trim);
        Wall(4, 44, w - 8, h - 44);
        Box(2, 42, w - 4, 4, _shade, 1);
        Box(w / 2 - 6.5f, 50, 13, 13, Cream, 6.5f);
        Box(w / 2 - 0.7f, 52, 1.4f, 5.5f, Times(glass, 0.5f));
        Box(w / 2 - 0.7f, 56, 5, 1.4f, Times(glass, 0.5f));
        Window(w / 2 - 4, 68, 8, 15, 4);
        Window(w / 2 - 4, 89, 8, 13, 4);
    }

    public void Flat()
    {
        Wall(1, 6, w - 2, h - 6);
        for (var x = 1f; x < w - 5; x += 8)
            Box(x, 2, 5, 6, wall, 1);
        Box(1, 8, w - 2, 2, _shade);
        for (var floor = 0; floor < (int)((h - 18) / 16); floor++)
            for (var i = 0; i < 3; i++)
            {
                var x = w * (i + 0.5f) / 3;
                var y = 14 + floor * 16;
                Box(x - 4.4f, y - 1, 8.8f, 12, _shade, 4);
                Window(x - 3.2f, y, 6.4f, 10.5f, 3.2f);
            }
        // The door comes after the windows, as it may cut into the lowest middle one: at a height
        // of 52 that window ends at 40.5 and the door begins at 37.
        Box(w / 2 - 6, h - 15, 12, 16, trim, 5);
    }

    public void Dome()
    {
        Path(roof, $"M{w / 2} 8 C{w * 0.8f} 14 {w * 0.88f} 26 {w * 0.78f} 36 H{w * 0.22f} C{w * 0.12f} 26 {w * 0.2f} 14 {w / 2} 8Z");
        Path(_dark, $"M{w / 2} 8 C{w * 0.8f} 14 {w * 0.88f} 26 {w * 0.78f} 36 H{w * 0.6f} C{w * 0.7f} 24 {w * 0.6f} 14 {w / 2} 8Z");
        Box(w / 2 - 0.9f, 0, 1.8f, 10, trim);
        Box(w / 2 - 2.5f, 2, 5, 3.5f, trim, 1.7f);
        Wall(2, 36, w - 4, h - 36);
        Box(0, 34, w, 4, Times(wall, 1.05f), 1);
        for (var i = 0; i < 4; i++)
            Window(w * (i + 0.5f) / 4 - 3.6f, 44, 7.2f, 14, 3.6f);
        Box(w / 2 - 6, h - 13, 12, 14, trim, 5);
    }

    public void Minaret()
    {
        Path(roof, $"M{w / 2} 4 L{w / 2 + 5} 20 H{w / 2 - 5}Z");
        Box(w / 2 - 0.8f, 0, 1.6f, 6, trim);
        Wall(w / 2 - 4, 20, 8, 24);
        // The balconies cover the joints where the shaft gets broader: this one spans 42 to 46,
        // between a wall that ends at 44 and one that starts at 46.
        Box(1.5f, 42, w - 3, 4, trim, 1);
        Wall(w / 2 - 5.5f, 46, 11, 34);
        Box(0, 78, w, 4, trim, 1);
        Wall(w / 2 - 7, 82, 14, h - 82);
        Window(w / 2 - 2, 24, 4, 12, 2);
        Window(w / 2 - 2, 54, 4, 14, 2);
        Window(w / 2 - 2.5f, 88, 5, 14, 2.5f);
    }

    /// A town house with two domed pavilions on its roof and a balcony on every floor.
    public void Haveli()
    {
        foreach (var x in (float[])[10, w - 10])
        {
            Box(x - 0.6f, 0, 1.2f, 5, trim);
            Path(roof, $"M{x - 6} 13 C{x - 8} 7 {x - 3} 6 {x} 3 C{x + 3} 6 {x + 8} 7 {x + 6} 13Z");
            Box(x - 6, 13, 12, 10, _shade);
            Window(x - 3.5f, 15, 7, 10, 3);
            Box(x - 8.5f, 12, 17, 2, trim, 1);
        }
        // Drawn after the pavilions, so that it cuts their windows, which reach down to 25, off at
        // 22.
        Wall(2, 22, w - 4, h - 22);
        Box(0, 21, w, 2.5f, _shade, 1);
        // The last row starts above h - 30, so its balcony, which ends at y + 13, stays clear of
        // the door's tip at h - 16.
        for (var y = 28f; y < h - 30; y += 18)
        {
            for (var i = 0; i < 3; i++)
                Window(w * (i + 1) / 4 - 3.6f, y, 7.2f, 12, 3.6f);
            Box(5, y + 9, w - 10, 4, trim, 1);
        }
        Path(Times(trim, 0.7f), $"M{w / 2 - 7} {h} V{h - 9} Q{w / 2 - 7} {h - 13} {w / 2} {h - 16} Q{w / 2 + 7} {h - 13} {w / 2 + 7} {h - 9} V{h}Z");
    }

    public void Tower()
    {
        Wall(2, 6, w - 4, h - 6);
        Box(w * 0.3f, 1, w * 0.4f, 6, _shade, 1);
        var pane = (w - 10) / 4;
        // A window is 5 high, so with this limit the last row ends above the base, which begins at
        // h - 9.
        for (var y = 11f; y < h - 14; y += 8)
            for (var i = 0; i < 4; i++)
                Window(5 + i * pane + 0.7f, y, pane - 1.4f, 5, 0.6f);
        if (_advertises)
            Sign();
        Box(2, h - 9, w - 4, 9, Times(trim, 0.7f));
    }

    public void Pagoda()
    {
        Box(w / 2 - 0.9f, 0, 1.8f, 14, trim);
        // From the top down, each storey 6.8 broader than the last. A wall ends at y + 23 but the
        // next roof begins at y + 20, so the lower roof hides its foot.
        for (var i = 0; i < 4; i++)
        {
            var y = 12 + i * 20f;
            var half = 12 + i * 3.4f;
            Wall(w / 2 - half + 3, y + 7, half * 2 - 6, 16);
            Window(w / 2 - 3, y + 10, 6, 8);
            var left = w / 2 - half;
            var right = w / 2 + half;
            var ridge = half * 0.55f;
            Path(roof, $"M{left - 4} {y + 9} Q{left} {y + 5} {w / 2 - ridge} {y} H{w / 2 + ridge} Q{right} {y + 5} {right + 4} {y + 9}Z");
            Box(w / 2 - half - 3, y + 7.4f, half * 2 + 6, 1.8f, _dark);
        }
    }

    public void Cabin()
    {
        // Drawn first, so the roof covers the chimney's foot.
        Box(w - 17, 2, 7, 20, Times(wall, 0.7f));
        Wall(6, 26, w - 12, h - 26);
        for (var y = 30f; y < h; y += 5)
            Box(6, y, w - 12, 0.9f, _shade);
        Window(11, 34, 10, 10, 1);
        Window(w - 21, 34, 10, 10, 1);
        Box(w / 2 - 4.5f, 36, 9, h - 36, trim, 1);
        Path(Times(wall, 0.7f), $"M{w / 2} 6 L{w} 31 L{w - 3} 34 L{w / 2} 13 L3 34 L0 31Z");
        Path(roof, $"M{w / 2} 3 Q{w / 2 + 3} 3 {w / 2 + 5} 6 L{w} 28 Q{w} 32 {w - 3} 31 L{w / 2} 10 L3 31 Q0 32 0 28 L{w / 2 - 5} 6 Q{w / 2 - 3} 3 {w / 2} 3Z");
    }

    /// <summary>
    /// Fills the house from `top` to the ground and comes after the wall it lies on. The window is
    /// h - top - 6 high, so `top` has to stay well above the ground.
    /// </summary>
    void Shop(float top)
    {
        Box(2, top, w - 4, h - top, Times(trim, 0.62f));
        Window(5, top + 4, w * 0.46f, h - top - 6, 1);
        Box(w - 13, top + 4, 7.5f, h - top - 4, Times(trim, 0.42f), 1);
        var stripe = (w - 2) / 8;
        // Stripes overlap by 0.1, so that no seam shows between their smoothed edges.
        for (var i = 0; i < 8; i++)
            Box(1 + i * stripe, top - 1, stripe + 0.1f, 5.5f, i % 2 == 0 ? trim : Cream, 1);
    }

    void Sign()
    {
        Box(w - 8, 16, 8, 34, trim, 2);
        for (var i = 0; i < 4; i++)
            Box(w - 6, 19 + i * 7.5f, 4, 4.5f, Cream, 1);
        if (!glow)
            return;
        // Box has left the board and its marks black in the glow; one white shape over them makes
        // the whole sign shine.
        _paint.Color = SKColors.White;
        canvas.DrawRoundRect(w - 8, 16, 8, 34, 2, 2, _paint);
    }

    /// <summary>
    /// Black in the glow, not left out: it has to put out windows that lie behind it.
    /// </summary>
    void Box(float x, float y, float width, float height, SKColor color, float round = 0)
    {
        _paint.Color = glow ? SKColors.Black : color;
        canvas.DrawRoundRect(x, y, width, height, round, round, _paint);
    }

    /// <summary>
    /// The text is formatted without regard to the system's language, since a decimal comma would
    /// be read as a separator between two numbers of the path.
    /// </summary>
    void Path(SKColor color, FormattableString way)
    {
        _paint.Color = glow ? SKColors.Black : color;
        using var path = SKPath.ParseSvgPathData(FormattableString.Invariant(way));
        canvas.DrawPath(path, _paint);
    }

    /// <summary>
    /// Lays a gradient over the plain wall, lighter on the left and darker on the right. It spans
    /// this wall's own width, so narrow walls look round as well.
    /// </summary>
    void Wall(float x, float y, float width, float height)
    {
        Box(x, y, width, height, wall);
        if (glow)
            return;
        using var shading = SKShader.CreateLinearGradient(new(x, 0), new(x + width, 0), SideLight, SKShaderTileMode.Clamp);
        _paint.Shader = shading;
        // The paint's opacity also weakens a shader, so it is set to full.
        _paint.Color = SKColors.White;
        canvas.DrawRect(x, y, width, height, _paint);
        // The paint is shared: left in place, the gradient would fill the next shape instead of
        // its colour.
        _paint.Shader = null;
    }

    void Window(float x, float y, float width, float height, float round = 0)
    {
        // The number steps by 37 within 101, and a multiple of 3 is dark. From 1 it goes 37, 56,
        // 52, 5, 84: four lit windows, then a dark one. From 0 it stays 0, and the house is dark
        // throughout.
        var on = (_lit = _lit * 37 % 101) % 3 != 0;
        _paint.Color = !glow ? glass : on ? SKColors.White : SKColors.Black;
        canvas.DrawRoundRect(x, y, width, height, round, round, _paint);
        if (glow)
            return;
        _paint.Color = new(255, 255, 255, 70);
        canvas.DrawRect(x + width * 0.12f, y + height * 0.1f, width * 0.3f, height * 0.45f, _paint);
    }

    /// <summary>
    /// Above 1 it brightens, and a part stops at 255 where it would otherwise wrap round to a dark
    /// value: 250 times 1.05 gives 255. The result is opaque, whatever the opacity of `color`.
    /// </summary>
    static SKColor Times(SKColor color, float by)
    {
        byte Part(byte part) => (byte)Math.Min(255, part * by);
        return new(Part(color.Red), Part(color.Green), Part(color.Blue));
    }
}
