namespace Wendlow;

/// A question over the dimmed board: its card, the answers, the shields, and how well the player is doing.
public sealed class QuestionView : AnimationView
{
    const float AnswerWidth = 960, AnswerHeight = 124, AnswerGap = 18;
    const float BetweenAnswers = 0.1f;
    const float CardTop = 300;

    /// The middle of the question's card, on the canvas.
    public static Vector2 CardPlace => new(0, Canvas.LeastHeight / 2 - CardTop - QuestionItemView.CardSize.Y / 2);

    readonly Cover _cover = new();
    readonly Ribbon _title = new() { Anchor = Anchor.Top, Offset = new(0, -44), Height = 96 };
    readonly Pill _streak = new(Icons.Streak) { Anchor = Anchor.TopLeft, Offset = new(60, -158), Size = new(150, 64) };
    readonly Node2D _stage;
    readonly Node2D _note = new() { Anchor = Anchor.Top, Offset = new(0, -1718), Size = new(960, 104) };
    readonly TooltipToast _tooltip = new();
    readonly Column _four = Answers(), _two = Answers();
    readonly BigHeaderText _headline = new()
    {
        Anchor = Anchor.Top,
        Offset = new(0, -600),
        Width = 1000,
        Wrap = true,
        Fade = true,
        Disappear = true,
        DisappearDelay = 0.8f,
        Active = false
    };
    readonly Particles _confetti = new(Bursts.Confetti) { Anchor = Anchor.Top, Offset = new(0, -CardTop) };

    public QuestionView()
    {
        DefaultQuestionAnswersItemViewPool = new(_four, () => new() { Height = AnswerHeight });
        TrueFalseQuestionAnswersItemViewPool = new(_two, () => new() { Height = 2 * AnswerHeight + AnswerGap });
        Children =
        [
            _cover,
            _stage = new Node2D
            {
                Anchor = Anchor.FillAcross, Height = Canvas.LeastHeight,
                Children = [_title, _streak, Knowledge, Job, ReportButton, Card, _four, _two, Shields, _tooltip, _note, _confetti, _headline],
            },
        ];
        // The board's card comes first.
        ShowClip = new Clip("Wait", 0).Track(0, 0, alpha => _cover.Alpha = _stage.Alpha = alpha, 0, 0);
        HideClip = new Clip("Hide", 0.2f).Track(0, 0.2f, alpha => _cover.Alpha = _stage.Alpha = alpha, 1, 0);
    }

    public ClickableItemViewPool<AnswerItemView> DefaultQuestionAnswersItemViewPool { get; }
    public ClickableItemViewPool<AnswerItemView> TrueFalseQuestionAnswersItemViewPool { get; }

    public QuestionItemView Card { get; } = new() { Anchor = Anchor.Top, Offset = new(0, -CardTop) };
    public KnowledgeTieredEconomyItemView Knowledge { get; } = new() { Anchor = Anchor.Top, Offset = new(0, -152) };
    public JobItemView Job { get; } = new() { Anchor = Anchor.TopLeft, Offset = new(60, -146) };
    public ToolButton ReportButton { get; } = new(Picture.Shipped("triangular-flag"), Hues.Paper)
    {
        Anchor = Anchor.TopRight,
        Offset = new(-60, -148),
        Size = new(84)
    };
    public ShieldRow Shields { get; } = new() { Anchor = Anchor.Top, Offset = new(0, -1704) };

    /// Which of the two lists is in use.
    public QuestionVariant QuestionVariant { get; set; } = QuestionVariant.Default;

    public IReadOnlyList<AnswerItemView> AnswerViews => GetQuestionAnswersItemViewPool().GetItemViews();

    /// Right answers in a row.
    public int Streak
    {
        set
        {
            _streak.Active = value > 0;
            _streak.Text = value.ToString();
        }
    }

    public Task ShowShieldTooltip(CancellationToken token)
    {
        _tooltip.Init(Terms.Get("ShieldTooltip"), Shields.WorldPosition, up: false, timed: true);
        return _tooltip.Show(token);
    }

    public void Init(string title)
    {
        _title.Text = title;
        _title.Active = title != "";
        Card.Active = false;
        DefaultQuestionAnswersItemViewPool.Clear();
        TrueFalseQuestionAnswersItemViewPool.Clear();
        Say(null);
    }

    public ClickableItemViewPool<AnswerItemView> GetQuestionAnswersItemViewPool()
    {
        _four.Active = QuestionVariant == QuestionVariant.Default;
        _two.Active = QuestionVariant == QuestionVariant.TrueFalse;
        return _four.Active ? DefaultQuestionAnswersItemViewPool : TrueFalseQuestionAnswersItemViewPool;
    }

    /// Until then the board can be seen, but not touched.
    public void Enter() => _ = new Tween(this, 0, 1, 0.2f, alpha => _cover.Alpha = _stage.Alpha = alpha);

    /// The answers drop in, one after the other.
    public void Appear()
    {
        Say(null);
        foreach (var (i, answer) in AnswerViews.Index())
            answer.Appear(i * BetweenAnswers);
    }

    public void Disappear()
    {
        Card.Disappear().Forget();
        foreach (var answer in AnswerViews)
            answer.Disappear(0);
    }

    /// The other answers stand back while this one is looked at.
    public void Lock(AnswerItemView answer)
    {
        foreach (var other in AnswerViews)
            if (!other.Attempted)
                other.SetState(other == answer ? QuestionAnswerState.Default : QuestionAnswerState.Disabled);
    }

    public void Unlock()
    {
        foreach (var answer in AnswerViews)
            if (!answer.Attempted)
                answer.SetState(QuestionAnswerState.Default);
    }

    /// `earned` says what the right answer has brought. In long runs confetti would fall on the next question.
    public void Celebrate(string earned, bool confetti = true)
    {
        if (confetti)
            _confetti.Play();
        if (earned != "")
            Say(earned);
    }

    /// A great moment, in letters that come and go. A tap goes on at once.
    public async Task Announce(string text, CancellationToken token)
    {
        _headline.Text = text;
        _headline.Active = true;
        _headline.SetGraphics(BigHeaderText.Golden);
        _headline.Animate(0.6f);
        _confetti.Play();
        await Flow.SkippableDelay(2, token);
        _headline.Active = false;
    }

    /// A line in the place of the shields; without one they are back.
    void Say(string? text)
    {
        foreach (var old in _note.Children)
            old.Destroy();
        Shields.Active = text == null;
        if (text == null)
            return;
        var toast = _note.Add(new NoticeStrip(text, Icons.Cash) { Scale = new(0.6f) });
        toast.ScaleTo(1, 0.25f, Ease.OutBack);
    }

    static Column Answers() => new(AnswerGap) { Anchor = Anchor.Top, Offset = new(0, -1116), Width = AnswerWidth };
}
