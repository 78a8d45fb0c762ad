namespace Wendlow;

/// The map of the world with the clock above it and the flags below.
public sealed partial class PinGameView : AnimationView
{
    public const float RowSeconds = 0.2f, NextFlagScale = 1.25f;

    const int FlagsInAGame = 5;

    /// Enough for the flags beside the name of a country.
    const float CardWidth = 1400;

    readonly Row _flagLayoutGroup = new(Gaps.M) { Height = PinGameFlag.PinHeight, Justify = Align.Center };

    /// Flags in the hand lie over the map and both cards.
    readonly Node2D _hand = new();
    readonly Node2D _betweenCards;
    IReadOnlyList<PinGameCountry> _countries = [];

    public PinGameView(ItemVisualsHandle rewardLooks)
    {
        Pool = new(_flagLayoutGroup, () => new());
        ResultView = new(rewardLooks);
        MapControls = new(MapMaterial, GlowMaterial) { EdgePanSpeed = 900 };
        _betweenCards = new() { Children = [MapControls] };
        Children = [new Sea(MapMaterial) { Children = [_betweenCards] }, new Spread { Children = [Head(), Foot(), _hand] }, _countdownCG, ResultView];
        _countdownCG.Add(_countdownText);
        ShowClip = new Clip("Show", 0.2f).Track(0, 0.2f, value => Alpha = value, 0, 1);
        HideClip = new Clip("Hide", 0.2f).Track(0, 0.2f, value => Alpha = value, 1, 0);
    }

    public MarkButton CloseButton { get; } = new(Mark.Close) { Rests = true };
    public Label CountryName { get; } = new() { Style = Fonts.Title, Align = Align.Center };
    public Label CorrectAnswersText { get; } = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center };
    public Label IqText { get; } = new() { Style = Fonts.Title, Width = 130, Align = Align.Center };
    public Label StreakText { get; } = new() { Style = Fonts.Title.On(Hues.Night), Anchor = Anchor.Top, Offset = new(0, -230) };
    public Bar TimerSlider { get; } = new() { Value = 1, Tone = Hues.Go, Grow = 1, Height = 40 };
    public PinGameResultView ResultView { get; }
    public PinGameMapControls MapControls { get; }
    public ItemViewPool<PinGameFlag> Pool { get; }

    /// In the order of the countries.
    public List<PinGameDropZone> DropZonePool { get; } = [];

    public string MusicSFX { get; init; } = "PinGameMusic";
    public string TimerSFX { get; init; } = "Countdown";

    /// The colour of the clock, by the share of the time that has gone.
    public Func<float, SKColor> TimerGradient { get; init; } = gone =>
        gone < 0.7f ? Calc.Blend(Hues.Go, Hues.Gold, Math.Max(gone - 0.4f, 0) / 0.3f) : Calc.Blend(Hues.Gold, Hues.Alert, Math.Min((gone - 0.7f) / 0.2f, 1));

    public void Init(IReadOnlyList<PinGameCountry> countries)
    {
        _countries = countries;
        ResetMaterials();
        var flags = Pool.GetItemViews(countries.Count);
        foreach (var (i, country) in countries.Index())
        {
            if (i == DropZonePool.Count)
                DropZonePool.Add(MapControls.Add(new PinGameDropZone()));
            DropZonePool[i].Init(this, country);
            flags[i].Active = country.Flag != null;
            if (flags[i].Active)
                flags[i].Init(this, country);
        }
        var offered = flags.Where(flag => flag.Active).ToList();
        offered.Shuffle();
        foreach (var spare in offered.Skip(FlagsInAGame))
            spare.Active = false;
        // The next flag stands at the right end of the row, so the first country of the list has to be the last there.
        Pool.ReverseOrder();
    }

    /// The country whose turn it is after `skip` flags. Placed flags come first, so that the game never asks for one that is gone.
    public PinGameCountry? GetCurrentCountry(int skip) =>
        Pool.GetItemViews().Reverse().Where(flag => flag.Active).OrderByDescending(flag => flag.Placed).ElementAtOrDefault(skip)?.PinGameCountry;

    public PinGameDropZone? ZoneAt(Vector2 point) => DropZonePool.Take(_countries.Count).FirstOrDefault(zone => zone.Covers(point));

    public void EnableFlagLayout(bool enable) => _flagLayoutGroup.Enabled = enable;

    public void TakeInHand(PinGameFlag flag) => flag.MoveTo(_hand, keepPlace: true);

    public void AnimateAndEnableFlagLayout(float duration)
    {
        var flags = _flagLayoutGroup.Children.OfType<PinGameFlag>().Where(flag => flag.Active).ToList();
        if (flags.Count == 0)
            return;
        var before = flags.ConvertAll(flag => flag.ToCanvas(Vector2.Zero));
        EnableFlagLayout(true);
        _flagLayoutGroup.LayoutNow();
        foreach (var (i, flag) in flags.Index())
        {
            flag.Shift += (before[i] - flag.ToCanvas(Vector2.Zero)) / Canvas.Closeup;
            flag.ShiftTo(Vector2.Zero, duration, Ease.InOutQuad);
        }
        flags[^1].ScaleTo(NextFlagScale, duration, Ease.InOutQuad);
    }

    /// When the time is over a flag in the hand goes back, and no other can be taken.
    public void EndPlay()
    {
        foreach (var flag in _hand.Children.OfType<PinGameFlag>().ToList())
            flag.LetGo();
        _flagLayoutGroup.Touchable = false;
    }

    protected override void FitWindow() => _betweenCards.Margins = new(0, Canvas.Closeup * 190, 0, Canvas.Closeup * (Canvas.Wide ? 340 : 440));

    Card Head()
    {
        var iq = new Row(Gaps.S) { Children = [new Label { Text = Terms.Get("PinGame/Iq"), Style = Fonts.Label.In(Hues.Quiet) }, IqText] };
        var clock = new Image(Icons.Time) { Size = new(72), Solid = false };
        StreakText.Add(_flameParticles);
        StreakText.Free = true;
        return new()
        {
            Anchor = Anchor.FillTop,
            MaxWidth = CardWidth,
            Margins = new(Gaps.L, 0),
            Offset = new(0, -Gaps.L),
            Solid = true,
            Children = [new Row(Gaps.M) { Children = [iq, clock, TimerSlider, CloseButton] }, StreakText],
        };
    }

    /// The map has more room below if the flags stand beside the words.
    Card Foot()
    {
        var roomForNext = new Node2D { Height = Gaps.M };
        return new()
        {
            Anchor = Anchor.FillBottom,
            MaxWidth = CardWidth,
            Margins = new(Gaps.L, 0),
            Offset = new(0, Gaps.L),
            Solid = true,
            Children =
            [
                new Sides(Gaps.XS, leftShare: 0.36f)
                {
                    Justify = Align.Center,
                    Right = [roomForNext, _flagLayoutGroup],
                    Children = [CorrectAnswersText, CountryName, roomForNext, _flagLayoutGroup],
                },
            ],
        };
    }
}
