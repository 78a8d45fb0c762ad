namespace Engine;

/// Shows a picture. Without a size of its own it is as large as the picture.
public class Image : Node2D
{
    [ThreadStatic] static SKPaint? _paint;

    Picture? _picture;
    SKColor _tint = SKColors.White;
    float _fill = 1;
    FillFrom _from;
    Edges _slice;
    Fit _fit;
    bool _dieCut;
    bool _fillCenter = true;
    SKColorFilter? _dye;

    public Image() => Solid = true;

    public Image(Picture? picture) : this() => _picture = picture;

    public Picture? Picture
    {
        get => _picture;
        set
        {
            if (_picture?.Width == value?.Width && _picture?.Height == value?.Height)
                Paint(ref _picture, value);
            else
                Change(ref _picture, value);
            // The same picture too, since its pixels may have been freed meanwhile.
            Prepare();
        }
    }

    public SKColor Tint
    {
        get => _tint;
        set
        {
            if (_tint == value)
                return;
            _tint = value;
            _dye?.Dispose();
            _dye = value.WithAlpha(255) == SKColors.White ? null : SKColorFilter.CreateBlendMode(value.WithAlpha(255), SKBlendMode.Modulate);
            Redraw();
        }
    }

    /// The share of the picture that is shown, 0 to 1.
    public float Fill { get => _fill; set => Paint(ref _fill, value); }
    public FillFrom From { get => _from; set => Paint(ref _from, value); }

    /// Corners of the picture that keep their size, in its pixels, when the rest is stretched.
    public Edges Slice { get => _slice; set => Paint(ref _slice, value); }

    /// Without it a sliced picture is only a frame.
    public bool FillCenter { get => _fillCenter; set => Paint(ref _fillCenter, value); }
    public Fit Fit { get => _fit; set => Paint(ref _fit, value); }

    /// With a white border, like something cut out of card.
    public bool DieCut { get => _dieCut; set => Paint(ref _dieCut, value); }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        if (_picture == null)
            return Vector2.Zero;
        var size = new Vector2(_picture.Width, _picture.Height);
        if (!float.IsNaN(Height))
            return size * (Height / size.Y);
        // Only a width that was set makes it larger than its picture.
        return size * Math.Min(float.IsNaN(Width) ? 1 : float.PositiveInfinity, maxWidth / size.X);
    }

    protected override bool FadesItself => Children.Count == 0;

    protected override void Resized() => Prepare();

    protected override void Draw(SKCanvas canvas)
    {
        var fill = Math.Clamp(_fill, 0, 1);
        if (_picture is not { Alive: true } || Area.IsEmpty || fill == 0)
            return;
        var count = canvas.Save();
        if (fill < 1)
            Clip(canvas, fill);
        _paint ??= new() { IsAntialias = true };
        var alpha = FadesItself ? Math.Clamp(Alpha, 0, 1) : 1;
        _paint.Color = SKColors.White.WithAlpha((byte)(_tint.Alpha * alpha + 0.5f));
        _paint.ColorFilter = _dye;
        if (_slice != default)
            DrawSliced(canvas, _picture.Face);
        else
            DrawWhole(canvas, _picture);
        canvas.RestoreToCount(count);
    }

    void DrawWhole(SKCanvas canvas, Picture picture)
    {
        if (_fit == Fit.Cover)
            canvas.ClipRect(Area, SKClipOperation.Intersect, true);
        picture.Draw(canvas, Target(), _dieCut, _paint);
    }

    void DrawSliced(SKCanvas canvas, SKImage image)
    {
        var middle = new SKRectI((int)_slice.Left, (int)_slice.Top, image.Width - (int)_slice.Right, image.Height - (int)_slice.Bottom);
        if (!_fillCenter)
            canvas.ClipRect(new(_slice.Left, _slice.Top, Area.Width - _slice.Right, Area.Height - _slice.Bottom), SKClipOperation.Difference);
        canvas.DrawImageNinePatch(image, middle, Area, SKFilterMode.Linear, _paint);
    }

    void Prepare()
    {
        if (_picture != null && _slice == default)
            _picture.Prepare(Target().Width, _dieCut);
    }

    SKRect Target()
    {
        if (_fit == Fit.Stretch)
            return Area;
        var across = Area.Width / _picture!.Width;
        var down = Area.Height / _picture.Height;
        var scale = _fit == Fit.Inside ? Math.Min(across, down) : Math.Max(across, down);
        var width = _picture.Width * scale;
        var height = _picture.Height * scale;
        return SKRect.Create((Area.Width - width) / 2, (Area.Height - height) / 2, width, height);
    }

    void Clip(SKCanvas canvas, float fill)
    {
        var part = Target();
        switch (_from)
        {
            case FillFrom.Left: part.Right = part.Left + part.Width * fill; break;
            case FillFrom.Right: part.Left = part.Right - part.Width * fill; break;
            case FillFrom.Bottom: part.Top = part.Bottom - part.Height * fill; break;
            case FillFrom.Top: part.Bottom = part.Top + part.Height * fill; break;
            default:
                using (var builder = new SKPathBuilder())
                {
                    var reach = part.Width + part.Height;
                    builder.MoveTo(part.MidX, part.MidY);
                    builder.ArcTo(new(part.MidX - reach, part.MidY - reach, part.MidX + reach, part.MidY + reach), -90, 360 * fill, false);
                    builder.Close();
                    using var wedge = builder.Detach();
                    canvas.ClipPath(wedge, SKClipOperation.Intersect, true);
                }
                return;
        }
        canvas.ClipRect(part, SKClipOperation.Intersect, true);
    }
}
