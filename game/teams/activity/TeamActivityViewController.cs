/*
 * Runs the page with the team's events and its log. Activate shows what is known, fetches the team
 * and shows it again; UpdateUI does the drawing from _teamData, the running events and the
 * filters. The filters live in three places that must agree: the player's preferences,
 * _activeFilters and the view's switches, with the last two matched by index. Changes in the
 * events' availability reach the open page through a listener, and a click on an event button
 * leads to the board and back.
 */
using static Wendlow.TeamCalls;
using static Wendlow.TeamLogEntryData;

namespace Wendlow;

/// The news of the player's team: the events that run, and what her mates have done.
public sealed class TeamActivityViewController : FragmentController<TeamActivityView>
{
    /// In the order of the view's switches.
    readonly List<(TeamLogsFilter Filter, bool On)> _activeFilters = [.. Enum.GetValues<TeamLogsFilter>().Select(it => (it, IsOnAtFirst(it)))];
    /// <summary>
    /// Null while she has no team. RefreshTeamData replaces it, also with null when the team is
    /// gone.
    /// </summary>
    WendlowTeamData? _teamData;
    Economy _economy = null!;
    bool _listens;

    public EventFeatureController EventFeatureController { get; set; } = null!;
    public HomeViewController HomeViewController { get; set; } = null!;
    public HomeViewTabViewController HomeViewTabViewController { get; set; } = null!;

    /// <summary>
    /// The economy must be here before buttons are made, as each is given it. The clean-up is not
    /// waited for.
    /// </summary>
    public void Init(Economy economy)
    {
        _economy = economy;
        RemoveExpiredLogs().Forget();
    }

    public void Init(WendlowTeamData teamData) => _teamData = teamData;

    /// Prepares the page also for a player without a team: she may have one before it is loaded again.
    public override void InitView(TeamActivityView view)
    {
        // InitView can run for more than one view, but one listener is enough: it goes through
        // View and so serves whichever is current.
        if (!_listens)
            EventFeatureController.SetOnFeatureAvailableChanged(EventAvailableChanged);
        _listens = true;
        view.UpdateFeatures = EventFeatureController.Update;
        UpdateFilters();
    }

    public override async Task Activate(CancellationToken token)
    {
        if (_teamData == null)
            return;
        View.Active = true;
        // What is known already does not wait for the service.
        ShowNewest();
        // Cancelling the token ends only the waiting. The refresh itself goes on and may still set
        // _teamData afterwards.
        await Guard.Await("The team's news could not be fetched.", () => RefreshTeamData().WaitAsync(token));
        ShowNewest();

        void ShowNewest()
        {
            UpdateUI();
            View.LogsScrollerPool.ScrollToNewest();
        }
    }

