namespace Wendlow;

/// A question over the dimmed board: its card, the answers, the shields, and how well the player is doing.
public sealed partial class QuestionView : AnimationView
{
    const float AnswerWidth = 960, AnswerHeight = 124, AnswerGap = 18, BesideCard = 60;
    const float PairWidth = 2 * 760 + AnswerGap, PairHeight = 2 * AnswerHeight + AnswerGap;
    const float UprightCardTop = 300, StatusTop = 152;
    const float BetweenAnswers = 0.1f, BoosterDelay = 0.1f, ToolFade = 0.1f, CoverFade = 0.25f;

    /// With less experience there is no button for reports: newcomers have enough to look at.
    const int ExperienceForReports = 6;

    readonly Cover _cover = new();
    readonly Ribbon _header = new() { Anchor = Anchor.Top, Offset = new(0, -36), Height = 96 };
    readonly Image _typeIcon = new() { DieCut = true, Solid = false, Anchor = Anchor.Left, Pivot = new(0.5f), Offset = new(-22, 0), Size = new(104) };
    readonly Label _dailyQuestionText = new() { Style = Fonts.Label.In(SKColors.White, Hues.Ink), Anchor = Anchor.Top, Offset = new(0, -StatusTop - 8) };
    readonly Label _worldCity = new() { Style = Fonts.Label.In(SKColors.White, Hues.Ink) };
    readonly Pill _streak = new(Icons.Streak) { Anchor = Anchor.TopLeft, Size = new(222, 64) };
    readonly QuestionCardView _cardPlace = new() { Anchor = Anchor.Top, Size = QuestionItemView.CardSize };
    readonly Grid _four = Answers(), _two = Answers();
    readonly Row _boosters = new(Gaps.M) { Anchor = Anchor.Top };
    QuestionItemView _questionItemView = null!;
    QuestionVariant _currentQuestionVariant = QuestionVariant.Default;
    QuestionType _type;
    DateTime _dailyDate;

    /// `visuals` has the looks of what is earned and of what helps.
    public QuestionView(ItemVisualsHandle visuals)
    {
        _header.Add(_typeIcon);
        foreach (var term in (string[])["True", "False"])
            _two.Add(new AnswerItemView(Terms.Get(term)));
        DefaultQuestionAnswersItemViewPool = new(_four, () => new());
        TrueFalseQuestionAnswersItemViewPool = new(_two, () => new());
        BoosterItemViewPool = new(_boosters, () => new() { VisualsHandle = visuals });
        RewardQuantityViewPool = new(_earned.Rewards, () => EarnedStrip.Reward(visuals));
        TieredEconomyItemView = new() { Anchor = Anchor.Top, Offset = new(0, -StatusTop) };
        JobProgress = new() { VisualsHandle = visuals, Anchor = Anchor.TopLeft, Offset = new(60, -140), FiredEffect = Headline("Question/Fired") };
        var world = new Row(Gaps.S) { Anchor = Anchor.Top, Offset = new(0, -StatusTop), Align = Align.Center, Children = [WorldQuestionFlag, _worldCity] };
        QuestionStateChanger = new(
            OnlyFor(QuestionType.CityQuestion, TieredEconomyItemView), OnlyFor(QuestionType.JobQuestion, JobProgress),
            OnlyFor(QuestionType.DailyQuestion, _dailyQuestionText), OnlyFor(QuestionType.WorldQuestion, world));
        ViewCanvasGroup = new()
        {
            Anchor = Anchor.FillAcross,
            Children =
            [
                _header, _streak, TieredEconomyItemView, JobProgress, _dailyQuestionText, world, ReportButton, _confetti, _moneyExplosion, _cardPlace,
                _timer, _verdict, _four, _two, _boosters, _earned, _reportNote, _typeSplash, _headline,
            ],
        };
        Children = [_cover, ViewCanvasGroup];
        InitEffects();
        SetOpacity(0);
        // The board's card is on its way first, so the view fades in late.
        ShowClip = new Clip("Show", 1.1f).Track(0.8f, 1.1f, FadeIn, 0, 1);
        HideClip = new Clip("Hide", 0.2f).Track(0, 0.2f, SetOpacity, 1, 0);
    }

