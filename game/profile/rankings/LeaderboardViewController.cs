using System.Globalization;
using static Wendlow.LeaderboardView;

namespace Wendlow;

/// The rankings of teams and of players, in the world or in the player's country, of all time, of the month or of the week.
public sealed class LeaderboardViewController : ManagedViewController<LeaderboardView>, IHUDFilter
{
    /// The next opening shows the same kind of list.
    BaseFragmentViewController? _currentViewController;

    public LeaderboardViewController() => ViewLoader = ViewLoader.Template(() => new LeaderboardView());

    public LeaderboardOnboardingViewController OnboardingViewController { get; set; } = null!;
    public TeamLeaderboardViewController TeamsLeaderboardViewController { get; set; } = null!;
    public PlayerLeaderboardViewController PlayerLeaderboardViewController { get; set; } = null!;

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(LeaderboardView view)
    {
        var country = WendlowUserDataManager.GetCountryStatic();
        view.CloseSelectors();
        view.TypeStateChanger.SetState(_currentViewController == PlayerLeaderboardViewController ? LeaderboardTypeTabs.Players : LeaderboardTypeTabs.Teams);
        view.RegionStateChanger.SetState(LeaderboardRegionTabs.Global);
        view.PeriodStateChanger.SetState(TopListPeriodType.AllTime);
        _currentViewController = PrepareChosen(view);
        view.RegionalText.Text = NameOf(country);
        if (FlagIconUtils.GetFlagSpriteForCountry(country.Code?.ToLowerInvariant()) is { } flag)
            view.RegionalButton.Icon.Picture = flag;
        view.CurrentRegionalText.Text = Terms.Get("Leaderboard/Global");
    }

    public Task RefreshViewController(CancellationToken token)
    {
        View.CloseSelectors();
        var chosen = PrepareChosen(View);
        if (_currentViewController != chosen)
            _currentViewController?.Deactivate(token).Forget();
        _currentViewController = chosen;
        return chosen.Activate(token);
    }

    public override async Task InternalPush(FlowStack stack, LeaderboardView view, CancellationToken token)
    {
        await TeamsLeaderboardViewController.Load(stack, token);
        await PlayerLeaderboardViewController.Load(stack, token);
        await Leavable.Await(() => _currentViewController!.Activate(token), view.CloseButton, Close, token);
        await Game.NextFrame(token);
        await RunActions(actions =>
        {
            void Offer<TState>(Button entry, StateChanger<TState> choice, TState state) where TState : struct, Enum =>
                actions.Add(new FlowAction(entry.OnClickAsync, () =>
                {
                    choice.SetState(state);
                    return RefreshViewController(actions.Token);
                }));

            if (view.Chooses)
                actions.OnBack(() => view.CloseSelectors());
            actions.Add(new FlowAction(view.TypeButton.OnClickAsync, () => view.Toggle(view.TypeSelectorStateChanger)));
            actions.Add(new FlowAction(view.RegionButton.OnClickAsync, () => view.Toggle(view.RegionSelectorStateChanger)));
            actions.Add(new FlowAction(view.PeriodButton.OnClickAsync, () => view.Toggle(view.PeriodSelectorStateChanger)));
            Offer(view.TeamsButton, view.TypeStateChanger, LeaderboardTypeTabs.Teams);
            Offer(view.PlayersButton, view.TypeStateChanger, LeaderboardTypeTabs.Players);
            Offer(view.GlobalButton, view.RegionStateChanger, LeaderboardRegionTabs.Global);
            Offer(view.RegionalButton, view.RegionStateChanger, LeaderboardRegionTabs.Regional);
            Offer(view.AllTimeButton, view.PeriodStateChanger, TopListPeriodType.AllTime);
            Offer(view.MonthlyButton, view.PeriodStateChanger, TopListPeriodType.Monthly);
            Offer(view.WeeklyButton, view.PeriodStateChanger, TopListPeriodType.Weekly);
            actions.Add(new FlowAction(view.OnboardingButton.OnClickAsync, () => OnboardingViewController.Push(stack, token)));
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            _currentViewController!.AddActions(stack, this, actions, token);
        });
    }

    /// As the country calls itself, where our font has the letters for that.
    static string NameOf(CountryData country)
    {
        const char LastLatinLetter = '\u024F';
        try
        {
            var native = new RegionInfo(country.Code ?? "").NativeName;
            return native.All(letter => letter <= LastLatinLetter) ? native : country.DisplayName;
        }
        catch (ArgumentException)
        {
            return Terms.Get("Leaderboard/Regional");
        }
    }

    BaseFragmentViewController PrepareChosen(LeaderboardView view)
    {
        var period = view.PeriodStateChanger.CurrentState;
        var regional = view.RegionStateChanger.CurrentState == LeaderboardRegionTabs.Regional;
        if (view.TypeStateChanger.CurrentState == LeaderboardTypeTabs.Players)
        {
            PlayerLeaderboardViewController.Init(period, regional);
            return PlayerLeaderboardViewController;
        }
        TeamsLeaderboardViewController.Init(period, regional);
        return TeamsLeaderboardViewController;
    }
}