    public override Task Deactivate(CancellationToken token) => View.IsAlive() ? View.Hide(token) : Task.CompletedTask;

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add<GameEventButtonItemView>(View.EventButtonItemViewPool.OnItemClickedAsync, button => OpenEvent(stack, button));
        // The index ties a switch to its filter, and toggle.On is read at the click and not when
        // the action is added.
        foreach (var (i, toggle) in View.Toggles.Index())
            actions.Add(new FlowAction(toggle.OnClickAsync, () => SetFilter(i, toggle.On)));
    }

    public async Task RefreshTeamData()
    {
        await Teams.RefreshMyTeam();
        _teamData = Teams.MyTeam;
    }

    /// The service drops them from its own list at any save: what is missing here is not sent.
    public async Task RemoveExpiredLogs()
    {
        await RefreshTeamData();
        // An entry that expires at this very moment goes too. Without a team the count is null,
        // and null > 0 is false, so the team is saved only if something was removed.
        if (_teamData?.TeamLogEntries?.RemoveAll(entry => entry.GetExpireDateTime() <= OlvixApi.AssumedBackendTime) > 0)
            Teams.UpdateTeam(_teamData).Forget();
    }

    /// <summary>
    /// Preferences win over what the switches showed before. With nothing stored, TeamUpdates falls
    /// back to 1 and is on, TravelUpdates to 0 and is off. The view must not have more switches
    /// than there are filters, or the index runs out of range.
    /// </summary>
    public void UpdateFilters()
    {
        foreach (var (i, toggle) in View.Toggles.Index())
        {
            var filter = _activeFilters[i].Filter;
            toggle.On = Preferences.Player.Int(KeyOf(filter), IsOnAtFirst(filter) ? 1 : 0) == 1;
            _activeFilters[i] = (filter, toggle.On);
        }
    }

    /// What a newer game has written belongs to no filter, and is always shown.
    public List<TeamLogEntryData> GetFilteredLogs() =>
        _teamData?.TeamLogEntries?.FindAll(entry => FilterOf(entry.Type) is not { } filter || _activeFilters.Contains((filter, true))) ?? [];

    public void UpdateUI()
    {
        View.EventButtonItemViewPool.SetForEach(EventFeatureController.GetActiveFeatures(), (_, button) => button.Init(_economy));
        // Before the log is filled, because GetFilteredLogs reads _activeFilters.
        UpdateFilters();
        View.LogsScrollerPool.SetData(GetFilteredLogs());
        View.ActivityContent.LayoutNow();
    }

    /// <summary>
    /// Locked events are left out of the count, although UpdateUI hands them to the pool as well.
    /// </summary>
    public int GetActiveEventsCount() => EventFeatureController.GetActiveFeatures().Count(tuple => tuple.IsUnlocked);

    static bool IsOnAtFirst(TeamLogsFilter filter) => filter is TeamLogsFilter.TeamUpdates or TeamLogsFilter.MajorAchievements;

    /// <summary>
    /// The member's name is part of the key, as in "logs_filter_TravelUpdates", so renaming one
    /// loses the stored choice.
    /// </summary>
    static string KeyOf(TeamLogsFilter filter) => $"logs_filter_{filter}";

    /// <summary>
    /// A new type of entry has to be added here before a switch can hide it.
    /// </summary>
    static TeamLogsFilter? FilterOf(LogEntryType type) => type switch
    {
        LogEntryType.Joined or LogEntryType.Left or LogEntryType.Kicked => TeamLogsFilter.TeamUpdates,
        LogEntryType.Travelled => TeamLogsFilter.TravelUpdates,
        LogEntryType.CityCompleted => TeamLogsFilter.MajorAchievements,
        LogEntryType.JobCompleted or LogEntryType.LandmarkCompleted or LogEntryType.CityKnowledgeGained => TeamLogsFilter.MinorAchievements,
        _ => null,
    };

    void SetFilter(int index, bool on)
    {
        var filter = _activeFilters[index].Filter;
        _activeFilters[index] = (filter, on);
        // Has to be stored at once, since the next UpdateUI reads the filters back from the
        // preferences and would undo the choice.
        Preferences.Player.Set(KeyOf(filter), on ? 1 : 0);
        View.LogsScrollerPool.SetData(GetFilteredLogs());
        View.LogsScrollerPool.ScrollToNewest();
    }

    void EventAvailableChanged(FeatureContentTuple tuple, bool available)
    {
        // Nothing is lost without a view: the next UpdateUI asks for the active events anew.
        if (!View.IsAlive())
            return;
        var pool = View.EventButtonItemViewPool;
        var known = pool.GetItemViews().FirstOrDefault(button => ReferenceEquals(button.GetItem().Feature, tuple.Feature));
        // Only a real change touches the pool. An event that already has its button gets no second
        // one, and one without a button has nothing to give back.
        if (known != null && !available)
            pool.GiveBack(known);
        else if (known == null && available && tuple.IsUnlocked)
            pool.GetNewItemView(tuple)?.Init(_economy);
    }

    /// Events are played on the board, so their popups open over it. Whoever closes one is back at the news.
    async Task OpenEvent(FlowStack stack, GameEventButtonItemView button)
    {
        // Needs a controller that is both an event's popup and a screen for the stack; otherwise
        // the click does nothing.
        if (button.ViewController is not (IGameEventPopupController popup and IViewController screen))
            return;
        popup.Init(button.GetItem());
        // Remembered before the tab changes, as CurrentController is the board afterwards.
        var page = HomeViewController.CurrentController!;
        await HomeViewController.ChangeTab(HomeViewTabViewController, animated: true);
        await stack.Push(screen);
        // If she has gone to another tab in the meantime, she stays there.
        if (HomeViewController.CurrentController == HomeViewTabViewController)
            await HomeViewController.ChangeTab(page, animated: true);
    }
}