    public static (Vector2 Middle, float Height) CardPlace =>
        (Closeup * new Vector2(CardAside, StageHeight / 2 - CardTop - QuestionItemView.CardSize.Y / 2), Closeup * QuestionItemView.CardSize.Y);

    // In a broad window the answers stand beside the card, and all is larger. In a very wide one they are large cards, two by two.
    static float Closeup => Canvas.Broad ? Canvas.Closeup : 1;
    static float StageHeight => Canvas.LeastHeight / Closeup;
    static bool InPairs => Canvas.Broad && Canvas.Page.X >= QuestionItemView.CardSize.X + BesideCard + PairWidth + 2 * Gaps.L;
    static float AnswersWidth => InPairs ? PairWidth
        : Canvas.Broad ? Math.Min(AnswerWidth, Canvas.Page.X - QuestionItemView.CardSize.X - BesideCard - 2 * Gaps.M) : AnswerWidth;
    static float CardAside => Canvas.Broad ? -(BesideCard + AnswersWidth) / 2 : 0;
    static float AnswersAside => Canvas.Broad ? (BesideCard + QuestionItemView.CardSize.X) / 2 : 0;
    static float CardTop => Canvas.Broad ? Math.Max(UprightCardTop, (StageHeight - QuestionItemView.CardSize.Y) / 2) : UprightCardTop;
    static float AnswersTop => Canvas.Broad ? CardTop + (QuestionItemView.CardSize.Y - 4 * AnswerHeight - 3 * AnswerGap) / 2 : 1116;
    static float FootTop => Canvas.Broad ? CardTop + QuestionItemView.CardSize.Y + 2 * Gaps.L : 1704;

    public ClickableItemViewPool<AnswerItemView> DefaultQuestionAnswersItemViewPool { get; }
    public ClickableItemViewPool<AnswerItemView> TrueFalseQuestionAnswersItemViewPool { get; }
    public ClickableItemViewPool<BoosterItemView> BoosterItemViewPool { get; }
    public EconomyItemQuantityViewPool RewardQuantityViewPool { get; }
    public KnowledgeTieredEconomyItemView TieredEconomyItemView { get; }
    public JobItemView JobProgress { get; }
    public LoadingBackgroundImage WorldQuestionFlag { get; } = new() { Size = new(72) };
    public StateChanger<QuestionType> QuestionStateChanger { get; }
    public Node2D ViewCanvasGroup { get; }
    public Node2D BoosterUsedTargetTransform => _cardPlace;

    /// Where a tooltip about the shields points. It is so close to them that an upright window has room for the text.
    public Vector3 BelowBoosters => new(_boosters.ToCanvas(new(_boosters.Area.MidX, _boosters.Area.Bottom - Gaps.XS)) / Canvas.PerWorldUnit, 0);

    public ToolButton ReportButton { get; } = new(Picture.Shipped("triangular-flag"), Hues.Paper)
    {
        Anchor = Anchor.Top,
        Pivot = Vector2.One,
        Size = new(84),
    };

    /// What the question is about, in place of its kind.
    public string Header { set => _header.Text = value; }

    public bool Showed { get; set; }

    /// The board's card lies under the cover and would be blurred with the board, so the cover waits for `CoverBoard`.
    public bool AwaitsCard { get; set; }

    public IReadOnlyList<AnswerItemView> AnswerViews => GetQuestionAnswersItemViewPool().GetItemViews();

    public void SetQuestionVariant(QuestionVariant variant)
    {
        _currentQuestionVariant = variant;
        _four.Active = variant == QuestionVariant.Default;
        _two.Active = !_four.Active;
    }

