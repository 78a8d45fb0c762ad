namespace Wendlow;

/// Somebody at home. What is missing there stands as a shadow, and comes piece by piece with each step of help. A tap lets her speak.
public sealed class LocalRoom : Button
{
    /// The bench in the picture of the place.
    const float BenchLeft = 340, BenchWidth = 600, BenchHeight = 34, LargestThing = 135;

    readonly LoadableImage _wall = new() { Solid = false, Fit = Fit.Cover };
    readonly Node2D _bench = new();
    readonly Image _person = new() { Solid = false, DieCut = true, Anchor = Anchor.BottomLeft, Offset = new(Gaps.L, 6), Size = new(270) };
    readonly Bubble _bubble = new() { Anchor = Anchor.TopRight, Offset = new(-20, -22), Width = 590, Tip = new(-40, 90) };
    readonly ItemViewPool<LoadableImage> _things;
    IReadOnlyList<string> _texts = [];
    string? _thing;
    int _said, _steps;

    public LocalRoom()
    {
        Height = 340;
        _things = new(_bench, () => new LoadableImage { Solid = false, Fallback = Icons.Gift });
        Children = [new RoundedImage { Children = [_wall, _bench] }, _person, _bubble];
        Clicked += () => Say(_said + 1);
    }

    public void Init(HelpCityPersonItemConfig local, int steps)
    {
        _wall.SetImagePath(local.Visuals.BackgroundImageUrl);
        _person.Picture = local.Visuals.PersonImage;
        _thing = local.Visuals.ThingImageUrl;
        _steps = steps;
        _texts = local.Visuals.TextsAfter(steps);
        var room = BenchWidth / local.MaxAmount;
        _things.SetForEach(Enumerable.Range(0, local.MaxAmount), (i, thing) =>
        {
            thing.Anchor = Anchor.BottomLeft;
            thing.Pivot = new(0.5f, 0);
            thing.Size = new(Math.Min(LargestThing, room * 0.95f));
            thing.Offset = new(BenchLeft + room * (i + 0.5f), BenchHeight);
            Show(thing, there: i < steps);
        });
        Say(0);
    }

    /// Something has come, and the local is happy about it.
    public void Fill(HelpCityPersonItemConfig local, int steps)
    {
        foreach (var thing in _things.GetItemViews().Take(steps).Skip(_steps))
        {
            Show(thing, there: true);
            thing.Scale = new(1.6f);
            thing.ScaleTo(1, 0.4f, Ease.OutBounce);
        }
        _person.Punch(new Vector2(-0.06f, 0.1f), 0.5f);
        _steps = steps;
        _texts = local.Visuals.TextsAfter(steps);
        Say(0);
    }

    void Show(LoadableImage thing, bool there)
    {
        thing.SetImagePath(_thing);
        thing.DieCut = there;
        thing.Tint = there ? SKColors.White : Hues.Night.Fade(0.16f);
    }

    void Say(int text)
    {
        _bubble.Active = _texts.Count > 0;
        if (!_bubble.Active)
            return;
        _said = text % _texts.Count;
        _bubble.Label.Text = _texts[_said];
        _bubble.Punch(0.06f, 0.25f);
    }
}
