namespace Wendlow;

/// When nobody needs help any more, the ways on take the place of the prices.
partial class HelpCityTabView
{
    // Three ways fit above the tab bar only as low buttons.
    const float WayHeight = 112, LowWayHeight = 80;

    readonly Label _completionText = new() { Style = Fonts.Label, Wrap = true, Align = Align.Center };
    readonly Column _wayBack = new(), _wayOut = new();
    readonly Node2D _nextCityCard;

    public StateChanger<CompletionState> AllCompletedStateChanger { get; }

    public PushButton TravelButton { get; } = WayOn("", Hues.Play);
    public PushButton TravelBackButton { get; } = WayOn("", Hues.Play);
    public PushButton NextCityButton { get; } = WayOn("", Hues.Play, LowWayHeight);
    public PushButton ChooseCityButton { get; } = WayOn(Terms.Get("HelpCityPerson/ChooseCity"), Hues.Paper, LowWayHeight);
    public PushButton AllCitiesCompletedButton { get; } = WayOn(Terms.Get("HelpCityPerson/AllCitiesCompleted"), Hues.Gold);

    public string TravelBackText { get => TravelBackButton.Text; set => TravelBackButton.Text = value; }
    public string CompletionText { get => _completionText.Text; set => _completionText.Text = value; }

    /// Off in the city to which that way would lead. Only there her journey may be at its end.
    public bool HasWayBack
    {
        get => _wayBack.Active;
        set
        {
            _wayBack.Active = value;
            _wayOut.Active = !value;
        }
    }

    public LoadingBackgroundImage NextCityImage { get; } = CityPicture();
    public LoadingBackgroundImage GoBackCityImage { get; } = CityPicture();
    public LoadingBackgroundImage NextCityIcon { get; } = CityPicture();
    public BigHeaderText NextCityNameText { get; } = new(size: 72) { Anchor = Anchor.FillBottom, Offset = new(0, 66) };
    public BigHeaderText NextCityCountryText { get; } = new(size: 38) { Anchor = Anchor.FillBottom, Offset = new(0, 20) };

    static PushButton WayOn(string text, SKColor tone, float height = WayHeight) => new(text, tone) { Spends = true, Height = height };

    static LoadingBackgroundImage CityPicture() => new() { Solid = false, Fit = Fit.Cover };

    Node2D MakeCompletionPanel()
    {
        _wayBack.Add(TravelBackButton);
        _wayOut.Add(AllCitiesCompletedButton);
        var picture = new RoundedImage { Size = new(420, 270), Children = [NextCityImage, GoBackCityImage, _nextCityCard] };
        var ways = new Column(Gaps.S)
        {
            Grow = 1,
            Children = [_completionText, NextCityButton, ChooseCityButton, TravelButton, _wayBack, _wayOut],
        };
        return new Card
        {
            Anchor = Anchor.FillTop,
            Margins = new(Gaps.M, 0),
            Offset = new(0, -Gaps.M),
            Children = [new Row(Gaps.M) { Children = [picture, ways] }]
        };
    }

    /// The values stand for: not completed, completed, revisit, choose a city, all completed.
    StateChanger<CompletionState> MakeCompletionLooks(Node2D panel) => new(
        new SetEnabledStateSwitcher(_buttons, true, false, false, false, false),
        new SetEnabledStateSwitcher(panel, false, true, true, true, true),
        new SetCanvasGroupAlphaStateSwitcher(panel, 0, 1, 1, 1, 1),
        new SetEnabledStateSwitcher(_completionText, false, true, true, false, true),
        new SetEnabledStateSwitcher(NextCityImage, false, true, false, false, false),
        new SetEnabledStateSwitcher(TravelButton, false, true, false, true, false),
        new InstantStateSwitcher<float>(height => TravelButton.Height = height, [WayHeight, WayHeight, WayHeight, LowWayHeight, WayHeight]),
        new InstantStateSwitcher<SKColor>(tone => TravelButton.Tone = tone, [Hues.Play, Hues.Play, Hues.Play, Hues.Paper, Hues.Play]),
        new SetEnabledStateSwitcher(GoBackCityImage, false, false, true, false, true),
        new SetEnabledStateSwitcher(TravelBackButton, false, false, true, false, true),
        new SetEnabledStateSwitcher(ChooseCityButton, false, false, false, true, false),
        new SetEnabledStateSwitcher(AllCitiesCompletedButton, false, false, false, false, true),
        new SetEnabledStateSwitcher(_nextCityCard, false, false, false, true, false),
        new SetEnabledStateSwitcher(NextCityButton, false, false, false, true, false));
}
