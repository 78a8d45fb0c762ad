namespace Wendlow;

/// Somebody at home. What is missing there stands as a shadow, and comes piece by piece with each step of help, while the dust lifts.
public sealed class LocalRoom : Node2D
{
    /// The bench in the picture of the place, seen from its middle: a narrower room cuts the picture at both ends.
    const float BenchLeft = -145, BenchWidth = 600, BenchHeight = 34, LargestThing = 135;

    public static readonly SKColor Dust = Hues.Off;

    readonly RoundedImage _paint = new();
    readonly RoundedImage _veil = new() { Color = Dust };
    readonly Node2D _bench = new();
    readonly Bubble _bubble = new() { Anchor = Anchor.TopRight, Offset = new(-20, -22), Width = 590, Tip = new(-40, 90) };
    readonly ItemViewPool<LoadableImage> _things;
    HelpCityPersonItemVisuals _visuals = null!;
    int _steps;

    public LocalRoom()
    {
        Height = 340;
        _things = new(_bench, () => new LoadableImage { Solid = false, Fallback = Icons.Gift });
        Children = [new RoundedImage { Children = [_paint, Wall, _veil, _bench] }, Person, _bubble];
    }

    public LoadingBackgroundImage Wall { get; } = new() { Solid = false, Fit = Fit.Cover };
    public Image Person { get; } = new() { Solid = false, DieCut = true, Anchor = Anchor.BottomLeft, Offset = new(Gaps.L, 6), Size = new(270) };

    /// Off where her words stand elsewhere.
    public bool Speaks { get; init; } = true;

    /// How thick the veil over the wall is, and its colour.
    public float EffectAlpha { get => _veil.Alpha; set => _veil.Alpha = value; }
    public SKColor BlurColor { get => _veil.Color; set => _veil.Color = value; }

    public void Init(HelpCityPersonItemVisuals visuals, int things)
    {
        _visuals = visuals;
        _paint.Color = visuals.Color.Pale(0.6f);
        Wall.Active = true;
        Wall.Init(visuals.BackgroundImageCache, visuals.BackgroundImageUrl);
        Person.Picture = visuals.PersonImage;
        var room = BenchWidth / Math.Max(1, things);
        _things.SetForEach(Enumerable.Range(0, things), (i, thing) =>
        {
            thing.Anchor = Anchor.Bottom;
            thing.Pivot = new(0.5f, 0);
            thing.Size = new(Math.Min(LargestThing, room * 0.95f));
            thing.Offset = new(BenchLeft + room * (i + 0.5f), BenchHeight);
            thing.SetImagePath(visuals.ThingImageUrl);
        });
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

    public void Say(bool raided)
    {
        var text = raided ? Terms.Get("HelpCityPerson/RaidedWords") : _visuals.TextsAfter(_steps).FirstOrDefault();
        _bubble.Active = Speaks && text != null;
        _bubble.Label.Text = text ?? "";
    }
}
