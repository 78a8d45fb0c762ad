using System.Globalization;

namespace Wendlow;

/// Base of the popups of events and of their results: it lets the player join, shows the standings, and pays a result once.
public abstract class GameEventPopupBaseViewController<TView, TEventContent, TGameEventUserData> : ManagedViewController<TView>, IPVPGameEventPopupController
    where TView : GameEventPopupBaseView where TEventContent : BaseGameEvent where TGameEventUserData : GameEventPlayer
{
    const string OnboardingKey = "EventOnboardingSeen_";

    DateTime? _endsAt;

    /// The shown content, whose result may be queued. The balloon flight only borrows the team race's screens, and so is no `FeatureContent` there.
    IQueuedResult? _result;

    public GameEvent? GameEvent { get; private set; }

    /// The best first. In the two races her own lane comes before all others.
    public List<TGameEventUserData>? EventPlayers { get; protected set; }

    /// The best first, in the races too.
    public List<TGameEventUserData>? CachedEventPlayers { get; protected set; }

    /// The entry of the player, or of her team.
    public TGameEventUserData? LocalUser { get; protected set; }

    /// None for a period that is over.
    public IFeature? Feature { get; private set; }
    public TEventContent? FeatureContent { get; private set; }

    /// Standings of this event have been shown, now or at an earlier opening.
    public bool Loaded { get; private set; }

    public override async Task InternalPush(FlowStack stack, TView view, CancellationToken token)
    {
        await ShowStandings();
        while (!IsClosing && !PeriodIsOver)
        {
            using var actions = WaysOut();
            if (view.JoinButton is { } join)
                actions.Add(new FlowAction(join.OnClickAsync, () => Join(join)));
            await AddActions(actions);
            await actions.OnInvokeAsync();
        }
    }

    /// Standings have come since the screen opened. Without them no result is paid.
    protected bool HasAnswer { get; private set; }

    bool PeriodIsOver => OlvixApi.AssumedBackendTime >= _endsAt;

    public virtual void Init(FeatureContentTuple featureContentTuple)
    {
        Init(featureContentTuple.FeatureContent, GetGameEvent(featureContentTuple));
        Feature = featureContentTuple.Feature;
    }

    public virtual void Init(IFeatureContent? featureContent, GameEvent? gameEvent)
    {
        if (gameEvent?.Id != GameEvent?.Id || gameEvent?.IsJoined() != true)
            ForgetStandings();
        Feature = null;
        FeatureContent = featureContent as TEventContent;
        _result = featureContent as IQueuedResult;
        GameEvent = gameEvent;
    }

    public override void InitView(TView view)
    {
        HasAnswer = false;
        if (!Loaded)
            view.PlayerItemViewPool.Clear();
        view.Standings.Position = Vector2.One;
        view.SetPopupView(EventPopupType.None, animated: false);
        SetupView();
    }

    protected virtual GameEvent? GetGameEvent(FeatureContentTuple featureContentTuple)
    {
        // Spelt as in all logs before.
        Log.Info("FeatueContent Tuple" + featureContentTuple);
        return featureContentTuple.GetGameEvent();
    }

    protected virtual void SetupView()
    {
        _endsAt = (Feature as IPeriodConfig)?.EndTime(OlvixApi.AssumedBackendTime);
        if (_endsAt is not { } end)
            return;
        View.JoinTimerText?.Init(end);
        View.TimerText?.Init(end);
    }

    /// Fills the opened popup. The page depends on her team, so this is called again if that becomes known only while the popup is open.
    protected async Task ShowStandings()
    {
        UpdatePopupState();
        await WaitOrLeave(LoadPlayers());
        await OnLoadedPopupCallbacks();
    }

    protected virtual void UpdatePopupState()
    {
        var shows = View.JoinButton == null || GameEvent?.IsJoined() == true ? EventPopupType.LeaderboardPopup : EventPopupType.JoinPopup;
        View.SetPopupView(shows, animated: true);
    }

    /// Fetches and shows the standings. What comes of them may be paid from then on.
    protected async Task LoadPlayers()
    {
        if (!await FetchPlayers(showLoading: true))
            return;
        Loaded = true;
        HasAnswer = true;
    }

    /// False without standings: she has not joined, or the service has not answered.
    /// Ends as cancelled when the screen has closed meanwhile, so an override may go on with the view.
    protected virtual async Task<bool> FetchPlayers(bool showLoading)
    {
        if (GameEvent is not { } gameEvent)
            return false;
        var list = View.Standings;
        var token = Token;
        list.NoAnswerText.Active = false;
        list.LoadingIcon.SetLoading(showLoading && !Loaded);
        try
        {
            var players = await ServiceCalls.Ask(gameEvent.GetGameEventPlayers<TGameEventUserData>);
            var localId = players == null ? null : await ServiceCalls.Ask(gameEvent.GetLocalPlayerId);
            token.ThrowIfCancellationRequested();
            CachedEventPlayers = players;
            EventPlayers = players?.OrderByDescending(player => player.Score).ToList();
            if (EventPlayers == null)
                return false;
            LocalUser = EventPlayers.FindLast(player => player.PlayerId == localId) ?? LocalUser;
            ShowStandings(EventPlayers, localId);
            return true;
        }
        finally
        {
            if (!token.IsCancellationRequested)
            {
                list.LoadingIcon.SetLoading(false);
                list.NoAnswerText.Active = !Loaded && EventPlayers == null;
            }
        }
    }

    protected virtual void ShowStandings(List<TGameEventUserData> players, string? localId) => View.Standings.Show(players, localId);

    protected virtual Task OnLoadedPopupCallbacks() => Task.CompletedTask;

    /// For the explanation after her first join of a period.
    protected virtual Task OnEventJoinedAsync(FlowStack stack, CancellationToken token) => Task.CompletedTask;

    protected virtual Task AddActions(ForceableFlowActions actions)
    {
        // For developers in one team, who see by it whether they are in the same event.
        if (WendlowManager.TeamsManager.InTeam && GameEvent?.Id.ToString(CultureInfo.InvariantCulture) is { } id)
            actions.AddDevButton("Event ID: " + id, () => { Clipboard.Text = id; });
        View.Standings.AddActions(actions, Stack, Token);
        return Task.CompletedTask;
    }

    protected virtual string? GetEventOnboardingPlayerPrefsKey() =>
        GameEvent is { Id: not 0 } ? OnboardingKey + GameEvent.Id.ToString(CultureInfo.InvariantCulture)
        : ((object?)FeatureContent ?? Feature) is { } source ? OnboardingKey + source.GetType().FullName
        : null;

    protected async Task ShowEventOnboardingIfNeededAsync(FlowStack stack, CancellationToken token)
    {
        var key = GetEventOnboardingPlayerPrefsKey();
        if (!string.IsNullOrEmpty(key) && Preferences.Player.Int(key) == 1)
            return;
        await OnEventJoinedAsync(stack, token);
        if (string.IsNullOrEmpty(key))
            return;
        Preferences.Player.Set(key, 1);
        Preferences.Player.Save();
    }

    /// Takes the result out of the queue, pays and saves in one stretch; the rewards fly `after` that task.
    /// Without an answer of the service, or while `rewards` are not worked out, nothing is paid, and the result comes again later.
    protected Task PayResult(IReadOnlyList<IEconomyItem>? rewards, string reason, Task after, CancellationToken token)
    {
        if (!HasAnswer || rewards == null)
            return after;
        HasAnswer = false;
        _result?.CollectIfQueued(GameEvent!);
        var flight = WendlowManager.GiveEconomyRewardsSafely([.. rewards], reason, token, after: after);
        WendlowUserDataManager.SaveToBackend(true).Forget();
        return flight;
    }

    /// Another event is shown, or she is not in its group any more.
    protected void ForgetStandings()
    {
        Loaded = false;
        EventPlayers = null;
        CachedEventPlayers = null;
        LocalUser = null;
    }

    protected void AddTestScoreButtons(FlowActions actions)
    {
        actions.AddDevButton("Add Score 100", () => AddTestScore(100));
        actions.AddDevButton("Remove Score 100", () => AddTestScore(-100));
    }

    protected async Task AddTestScore(int amount)
    {
        await (GameEvent?.IncreaseScore(amount) ?? Task.CompletedTask);
        await LoadPlayers();
        Log.Info($"Score increased by {amount}");
    }

    ForceableFlowActions WaysOut()
    {
        var actions = new ForceableFlowActions(Stack.FlowPath, Token, backEnabled: true, Back);
        foreach (var button in View.CloseButtons)
            actions.Add(ActionNames.Close, button.OnClickAsync, Close);
        actions.Add(new FlowAction(token => Game.Until(() => PeriodIsOver, token), Close));
        return actions;
    }

    void Back()
    {
        if (!View.PutRulesAway())
            Close();
    }

    /// She need not wait for the service to leave; the wait then ends as cancelled.
    protected async Task WaitOrLeave(Task call)
    {
        var token = Token;
        // The rules may have to be put away first.
        while (!call.IsCompleted && !token.IsCancellationRequested)
        {
            using var meanwhile = WaysOut();
            meanwhile.Add(new FlowAction(end => Game.Until(() => call.IsCompleted, end), () => { }));
            await meanwhile.OnInvokeAsync();
        }
        await call.WaitAsync(token);
    }

    async Task Join(Button button)
    {
        if (GameEvent is not { } gameEvent)
        {
            Log.Warning("GameEventPopupBaseViewController: GameEvent is null, cannot join.");
            return;
        }

        var spinner = View.JoinLoadingIcon;
        var wasJoined = gameEvent.IsJoined();
        var joined = false;
        spinner.SetLoading(true);
        try
        {
            await WaitOrLeave(gameEvent.Join(null, FeatureContent?.GetSegment() ?? 0));
            joined = gameEvent.IsJoined();
            Token.ThrowIfCancellationRequested();
            await WaitOrLeave(LoadPlayers());
            await OnLoadedPopupCallbacks();
        }
        finally
        {
            spinner.SetLoading(false);
            if (!IsClosing)
                UpdatePopupState();
            if (!IsClosing && !joined)
                button.Explain(Terms.Get("Events/JoinRefused"), scale: 1);
        }
        if (!wasJoined && gameEvent.IsJoined())
            await ShowEventOnboardingIfNeededAsync(Stack, Token);
    }
}
