namespace Wendlow;

/// The landmark and the way that is left, or the next question of the job and its steps.
public sealed class PlayOnFragmentView : View
{
    const float CardScale = 0.66f;

    public PlayOnFragmentView(PlayOnFlowType flowType, PassportLooks looks)
    {
        LandmarkItemView = new(looks.Icons, looks.Backgrounds) { Size = new(300, 340), Touchable = false };
        var hint = new Chip { Text = Terms.Get($"PlayOn/{flowType}Hint"), Tone = Hues.Alert, Height = 64, Active = false };
        ShowHintStateChanger = new(new SetEnabledStateSwitcher(hint, false, true));
        var landmark = new Column(Gaps.M)
        {
            Active = flowType == PlayOnFlowType.Landmark,
            Children = [Centered(new Node2D { Size = new(300, 420), Children = [LandmarkItemView] }), Localize, ProgressBar],
        };
        LandmarkItemView.Anchor = Anchor.Top;
        var job = new Column(Gaps.S)
        {
            Active = flowType == PlayOnFlowType.Job,
            Children = [new Node2D { Height = QuestionItemView.CardSize.Y * CardScale, Children = [QuestionItemView] }, Centered([.. BarItems])],
        };
        var bought = new Label { Text = Terms.Get($"PlayOn/{flowType}"), Style = Fonts.Label, Align = Align.Center };
        Children = [new Column(Gaps.S) { Children = [landmark, job, bought, Centered(hint)] }];
    }

    /// The sentence about the way that is left.
    public LocalizedLabel Localize { get; } = new("PlayOn/Title") { Style = Fonts.Label, Align = Align.Center };

    public Bar ProgressBar { get; } = new() { Height = 44, Text = Terms.Get("PlayOn/Tour") };
    public PassportLandmarkItemView LandmarkItemView { get; }
    public BoolStateChanger ShowHintStateChanger { get; }
    public QuestionItemView QuestionItemView { get; } = new() { Anchor = Anchor.Center, Free = true, Active = false };
    public IReadOnlyList<JobProgressBarItem> BarItems { get; } = [.. Enumerable.Range(0, JobItemView.Steps).Select(_ => new JobProgressBarItem())];
    public PlayOnEventCurrencyView? CurrencyView { get; set; }

    public void ShowQuestion(WendlowQuestion question, IQuestionTypeData typeData, Picture? image, IEconomyItem? reward)
    {
        QuestionItemView.Init(question, typeData, image);
        QuestionItemView.InitReward(reward);
        QuestionItemView.Scale = new(CardScale);
        QuestionItemView.TimerOutline.Active = false;
    }

    public void Expand()
    {
        ShowHintStateChanger.SetStateAnimated(true, this);
        CurrencyView?.StateChanger.SetStateAnimated(true, this);
    }

    static Row Centered(params Node[] parts) => new(Gaps.XS) { Justify = Align.Center, Children = parts };
}