    public void SetDate(DateTime date) => _dailyDate = date;

    public void Init(QuestionType questionType, IQuestionTypeData? typeData, CityConfig cityConfig, WendlowCityQuestionDifficulty difficulty,
        QuestionItemView questionItemView)
    {
        _questionItemView = questionItemView;
        questionItemView.MoveTo(_cardPlace);
        questionItemView.Active = false;
        _type = questionType;
        QuestionStateChanger.SetState(questionType);
        var dress = QuestionDress.Of(typeData, difficulty, cityConfig) ?? throw new ArgumentOutOfRangeException(nameof(questionType));
        _header.Text = dress.Header == "" ? Terms.Get($"QuestionType/{questionType}") : dress.Header;
        _header.Tone = dress.Color;
        _typeIcon.Picture = dress.Icon;
        _worldCity.Text = cityConfig.CityName;
        _dailyQuestionText.Text = Terms.Get("DailyQuestionStreak/Title").Replace("[x]", _dailyDate.ToString("D", Terms.Culture));
        PlaceStreak();
        ClearStage();
    }

    public ClickableItemViewPool<AnswerItemView> GetQuestionAnswersItemViewPool() => _currentQuestionVariant switch
    {
        QuestionVariant.Default => DefaultQuestionAnswersItemViewPool,
        QuestionVariant.TrueFalse => TrueFalseQuestionAnswersItemViewPool,
        _ => throw new ArgumentOutOfRangeException(nameof(_currentQuestionVariant)),
    };

    public override async Task Show(CancellationToken token)
    {
        SetOpacity(0);
        await base.Show(token);
        Showed = !token.IsCancellationRequested;
    }

    public override async Task Hide(CancellationToken token)
    {
        await Game.Seconds(0.2f, token).Quiet();
        if (token.IsCancellationRequested)
            return;
        Showed = false;
        await base.Hide(token);
    }

    /// Dims the board as soon as the question's card has taken the place of the board's.
    public void CoverBoard()
    {
        if (AwaitsCard && _cover.Alpha < 1)
            _cover.FadeTo(1, CoverFade, delay: QuestionItemView.HalfTurn);
    }

    /// The answers drop in, one after the other. When this ends they can be chosen.
    public async Task Appear()
    {
        _questionItemView.TimerOutline.Color = StartTimerColor;
        _questionItemView.TimerOutline.Fill = 0;
        _verdict.Active = false;
        _earned.Active = false;
        _boosters.Alpha = 1;
        foreach (var (i, answer) in AnswerViews.Index())
            answer.Appear(i * BetweenAnswers);
        foreach (var booster in BoosterItemViewPool.GetItemViews())
            booster.Appear(BoosterDelay);
        await Game.Seconds(0.5f);
        Unlock();
        if (EconomyManager.Instance.ProgressionCurrencyAmount >= ExperienceForReports)
            FadeTool(ReportButton, shown: true);
        ShowStreak(WendlowUserDataManager.GetDailyStreak()?.CurrentStreak ?? 0);
    }

    public Task Disappear()
    {
        foreach (var (i, answer) in AnswerViews.Index())
            answer.Disappear(i * BetweenAnswers);
        foreach (var booster in BoosterItemViewPool.GetItemViews())
            booster.Disappear(BoosterDelay);
        HideTimer();
        _questionItemView.Shrink();
        _verdict.ScaleTo(0, 0.3f, Ease.InBack);
        return Game.NextFrame();
    }

    /// The balances come back to its place as soon as the screen closes.
    public void HideHeader() => _header.FadeTo(0, CoverFade);

    public void HideReportButton()
    {
        FadeTool(ReportButton, shown: false);
        FadeTool(_streak, shown: false);
    }

    public void Lock(AnswerItemView answer)
    {
        foreach (var other in AnswerViews)
            other.Lock(standsBack: other != answer);
    }

