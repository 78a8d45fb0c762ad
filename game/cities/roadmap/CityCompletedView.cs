namespace Wendlow;

/// The journey as a road that runs upwards, from the first city to the last.
public sealed class CityCompletedView : AnimationView
{
    /// From one line of cities to the next.
    const float Line = RoadmapStopView.CardHeight + Gaps.L;

    readonly Grid _road = new() { Cell = new(float.NaN, RoadmapStopView.CardHeight), Gap = new(Gaps.L), Least = 760, FromRight = true };
    readonly BottomFade _haze = new() { Anchor = Anchor.FillBottom };
    readonly ScrollView _scrollRect;
    readonly BaseEconomyItemView _ticketItemView;
    readonly BoolStateChanger _isTravelingStateChanger, _chooseCityStateChanger;
    readonly IItemFactory _ticketItemConfig;
    Node2D? _startTransform;
    bool _isTraveling;

    public CityCompletedView(IItemFactory ticketItemConfig)
    {
        var tickets = new Label { Style = Fonts.Heading.In(SKColors.White, Hues.Ink) };
        _ticketItemConfig = ticketItemConfig;
        _ticketItemView = new EconomyItemView
        {
            AmountText = tickets,
            Anchor = Anchor.TopLeft,
            Offset = new(Gaps.M, -Gaps.L),
            Children = [new Row(Gaps.XS) { Children = [new Image(Icons.Ticket) { Solid = false, DieCut = true, Size = new(96) }, tickets] }],
        };
        _scrollRect = new() { Content = _road };
        CityRoadmapItemViewPool = new(_road, () => new RoadmapStopView());
        _isTravelingStateChanger = new(new SetEnabledStateSwitcher(CloseButton, true, false));
        _chooseCityStateChanger = new(new SetEnabledStateSwitcher(_ticketItemView, false, true));
        CompletedText.SetGraphics(BigHeaderText.Golden);
        Children =
        [
            new Table
            {
                Children =
                [
                    _scrollRect,
                    _haze,
                    new Ribbon(Terms.Get("Roadmap/Title")) { Anchor = Anchor.Top, Offset = new(0, -Gaps.L) },
                    _ticketItemView, CloseButton, CompletedText,
                ],
            },
        ];
        ShowClip = new Clip("Show", 0.3f).Track(0, 0.3f, alpha => Alpha = alpha, 0, 1).Call(0.3f, () =>
        {
            if (_isTraveling)
                TriggerCompletedText();
        });
        HideClip = new Clip("Hide", 0.3f).Track(0, 0.3f, alpha => Alpha = alpha, 1, 0);
        MoveToNextCityAnimation = HideClip;
    }

