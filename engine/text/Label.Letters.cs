namespace Engine;

/// How the laid out text is drawn, letter by letter if somebody moves them.
public partial class Label
{
    /// Pictures stand a little over the capitals; with a border they need some of the room for it.
    const float PictureSize = 1.15f, DieCutSize = 1.1f;

    /// Shares of the letters' size: how far the shadow drops, and how thick the line through struck letters is.
    const float ShadowDrop = 0.1f, StrikeWidth = 0.07f;

    /// How much wider than the inner rim the outer one is, and how much further it drops.
    const float OuterRimSize = 1.6f;

    [ThreadStatic] static SKPaint? _ink;

    SKColor? _color;
    Align _align;
    Align _alignDown = Align.Center;
    Glyph[]? _glyphs;
    SKShader? _gradient;

    enum Coat { Shadow, OuterRim, Rim, Face }

    /// Instead of the style's colour.
    public SKColor? Color { get => _color; set { DropGradient(); Paint(ref _color, value); } }

    /// Wrapped lines around a middle are made about equally long.
    public Align Align { get => _align; set => Reset(ref _align, value); }
    public Align AlignDown { get => _alignDown; set => Paint(ref _alignDown, value); }

    /// The characters, each to be moved by itself. A new text forgets what was done to them.
    public IReadOnlyList<Glyph> Glyphs => _glyphs ?? SpellOut();

    bool Even => _wrap && _align == Align.Center;

    /// Where a character stands before it is moved: from the middle of the text, in the units of `Glyph.Offset`.
    public Vector2 MiddleOf(int character)
    {
        var layout = Laid();
        var top = -layout.Height / 2;
        foreach (var line in layout.Lines)
        {
            foreach (var part in line.Parts)
                if (part.FirstChar == character)
                    return new(part.Left + (part.Width - line.Width) / 2, part.Size * TextStyle.Capitals - top - line.Baseline);
            top += line.Step;
        }
        return Vector2.Zero;
    }

    /// Onto a picture of one's own. A label that stands in no layout has no room, and is aligned to the canvas's origin.
    public void Print(SKCanvas canvas) => Draw(canvas);

    protected override void Draw(SKCanvas canvas)
    {
        if (_text == "")
            return;
        var layout = Laid();
        var count = canvas.Save();
        canvas.Translate(0, (Area.Height - layout.Height * _scale) * Share(_alignDown));
        canvas.Scale(_scale);
        _ink ??= new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        if (_style.Shadow != null)
            DrawLines(canvas, layout, Coat.Shadow);
        if (_style.OuterRim != null)
            DrawLines(canvas, layout, Coat.OuterRim);
        if (_style.Rim != null)
            DrawLines(canvas, layout, Coat.Rim);
        DrawLines(canvas, layout, Coat.Face);
        _ink.Shader = null;
        canvas.RestoreToCount(count);
    }

    void DrawLines(SKCanvas canvas, TextLayout layout, Coat coat)
    {
        var reach = _style.OuterRim != null && coat < Coat.Rim ? OuterRimSize : 1;
        var drop = coat switch { Coat.Shadow => ShadowDrop, Coat.Face => 0, _ => _style.RimDrop } * _style.Size * reach;
        _ink!.StrokeWidth = _style.Size * _style.RimWidth * reach;
        _ink.Style = _style.Rim == null || coat == Coat.Face ? SKPaintStyle.Fill : SKPaintStyle.StrokeAndFill;
        var top = drop;
        foreach (var line in layout.Lines)
        {
            canvas.Save();
            canvas.Translate((Area.Width / _scale - line.Width) * Share(_align), top + line.Baseline);
            foreach (var part in line.Parts)
                DrawPart(canvas, part, coat);
            if (_style.Strike && coat == Coat.Face)
                canvas.DrawRect(0, -line.Size * (TextStyle.Capitals + StrikeWidth / 2), line.Width, line.Size * StrikeWidth, _ink);
            canvas.Restore();
            top += line.Step;
        }
    }

    void DrawPart(SKCanvas canvas, LinePart part, Coat coat)
    {
        var glyph = _glyphs != null && part.FirstChar < _glyphs.Length ? _glyphs[part.FirstChar] : null;
        var own = glyph?.Color ?? part.Look.Color;
        var face = own ?? _color ?? _style.Color;
        if (glyph is { Alpha: < 1 })
            face = face.WithAlpha((byte)(face.Alpha * glyph.Alpha));
        var color = coat switch { Coat.Shadow => _style.Shadow!.Value, Coat.OuterRim => _style.OuterRim!.Value, Coat.Rim => _style.Rim!.Value, _ => face };
        _ink!.Color = coat == Coat.Face ? color : color.WithAlpha((byte)(color.Alpha * face.Alpha / 255));
        _ink.Shader = coat == Coat.Face && own == null && _color == null ? Gradient() : null;
        canvas.Save();
        canvas.Translate(part.Left, -part.Look.Raise);
        if (glyph != null)
            Move(canvas, glyph, new(part.Width / 2, -part.Size * TextStyle.Capitals));
        if (part.Letters != null)
            canvas.DrawText(part.Letters, 0, 0, _ink);
        else if (part.Picture != null && coat == Coat.Face)
            DrawPicture(canvas, part);
        canvas.Restore();
    }

    static void Move(SKCanvas canvas, Glyph glyph, Vector2 middle)
    {
        canvas.Translate(middle.X + glyph.Offset.X, middle.Y - glyph.Offset.Y);
        canvas.RotateDegrees(-glyph.Angle);
        canvas.Scale(glyph.Scale);
        canvas.Translate(-middle.X, -middle.Y);
    }

    /// Where letters have a rim, pictures have a border: green money would vanish on a green button.
    void DrawPicture(SKCanvas canvas, LinePart part)
    {
        var dieCut = _style.Rim != null;
        var size = part.Size * (dieCut ? DieCutSize : PictureSize);
        var place = SKRect.Create((part.Width - size) / 2, -part.Size * TextStyle.Capitals - size / 2, size, size);
        part.Picture!.Draw(canvas, place, dieCut);
    }

    SKShader? Gradient()
    {
        if (_style.Feet is { } feet)
            _gradient ??= SKShader.CreateLinearGradient(new(0, -2 * TextStyle.Capitals * _style.Size), new(0, 0), [_style.Color, feet], SKShaderTileMode.Clamp);
        return _gradient;
    }

    void DropGradient()
    {
        _gradient?.Dispose();
        _gradient = null;
    }

    Glyph[] SpellOut()
    {
        // From now on the letters are laid one by one.
        _glyphs = [];
        _layout = null;
        Redraw();
        var lines = Laid().Lines;
        var visible = lines.SelectMany(line => line.Parts).Select(part => part.FirstChar).ToHashSet();
        var glyphs = new List<Glyph>();
        for (var line = 0; line < lines.Length; line++)
            for (var end = glyphs.Count + lines[line].Characters; glyphs.Count < end;)
                glyphs.Add(new(this, line, visible.Contains(glyphs.Count)));
        return _glyphs = [.. glyphs];
    }

    static float Share(Align align) => align switch { Align.Center => 0.5f, Align.End => 1, _ => 0 };
}
