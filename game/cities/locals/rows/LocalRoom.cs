namespace Wendlow;

/// Somebody at home. What is missing there stands as a shadow, and comes piece by piece with each step of help, while the dust lifts.
public sealed class LocalRoom : Node2D
{
    /// The bench that `art/places/Room` paints, measured from the middle of the picture: a narrower room cuts that at both ends.
    const float BenchLeft = -145, BenchWidth = 600, BenchHeight = 34, LargestThing = 135;

    /// With less room than this she stands behind her bench, and her words over her head.
    public const float Broad = 700;

    const float LeastHeight = 340, CounterHeight = 176;

    /// Over her head, for up to three lines.
    const float RoomForWords = 190;

    public static readonly SKColor Dust = Hues.Off;

    readonly RoundedImage _paint = new();
    readonly RoundedImage _veil = new() { Color = Dust };
    readonly Node2D _bench = new();
    readonly Counter _counter = new() { Active = false };
    readonly Bubble _bubble = new() { Anchor = Anchor.TopRight, Offset = new(-20, -22), Width = 590, Tip = new(-40, 90) };
    readonly ItemViewPool<LoadableImage> _things;
    HelpCityPersonItemVisuals _visuals = null!;
    int _steps;

    public LocalRoom()
    {
        _things = new(_bench, () => new LoadableImage { Solid = false, Fallback = Icons.Gift });
        Children = [new RoundedImage { Children = [_paint, Wall, _veil] }, Person, new RoundedImage { Children = [_counter, _bench] }, _bubble, BesideHead];
    }

    public LoadingBackgroundImage Wall { get; } = new() { Solid = false, Fit = Fit.Cover };
    public Image Person { get; } = new() { Solid = false, DieCut = true, Anchor = Anchor.BottomLeft, Offset = new(Gaps.L, 6), Size = new(270) };

    /// Here she shows how she feels, clear of her words.
    public Node2D BesideHead { get; } = new() { Anchor = Anchor.BottomLeft, Size = default };

    /// Off where her words stand elsewhere.
    public bool Speaks { get; init; } = true;

    public float EffectAlpha { get => _veil.Alpha; set => _veil.Alpha = value; }
    public SKColor BlurColor { get => _veil.Color; set => _veil.Color = value; }

    /// In a high room, too, the bench of the picture would not stand where the things are.
    bool IsNarrow => Area.Width < Broad || Area.Height > 1.25f * LeastHeight;

    public void Init(HelpCityPersonItemVisuals visuals, int things)
    {
        _visuals = visuals;
        _paint.Color = visuals.Color.Pale(0.6f);
        Wall.Active = true;
        Wall.Init(visuals.BackgroundImageCache, visuals.BackgroundImageUrl);
        Person.Picture = visuals.PersonImage;
        _things.SetForEach(Enumerable.Range(0, things), (i, thing) =>
        {
            thing.Anchor = Anchor.Bottom;
            thing.Pivot = new(0.5f, 0);
            thing.SetImagePath(visuals.ThingImageUrl);
        });
        _counter.Tone = visuals.Color;
        PlaceThings();
    }

    /// `animated`: what has come drops into its place, and the local is happy about it.
    public void Fill(int steps, bool animated)
    {
        foreach (var (i, thing) in _things.GetItemViews().Index())
        {
            thing.DieCut = i < steps;
            thing.Tint = i < steps ? SKColors.White : Hues.Night.Fade(0.16f);
            if (!animated || i < _steps || i >= steps)
                continue;
            thing.Scale = new(1.6f);
            thing.ScaleTo(1, 0.4f, Ease.OutBounce);
        }
        _steps = steps;
        if (animated)
            Person.Punch(new Vector2(-0.06f, 0.1f), 0.5f);
    }

    protected override Vector2 MeasureContent(float maxWidth) => new(maxWidth, LeastHeight);

    protected override void Resized()
    {
        var narrow = IsNarrow;
        _counter.Active = narrow;
        Person.Anchor = narrow ? Anchor.Bottom : Anchor.BottomLeft;
        Person.Offset = narrow ? new(0, CounterHeight - 14) : new(Gaps.L, 6);
        _bubble.Anchor = narrow ? Anchor.Top : Anchor.TopRight;
        _bubble.Width = narrow ? Area.Width - 2 * Gaps.S : 590;
        FitWords();
        PlaceThings();
    }

    void PlaceThings()
    {
        var things = _things.GetItemViews();
        var narrow = IsNarrow;
        var width = narrow ? Area.Width - 2 * Gaps.S : Math.Min(BenchWidth, Area.Width / 2 - BenchLeft - Gaps.S);
        var left = narrow ? -width / 2 : BenchLeft;
        var room = width / Math.Max(1, things.Count);
        foreach (var (i, thing) in things.Index())
        {
            thing.Size = new(Math.Min(narrow ? CounterHeight - 50 : LargestThing, room * 0.95f));
            thing.Offset = new(left + room * (i + 0.5f), narrow ? 14 : BenchHeight);
        }
    }

    public void Say(bool raided)
    {
        var text = raided ? Terms.Get("HelpCityPerson/RaidedWords") : _visuals.TextsAfter(_steps).FirstOrDefault();
        _bubble.Active = Speaks && text != null;
        _bubble.Label.Text = text ?? "";
        FitWords();
    }

    /// Behind her bench she gets smaller under many words.
    void FitWords()
    {
        var narrow = IsNarrow;
        var words = _bubble.Measure(_bubble.Width).Y + Gaps.M;
        _bubble.Tip = narrow ? new(_bubble.Width / 2, words) : new(-40, 90);
        // A teacher's blackboard is as broad as the picture, and the white border lies outside.
        Person.Size = new(narrow
            ? Math.Min(Math.Clamp(Area.Height - CounterHeight - Math.Max(RoomForWords, words), 220, 400), Area.Width - Gaps.M) : 270);
        BesideHead.Offset = narrow ? new(Area.Width - 140, CounterHeight + 0.7f * Person.Size.Y) : new(184, LeastHeight - 112);
        _bubble.Offset = narrow ? new(0, -Math.Max(Gaps.S, Area.Height - CounterHeight - Person.Size.Y - words)) : new(-20, -22);
    }

    /// What she stands behind where there is no room beside her.
    sealed class Counter : Node2D
    {
        public Counter()
        {
            Anchor = Anchor.FillBottom;
            Height = CounterHeight;
        }

        public SKColor Tone { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.DrawRect(Area, Brush.Fill(Tone.Pale(0.72f)));
            canvas.DrawRect(Area with { Bottom = 22 }, Brush.Fill(Hues.Board));
            canvas.DrawRect(Area with { Top = 22, Bottom = 30 }, Brush.Fill(Hues.Shadow.Fade(0.12f)));
        }
    }
}
