namespace Vistrel;

/// Dims and blurs everything behind a popup, also beside the canvas, and keeps taps away from it.
public sealed class Cover : Node2D
{
    /// The covers that dim and the tables of pages, from below.
    static readonly PerRun<List<Node2D>> Grounds = new(() => []);

    const float Full = 0.62f, OverAnother = 0.35f;

    /// In canvas units. The blur is made on a copy with four times fewer points each way.
    const float Blur = 14;
    const int Reduced = 4;

    /// Real seconds in which the board and all that lies over it find their places in a window of another size.
    const double Settling = 2;

    float _strength = Full;
    double _settled;
    SKImage? _behind;
    SKRect _window;

    public Cover() => Solid = true;

    public event Action? Tapped;

    /// It only keeps the taps away: for a popup about something that can be seen behind it, or over a cover that it shares with others.
    public bool IsClear
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    public override bool Contains(Vector2 canvasPoint) => true;

    /// A page hides the popups below it, so that one above it has to dim everything again.
    internal static void NotePage(Table table) => NoteGround(table, table.Shown);

    protected override void Appeared() => Redraw();

    protected override void FitWindow()
    {
        if (_behind != null)
            _settled = Game.RealTime + Settling;
    }

    /// Over another popup everything is dim already, for as long as that one is there.
    protected override void LateUpdate()
    {
        var grounds = Grounds.Value;
        var dims = Alpha > 0 && !IsClear;
        if (dims != grounds.Contains(this))
            NoteGround(this, dims);
        var dimmed = 0f;
        for (var i = grounds.IndexOf(this) - 1; i >= 0 && grounds[i] is Cover below; i--)
            dimmed = Math.Max(dimmed, below.Alpha);
        Paint(ref _strength, Calc.Mix(Full, OverAnother, dimmed));
        if (Game.RealTime < _settled)
            Redraw();
        Camera.Hide(behind: this, _behind != null && Alpha >= 1 && !IsClear);
    }

    protected override void Disappeared()
    {
        NoteGround(this, false);
        Camera.Hide(behind: this, false);
        _behind?.Dispose();
        _behind = null;
    }

    /// On a drawing layer of its own the cover would not see what it has to blur.
    protected override bool FadesItself => true;

    protected override void Draw(SKCanvas canvas)
    {
        if (IsClear)
            return;
        if (canvas.Surface is { } surface && canvas.TotalMatrix.TryInvert(out var fromWindow))
        {
            _behind?.Dispose();
            _behind = Soften(surface, out var size);
            _window = fromWindow.MapRect(SKRect.Create(size.Width, size.Height));
        }
        if (_behind != null)
            canvas.DrawImage(_behind, _window, new SKSamplingOptions(SKFilterMode.Linear), Brush.Fill(SKColors.White.Fade(Alpha)));
        canvas.DrawRect(SKRect.Inflate(Area, 4000, 4000), Brush.Fill(Hues.Night.Fade(_strength * Alpha)));
    }

    static void NoteGround(Node2D ground, bool counts)
    {
        Grounds.Value.Remove(ground);
        if (counts)
            Grounds.Value.Add(ground);
    }

    /// A blurred copy of what has been drawn so far.
    static SKImage Soften(SKSurface surface, out SKSizeI size)
    {
        using var all = surface.Snapshot();
        size = new(all.Width, all.Height);
        var info = new SKImageInfo(all.Width / Reduced + 1, all.Height / Reduced + 1);
        using var small = surface.Context is { } card ? SKSurface.Create(card, true, info) : SKSurface.Create(info);
        var reach = Blur * Canvas.Scale / Reduced;
        using var blur = SKImageFilter.CreateBlur(reach, reach, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur };
        small.Canvas.DrawImage(all, SKRect.Create(info.Width, info.Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
        return small.Snapshot();
    }

    protected override void PointerDown(PointerEvent e) => e.Take();

    protected override void Click(PointerEvent e) => Guard.CallAll(Tapped);
}