    public void Unlock()
    {
        foreach (var answer in AnswerViews)
            answer.Unlock();
    }

    protected override void Disappeared() => StopTimer();

    protected override void FitWindow()
    {
        ViewCanvasGroup.Height = StageHeight;
        ViewCanvasGroup.Scale = new(Closeup);
        _cardPlace.Offset = _timer.Offset = new(CardAside, -CardTop);
        _verdict.Offset = new(CardAside, -CardTop - 10);
        _four.Offset = _two.Offset = new(AnswersAside, -AnswersTop);
        _four.Width = _two.Width = AnswersWidth;
        _four.Columns = _two.Columns = InPairs ? 2 : 1;
        _four.Cell = new(float.NaN, InPairs ? PairHeight : AnswerHeight);
        _two.Cell = new(float.NaN, InPairs ? 2 * PairHeight + AnswerGap : PairHeight);
        ReportButton.Offset = new(AnswersAside + AnswersWidth / 2, -(Canvas.Broad ? CardTop : StatusTop - 6));
        _reportNote.Offset = Canvas.Broad ? new(AnswersAside, -CardTop - ReportButton.Size.Y / 2) : new(0, -FootTop - 160);
        _boosters.Offset = new(0, -FootTop);
        _earned.Offset = new(0, -FootTop - 6);
        _headline.Offset = new(0, Canvas.Broad ? -FootTop + 140 : -CardTop - 84);
        PlaceStreak();
    }

    /// The steps of a job and a long date need the whole line, so the streak makes room for them. Where nothing else stands there it has the middle.
    void PlaceStreak() => (_streak.Anchor, _streak.Offset) = _type switch
    {
        QuestionType.JobQuestion or QuestionType.DailyQuestion => (Anchor.TopLeft, new Vector2(48, -FootTop - 26)),
        QuestionType.CityQuestion or QuestionType.WorldQuestion => (Anchor.TopLeft, new Vector2(24, -StatusTop - 6)),
        _ => (Anchor.Top, new Vector2(0, -StatusTop - 6)),
    };

    void ShowStreak(int days)
    {
        _streak.Active = days >= 1;
        _streak.Text = Terms.Get(days == 1 ? "DailyStreak/QuestionStreakTextSingular" : "DailyStreak/QuestionStreakText").Replace("[x]", days.ToString());
        FadeTool(_streak, shown: days >= 1);
    }

    void ClearStage()
    {
        DefaultQuestionAnswersItemViewPool.Clear();
        TrueFalseQuestionAnswersItemViewPool.Clear();
        BoosterItemViewPool.Clear();
        foreach (var part in (Node2D[])[ReportButton, _streak, _verdict, _earned, _typeSplash, _headline])
            part.Active = false;
        ReportButton.Alpha = 0;
        _header.StopMoves();
        _header.Alpha = 1;
        _streak.Alpha = 0;
        _timer.StopMoves();
        _timer.Scale = Vector2.Zero;
    }

    void FadeIn(float alpha)
    {
        ViewCanvasGroup.Alpha = alpha;
        if (!AwaitsCard)
            _cover.Alpha = alpha;
    }

    void SetOpacity(float alpha)
    {
        _cover.StopMoves();
        _cover.Alpha = alpha;
        ViewCanvasGroup.Alpha = alpha;
    }

    static void FadeTool(Node2D tool, bool shown)
    {
        tool.StopMoves();
        tool.Active |= shown;
        tool.Touchable = shown;
        tool.FadeTo(shown ? 1 : 0, ToolFade).Then(() => tool.Active = shown);
    }

    static SetEnabledStateSwitcher OnlyFor(QuestionType type, Node part) => new(part, [.. Enum.GetValues<QuestionType>().Select(other => other == type)]);

    static Grid Answers() => new() { Gap = new(AnswerGap), Anchor = Anchor.Top };
}
