/*
 * Holds the labels and paints the sectors, pins and hub of a wheel that its owner turns through
 * `Angle`. `Init` replaces the labels and the count, then asks for a redraw, and `Draw` works from
 * that count. Sector 0 is centred at the top and the others follow clockwise; labels, arcs and
 * `WheelItemSpinner` all rely on this.
 */
namespace Wendlow;

/// The wheel itself: a ring of coloured sectors, each with what it brings.
sealed class SpinWheelArea : Node2D
{
    /// <summary>
    /// `Rim` is a length, the other two are parts of the radius.
    /// </summary>
    const float Rim = 34, Hub = 0.2f, TextPlace = 0.66f;

    /// <summary>
    /// With five sectors the last would repeat the first one's colour beside it, so `Color` gives
    /// it the second.
    /// </summary>
    static readonly SKColor[] Colors = [Hues.Event, Hues.Gold, Hues.Info, Hues.Title];

    readonly List<Label> _labels = [];

    /// <summary>
    /// Starts at 1 so that dividing 360 by it works before `Init`.
    /// </summary>
    public int Count { get; private set; } = 1;

    public void Init(IReadOnlyList<string> texts)
    {
        foreach (var label in _labels)
            label.Destroy();
        _labels.Clear();
        Count = texts.Count;
        for (var i = 0; i < texts.Count; i++)
        {
            // Of four texts, the second is at 90 degrees: anchor (0.83, 0.5), on the right, turned
            // by -90 so that it reads upright once its sector is on top.
            var clockwise = 360f * i / texts.Count;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(clockwise));
            _labels.Add(Add(new Label
            {
                Text = texts[i],
                Style = Fonts.Title.At(84).On(Color(i)),
                Align = Align.Center,
                Size = new(200, 110),
                Anchor = Anchor.At(0.5f + sin * TextPlace / 2, 0.5f + cos * TextPlace / 2),
                Pivot = new(0.5f),
                Angle = -clockwise,
            }));
        }
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        var x = Area.MidX;
        var y = Area.MidY;
        var radius = Area.Width / 2;
        var sector = 360f / Count;
        canvas.Disc(x, y + 14, radius, Hues.Shadow.Fade(0.35f));
        canvas.Disc(x, y, radius, Hues.Ink);
        var face = SKRect.Inflate(Area, -Rim, -Rim);
        // Skia counts arcs clockwise from the right, hence -90 for the top. Eight sectors of 45
        // degrees begin at -112.5.
        for (var i = 0; i < Count; i++)
            canvas.DrawArc(face, -90 + (i - 0.5f) * sector, sector, true, Brush.Fill(Color(i)));
        for (var i = 0; i < Count; i++)
        {
            // Pins stand on the borders, half a sector off the centres, where `WheelItemSpinner`
            // expects them to push the pointer.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians((i + 0.5f) * sector));
            canvas.Stroke(SKColors.White.Fade(0.5f), 5, x, y, x + sin * (radius - Rim), y - cos * (radius - Rim));
            canvas.Disc(x + sin * (radius - Rim / 2), y - cos * (radius - Rim / 2), 12, Hues.Gold.Pale(0.4f));
        }
        canvas.Disc(x, y, radius * Hub + 12, Hues.Ink);
        canvas.Disc(x, y, radius * Hub, Hues.Paper);
        canvas.Star(x, y, radius * Hub * 0.55f, Hues.Gold);
    }

    /// Neighbours differ, the first and the last too.
    SKColor Color(int i) => Colors[i == Count - 1 && i % Colors.Length == 0 ? 1 : i % Colors.Length];
}
