/*
 * Stacks a portrait from discs and child nodes. `Draw` paints shadow, ring and plate colour; over
 * them come the face, the `Hem` that repeats the lower ring, then the flag and the level.
 * `Resized` derives the children's sizes from the width, so one avatar works at any scale. Flag
 * and level stay off until they are given a value.
 */
namespace Vistrel;

/// A face in a paper frame. The plate tells the level, the flag the country. The ring is white unless its owner gives it a tone, such as a local's own.
public sealed class Avatar : Node2D
{
    readonly Image _face, _flag;
    readonly Plate _level = new() { Anchor = Anchor.Bottom, Pivot = new(0.5f, 0.4f), Active = false };
    SKColor _tone = Hues.Gold;
    SKColor _ring = SKColors.White;

    public Avatar()
    {
        Size = new(94);
        // The order is the stacking: the hem must follow the face to cover its lower edge, and
        // flag and level must follow the hem.
        Children =
        [
            _face = new Image { Solid = false, Anchor = Anchor.Center },
            new Hem(this),
            _flag = new Image { Solid = false, Anchor = Anchor.At(0.86f, 0.84f), Pivot = new(0.5f), Active = false },
            _level,
        ];
    }

    public Image FaceImage => _face;
    public Picture? Face { get => _face.Picture; set => _face.Picture = value; }
    public SKColor Tone { get => _tone; set => Paint(ref _tone, value); }
    public SKColor Ring { get => _ring; set => Paint(ref _ring, value); }

    public Picture? Flag
    {
        get => _flag.Picture;
        set
        {
            // Null takes the flag away, as an empty text does with the level.
            _flag.Picture = value;
            _flag.Active = value != null;
        }
    }

    public string Level
    {
        get => _level.Label.Text;
        set
        {
            _level.Label.Text = value;
            _level.Active = value != "";
        }
    }

    protected override void Resized()
    {
        var size = Area.Width;
        _face.Size = new(size * 0.76f);
        // Moved up a little, so that more of the face stands clear of hem and plate.
        _face.Offset = new(0, -size * 0.05f);
        _flag.Size = new(size * 0.28f);
        _level.Height = size * 0.32f;
        _level.MinWidth = size * 0.42f;
        _level.Label.Style = Fonts.Label.At(size * 0.24f).On(Hues.Info);
        // The 5 at the bottom matches the lip of the plate, which keeps the text in the middle of
        // its face.
        _level.Label.Margins = new(size * 0.08f, 0, size * 0.08f, 5);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var size = Area.Width;
        var x = Area.MidX;
        var y = Area.MidY;
        canvas.Disc(x, y + 5, size / 2 + 1, Hues.Shadow.Fade(0.2f));
        // At a size of 100 the radii are 50, 44 and 41: a ring 6 wide, a white line of 3, then the
        // pale tone.
        canvas.Disc(x, y, size / 2, _ring);
        canvas.Disc(x, y, size * 0.44f, SKColors.White);
        canvas.Disc(x, y, size * 0.41f, _tone.Pale(0.35f));
    }

    /// The lower half of the frame lies over the face, the hair stays free.
    sealed class Hem(Avatar avatar) : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            var size = Area.Width;
            canvas.DrawArc(SKRect.Inflate(Area, -size * 0.03f, -size * 0.03f), 20, 140, false, Brush.Line(avatar.Ring, size * 0.06f));
        }
    }

    sealed class Plate : Node2D
    {
        public Plate() => Add(Label);

        public Label Label { get; } = new() { Align = Align.Center };

        protected override void Draw(SKCanvas canvas) => Surface.Slab(Hues.Info, Area.Height * 0.34f, 5).Draw(canvas, Area);
    }
}
