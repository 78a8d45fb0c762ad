namespace Vistrel;

/// The four ways in which card is cut: a sheet with a lip, a hollow in it, a flat patch, and a slab that can be pressed.
public enum Cut
{
    Sheet,
    Hollow,
    Patch,
    Slab,
}

/// A piece of the printed matter that all screens are made of. Each is painted once and then stretched to every size.
public readonly record struct Surface(Cut Cut, SKColor Tone, float Radius, float Lip = 0, int Sunk = 0, bool Off = false)
{
    /// Room around the piece for its shadow.
    const float Around = 32;

    static readonly PerLoop<Dictionary<(Surface, float Height, float Scale), SKImage>> Painted = new(() => []);

    /// A card, a popup, a row.
    public static Surface Sheet(SKColor tone, float radius, float lip) => new(Cut.Sheet, tone, radius, lip);

    /// A slot, a track, a field.
    public static Surface Hollow(SKColor tone, float radius) => new(Cut.Hollow, tone, radius);

    /// A balance, a bar over the scene: flat and without a shadow.
    public static Surface Patch(SKColor tone, float radius) => new(Cut.Patch, tone, radius);

    /// What can be pressed. Pressed, its face sinks into the lip by so many units.
    public static Surface Slab(SKColor tone, float radius, float lip, int sunk = 0, bool off = false) =>
        new(Cut.Slab, off ? Hues.Off : tone, radius, lip, sunk, off);

    /// The part of it on which things stand.
    public SKRect Face(SKRect area) => new(area.Left, area.Top + Sunk, area.Right, area.Bottom - Lip + Sunk);

    public void Draw(SKCanvas canvas, SKRect area)
    {
        if (area.Width < 1 || area.Height < 1)
            return;
        var scale = Canvas.Detail;
        // Only a slab's light runs over its whole height; all others can be stretched downwards too.
        var radius = MathF.Ceiling(Math.Min(Radius, Math.Min(area.Width, area.Height) / 2));
        var height = Cut == Cut.Slab ? MathF.Round(area.Height) : Math.Min(area.Height, 2 * radius + Lip + 12 + 6 / scale);
        var piece = this with { Radius = radius };
        if (!Painted.Value.TryGetValue((piece, height, scale), out var image))
            Painted.Value[(piece, height, scale)] = image = piece.Paint(height, scale);

        var edge = (int)MathF.Ceiling((Around + radius + 2) * scale);
        var lowEdge = Math.Min(edge + (int)MathF.Ceiling(Lip * scale), image.Height - edge - 1);
        canvas.Save();
        canvas.Scale(1 / scale);
        var target = new SKRect((area.Left - Around) * scale, (area.Top - Around) * scale, (area.Right + Around) * scale, (area.Bottom + Around) * scale);
        var middle = new SKRectI(edge, edge, image.Width - edge, Math.Max(edge + 1, image.Height - lowEdge));
        canvas.DrawImageNinePatch(image, middle, target, SKFilterMode.Linear);
        canvas.Restore();
    }

    SKImage Paint(float height, float scale)
    {
        // The middle that is stretched is some pixels wide, however small the window.
        var width = 2 * Radius + 8 + 6 / scale;
        using var surface =
            SKSurface.Create(new SKImageInfo((int)MathF.Ceiling((width + 2 * Around) * scale), (int)MathF.Ceiling((height + 2 * Around) * scale)));
        var canvas = surface.Canvas;
        canvas.Scale(scale);
        canvas.Translate(Around, Around);
        var area = new SKRect(0, 0, width, height);
        switch (Cut)
        {
            case Cut.Sheet:
                PaintShadow(canvas, area, 10);
                Fill(canvas, area, Tone == Hues.Paper ? Hues.Board : Tone.Deep(0.84f));
                Fill(canvas, Face(area), Tone);
                break;
            case Cut.Hollow:
                Fill(canvas, area, Tone.Deep(0.87f));
                Fill(canvas, area with { Top = area.Top + 5 }, Tone);
                break;
            case Cut.Patch:
                Fill(canvas, area, Tone);
                break;
            case Cut.Slab:
                PaintSlab(canvas, area);
                break;
        }
        return surface.Snapshot();
    }

    void PaintSlab(SKCanvas canvas, SKRect area)
    {
        var face = Face(area);
        if (!Off)
            PaintShadow(canvas, area, 8 - Sunk / 2f);
        Fill(canvas, area with { Top = face.Top }, Tone == Hues.Paper ? Hues.Board : Tone.Deep());
        using var light = new SKPaint { IsAntialias = true };
        light.Shader = SKShader.CreateLinearGradient(new(0, face.Top), new(0, face.Bottom), [Tone.Pale(), Tone], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(face, Radius, Radius, light);
        // The upper edge catches the light.
        using var below = new SKRoundRect(face with { Top = face.Top + 5, Bottom = face.Bottom + 5 }, Radius);
        canvas.Save();
        canvas.ClipRoundRect(below, SKClipOperation.Difference, true);
        Fill(canvas, face, SKColors.White.Fade(Off ? 0.3f : 0.55f));
        canvas.Restore();
    }

    void PaintShadow(SKCanvas canvas, SKRect area, float drop)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        using var shade = new SKPaint { IsAntialias = true, Color = Hues.Shadow.Fade(0.28f), MaskFilter = blur };
        canvas.DrawRoundRect(area with { Top = area.Top + drop, Bottom = area.Bottom + drop }, Radius, Radius, shade);
    }

    void Fill(SKCanvas canvas, SKRect area, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawRoundRect(area, Radius, Radius, paint);
    }
}