    public ClickableItemViewPool<CityRoadmapItemView> CityRoadmapItemViewPool { get; }
    public Button CloseButton { get; } = new MarkButton(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Gaps.L, -Gaps.L) };

    public BigHeaderText CompletedText { get; } = new(Terms.Get("Roadmap/Completed"))
    {
        Anchor = Anchor.At(0.5f, 0.72f),
        Width = 1000,
        Active = false,
        AppearStyle = AnimatedTMPTextArcAppearStyle.CenterOut,
    };

    public float CompletedTextShowDuration { get; set; } = 1;

    /// How the view leaves when the player is not travelling. Without a clip it is gone at once.
    public Clip? MoveToNextCityAnimation { get; set; }

    /// All cities of the path, scrolled to its current one, whatever `visitingIndex` says.
    public void Init(ProgressionPath progressionPath, int visitingIndex, bool isTraveling, BackgroundImageCache backgroundImageCache)
    {
        _chooseCityStateChanger.SetState(false);
        Fill([.. progressionPath.PossiblePaths().OfType<CityConfig>()], progressionPath.CurrentStepIndex(), isTraveling, choose: false, backgroundImageCache);
    }

    /// Cities to choose from, scrolled to the newest of the journey, whatever `visitingIndex` says.
    public void Init(Economy economy, IReadOnlyList<CityConfig> cities, int visitingIndex, bool isTraveling, BackgroundImageCache backgroundImageCache)
    {
        _chooseCityStateChanger.SetState(true);
        _ticketItemView.Init(economy.GetItem(_ticketItemConfig) ?? _ticketItemConfig.Create(0));
        var newest = WendlowUserDataManager.CurrentJourney.CompletedBoards.LastOrDefault()?.BoardId;
        Fill(cities, Math.Max(0, cities.ToList().FindIndex(city => city.CityId == newest)), isTraveling, choose: true, backgroundImageCache);
    }

    public override Task Show(CancellationToken token)
    {
        Active = true;
        ScrollToStart(token);
        return base.Show(token);
    }

    public void ScrollToStart(CancellationToken token)
    {
        LayoutNow();
        if (_startTransform != null)
            _scrollRect.ScrollTo(CornerFor(_startTransform), 0, token).Forget();
    }

    public override Task Hide(CancellationToken token)
    {
        if (_isTraveling)
            return Hide(token, waitForAnimations: true);
        if (MoveToNextCityAnimation != null && Shown)
        {
            this.Play(MoveToNextCityAnimation);
            HideDelayed(MoveToNextCityAnimation.Length).Forget();
        }
        else if (!token.IsCancellationRequested)
            HideDelayed();
        return Task.CompletedTask;
    }

    public async Task UnlockSequence(int index)
    {
        _scrollRect.Vertical = false;
        await Game.Seconds(1, Game.RunToken);
        if (ItemOf(index) is not { } item)
            return;
        var from = _scrollRect.Window.Top;
        _ = new Tween(this, from, CornerFor(item.BackgroundImageTransform).Y, 0.5f, y => _scrollRect.ScrollTo(new Vector2(0, y)).Forget(), Ease.InOutSine);
        await Game.Seconds(0.5f, Game.RunToken);
        item.UnlockStateChanger.SetStateAnimated(CityRoadmapItemViewState.UnlockedAnimated, this);
        await Game.Seconds(0.5f, Game.RunToken);
    }

    public void TriggerCompletedText()
    {
        CompletedText.Active = true;
        CompletedText.Animate(1);
        _ = new Tween(this, 0, 1, 0, _ => CompletedText.AnimateHide(0.3f), delay: CompletedTextShowDuration, clock: Clock.Real);
    }

    /// In a wide window the road comes out from behind the title, and at its foot, too, a whole line stands below it.
    protected override void FitWindow()
    {
        const float Title = 176, Above = Gaps.XS, Foot = 80;
        var spare = (Canvas.Page.Y - Title - Above + Gaps.L - Foot) % Line;
        _scrollRect.Margins = new(0, Canvas.Wide ? Title : 0, 0, 0);
        _road.Padding = Canvas.Wide ? new(Gaps.L, Above, Gaps.L, Foot + spare) : new(Gaps.L, 240, Gaps.L, 200);
        _haze.Height = Canvas.Wide ? 80 : 160;
    }

    void Fill(IReadOnlyList<CityConfig> cities, int start, bool isTraveling, bool choose, BackgroundImageCache images)
    {
        _isTraveling = isTraveling;
        _scrollRect.Vertical = true;
        CompletedText.Active = false;
        CityRoadmapItemViewPool.SetForEach(cities.Reverse(), (city, item) => item.Init(city, city.XpAmount, choose, choose, images));
        _startTransform = ItemOf(start)?.BackgroundImageTransform;
        _isTravelingStateChanger.SetState(isTraveling);
    }

    CityRoadmapItemView? ItemOf(int step) => CityRoadmapItemViewPool.GetItemViews().Reverse().ElementAtOrDefault(step);

    Vector2 CornerFor(Node2D middle)
    {
        var top = _road.FromCanvas(middle.Box.Center).Y - _scrollRect.Area.MidY;
        return new(0, Canvas.Wide ? MathF.Round(top / Line) * Line : top);
    }

    /// The road comes out of the haze.
    sealed class BottomFade : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            using var haze = SKShader.CreateLinearGradient(new(0, 0), new(0, Area.Height), [Hues.Night.Fade(0), Hues.Night.Fade(0.45f)],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = haze };
            canvas.DrawRect(SKRect.Inflate(Area, Canvas.WindowWidth, 0), paint);
        }
    }
}
