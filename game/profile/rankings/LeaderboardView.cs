namespace Wendlow;

/// The page of the rankings: three choices over a list. The choice that holds is kept here.
public sealed class LeaderboardView : DOTweenViewFadeAnimation
{
    const float Edge = 32, ChoicesTop = 168, ListTop = ChoicesTop + Sizes.SmallButton + Gaps.M;

    readonly Dropdown _type, _region, _period;
    readonly Node2D _dropdowns;

    public LeaderboardView()
    {
        _type = new(TeamsButton, PlayersButton) { Anchor = Third(0), Margins = new(Gaps.XS, 0) };
        _region = new(GlobalButton, RegionalButton) { Anchor = Third(1), Margins = new(Gaps.XS, 0) };
        _period = new(AllTimeButton, MonthlyButton, WeeklyButton) { Anchor = Third(2), Margins = new(Gaps.XS, 0) };
        TypeStateChanger = new(_type.Choice(TeamsButton, PlayersButton));
        RegionStateChanger = new(_region.Choice(GlobalButton, RegionalButton));
        // In the order of the periods' numbers, not of the choices.
        PeriodStateChanger = new(_period.Choice(AllTimeButton, WeeklyButton, MonthlyButton));
        _dropdowns = new() { Margins = new(Edge - Gaps.XS, ChoicesTop, Edge - Gaps.XS, 0), MaxWidth = 1300, Children = [_type, _region, _period] };
        Children =
        [
            new Table
            {
                Children =
                [
                    // Its lower corners lie outside the window.
                    new Card { Anchor = Anchor.Fill, Margins = new(0, ListTop, 0, -2 * Radii.Popup), Tone = Hues.Sand, Radius = Radii.Popup },
                    new Node2D { Margins = new(0, ListTop + Gaps.M, 0, 0), Children = [Teams, Players] },
                    new Ribbon(Terms.Get("Toplist")) { Anchor = Anchor.Top, Offset = new(0, -Gaps.M), Height = 104 },
                    _dropdowns,
                    OnboardingButton,
                    CloseButton,
                ],
            },
        ];
    }

    public enum LeaderboardTypeTabs
    {
        Teams = 0,
        Players = 1,
    }

    public enum LeaderboardRegionTabs
    {
        Global = 0,
        Regional = 1,
    }

    public TeamLeaderboardView Teams { get; } = new() { Active = false };
    public PlayerLeaderboardView Players { get; } = new() { Active = false };

    public DropdownEntry TeamsButton { get; } = new(Icons.Team, "Leaderboard/Teams");
    public DropdownEntry PlayersButton { get; } = new(Picture.Shipped("smiling-face-with-sunglasses"), "Leaderboard/Players");
    public DropdownEntry GlobalButton { get; } = new(Picture.Shipped("globe-showing-europe-africa"), "Leaderboard/Global");
    public DropdownEntry RegionalButton { get; } = new(Picture.Shipped("round-pushpin"), "Leaderboard/Regional");
    public DropdownEntry AllTimeButton { get; } = new(Picture.Shipped("trophy"), "Leaderboard/AllTime");
    public DropdownEntry MonthlyButton { get; } = new(Picture.Shipped("spiral-calendar"), "Leaderboard/Monthly");
    public DropdownEntry WeeklyButton { get; } = new(Picture.Shipped("stopwatch"), "Leaderboard/Weekly");
    public Button TypeButton => _type.Button;
    public Button RegionButton => _region.Button;
    public Button PeriodButton => _period.Button;
    public MarkButton OnboardingButton { get; } = new(Mark.Help) { Anchor = Anchor.TopLeft, Offset = new(Edge, -32) };
    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Edge, -28) };

    public Label CurrentRegionalText => _region.Caption;
    public Label RegionalText => RegionalButton.Caption;

    /// One of the three is unfolded.
    public bool Chooses => Selectors.Any(selector => selector.CurrentState);
    public BoolStateChanger TypeSelectorStateChanger => _type.Open;
    public BoolStateChanger RegionSelectorStateChanger => _region.Open;
    public BoolStateChanger PeriodSelectorStateChanger => _period.Open;
    public StateChanger<LeaderboardTypeTabs> TypeStateChanger { get; }
    public StateChanger<LeaderboardRegionTabs> RegionStateChanger { get; }
    public StateChanger<TopListPeriodType> PeriodStateChanger { get; }

    public override Task Show(CancellationToken token)
    {
        // The button explains the newer way to count points, so it stands where that is in use, and for developers.
        OnboardingButton.Active = WendlowUserDataManager.DevMode || FirebaseManager.GetRemoteConfigBoolValue("NewScoreEnabled");
        return base.Show(token);
    }

    public void CloseSelectors(BoolStateChanger? except = null)
    {
        foreach (var selector in Selectors.Where(selector => selector != except))
            selector.SetState(false, force: true);
    }

    public void Toggle(BoolStateChanger selector)
    {
        CloseSelectors(except: selector);
        selector.SetStateAnimated(!selector.CurrentState, this);
    }

    /// A press beside an open list of choices folds it away.
    protected override void Update()
    {
        if (Pointer.WentDown && Chooses && !Pointer.IsOver(_dropdowns))
            CloseSelectors();
    }

    BoolStateChanger[] Selectors => [_type.Open, _region.Open, _period.Open];

    static Anchor Third(int column) => new(new(column / 3f, 0), new((column + 1) / 3f, 1));
}
