/*
 * Shows one far place as a row and decides which of its parts are in sight. Init stores the
 * record, its game event and the timer's callback; Setup then works out the state from the
 * backend's clock at once and fetches the score and the leading team afterwards. Setup runs again
 * when the timer ends or after a collect, so each run first clears the earlier answers and drops
 * its own once a newer run has begun. The popup's controller waits for the clicks on the two
 * buttons.
 */
namespace Wendlow;

/// A far place among the others: when it opens or closes, which team leads there, and the way there or to its result.
public sealed class StarDestinationListItemView : View
{
    static readonly TimeSpan CountdownFrom = TimeSpan.FromHours(24);

    readonly DestinationBanner _banner = new();
    readonly Label _destinationName = new()
    {
        Style = Fonts.Small.In(SKColors.White),
        Wrap = true,
        Margins = new(Gaps.M, Gaps.XS, DestinationBanner.PictureRoom, Gaps.XS),
    };
    readonly Label _closesOpensText = new() { Style = Fonts.Body.In(Hues.Quiet) };
    readonly Label _scoreText = new() { Style = Fonts.Number };
    readonly Label _teamNameText = new() { Style = Fonts.Body, Grow = 1 };
    readonly Image _teamBadge = new() { Size = new(Sizes.InlineIcon), Fit = Fit.Inside, Solid = false };
    readonly TimerText _timerText = new();
    readonly Chip _timer;
    readonly Row _teamContainer;
    readonly ShineEffect _kothIconShine = new() { Size = new(Sizes.InlineIcon), Children = [Icon(Picture.Shipped("crown"))] };
    readonly StateChanger<LocationState> _locationStateChanger;
    readonly BoolStateChanger _kingOfTheHillIsNullStateChanger;
    readonly Newest _requests = new();

    public StarDestinationListItemView()
    {
        _timer = new(_timerText) { Tone = Hues.Night, Size = new(170, 50) };
        _teamContainer = new(Gaps.XS) { Children = [_kothIconShine, _teamBadge, _teamNameText] };
        _banner.Add(_destinationName);
        var time = new Row(Gaps.XS) { Children = [_closesOpensText, _timer] };
        var ended = new Label { Text = Terms.Get("StarDestinations/Ended"), Style = Fonts.Body.In(Hues.Quiet) };
        // Beside the leading team its stars would pass for those of the leader.
        var whose = new Label { Text = Terms.Get("StarDestinations/OwnTeam"), Style = Fonts.Small.In(Hues.Quiet) };
        var score = new Column { Align = Align.Center, Children = [whose, new Row(Gaps.XS) { Children = [Icon(Icons.EventScore), _scoreText] }] };
        var facts = new Column(Gaps.XS) { Grow = 1, Children = [time, ended, _teamContainer] };
        var foot = new Row(Gaps.S) { Padding = new(Gaps.XS, 0), Children = [facts, score, VisitButton, CollectButton] };
        Children = [new Card { Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M), Children = [_banner, foot] }];
        // The four flags of a switcher stand in the order of LocationState: Inactive, Active,
        // Collect, Join. So VisitButton shows in Active and Join, the score in Active alone, and
        // the time row gives way to the ended label in Collect. A state that is added or moved in
        // the enum needs its flag moved in each of these lines.
        _locationStateChanger = new(
            new SetEnabledStateSwitcher(VisitButton, false, true, false, true),
            new SetEnabledStateSwitcher(CollectButton, false, false, true, false),
            new SetEnabledStateSwitcher(score, false, true, false, false),
            new SetEnabledStateSwitcher(time, true, true, false, true),
            new SetEnabledStateSwitcher(ended, false, false, true, false));
        _kingOfTheHillIsNullStateChanger = new(new SetEnabledStateSwitcher(_teamContainer, true, false));
    }

    /// <summary>
    /// Active and Join both mean an open place. They differ in whether the player's event is
    /// joined, and so in whether her team's score is shown.
    /// </summary>
    public enum LocationState
    {
        Inactive,
        Active,
        Collect,
        Join,
    }

    public PushButton VisitButton { get; } = new(Terms.Get("StarDestinations/Visit"), Hues.Play) { Size = new(250, Sizes.SmallButton) };
    public PushButton CollectButton { get; } = new(Terms.Get("Events/Collect")) { Size = new(250, Sizes.SmallButton) };
    public SpecialDestinationBackendData Data { get; private set; } = new();

    /// None while the place is closed.
    public GameEvent? SDGameEvent { get; private set; }

    /// A picture that is slow to come holds up nothing else.
    public Task Init(SpecialDestinationBackendData data, BackgroundImageCache backgroundImageCache)
    {
        Data = data;
        // Title and description are escaped, so that only the size tag written here acts as
        // markup. A missing text counts as empty.
        _destinationName.Markup = $"<size=170%>{Label.Escape(data.Title ?? "")}</size>\n \n{Label.Escape(data.Description ?? "")}";
        _banner.LoadImage(data.ListImageUrl, backgroundImageCache);
        _banner.SetColor(data.CityColor);
        // Set before Setup starts the timer, so that the end of a countdown leads back to Setup
        // and the row changes state without being opened anew.
        _timerText.OnFinished = OnElapsed;
        SDGameEvent = data.OccurrenceGameEvent;
        return Setup();
    }

    public async Task Setup()
    {
        // The answers below can come after a newer run has begun. wanted() tells whether this run
        // is still the latest, and it is asked before late answers are written.
        var wanted = _requests.Begin(this);
        var leaderId = Data.KothTeamId;
        ShowState();
        // From here to the first wait the row is emptied, or the score and leader of an earlier
        // run would stand there until the new ones come.
        _scoreText.Text = "";
        ShowLeader(null, null);
        _kingOfTheHillIsNullStateChanger.SetState(string.IsNullOrEmpty(leaderId));
        _kothIconShine.Stop();

        // A closed place has no event to ask, so its score is 0 without a call.
        long score = SDGameEvent == null ? 0 : await ServiceCalls.Ask(SDGameEvent.GetLocalPlayerScore);
        if (!wanted())
            return;
        _scoreText.Text = score.GetPrettyNumber();
        // The team is asked for only if the record names a leader. Without an answer the name and
        // badge stay empty and the crown does not shine.
        if (string.IsNullOrEmpty(leaderId) || await ServiceCalls.Ask(() => WendlowManager.TeamsManager.GetTeam(leaderId)) is not { } leader)
            return;
        var badge = await WendlowManager.TeamsManager.GetTeamAvatarSprite(leader.Avatar);
        if (!wanted())
            return;
        ShowLeader(leader.Name, badge);
        _kothIconShine.Play();
    }

    public void OnElapsed() => Setup().Forget();

    static Image Icon(Picture picture) => new(picture) { Size = new(Sizes.InlineIcon), Solid = false };

    void ShowLeader(string? name, Picture? badge)
    {
        _teamNameText.Text = name ?? "";
        _teamBadge.Picture = badge;
        _teamBadge.Active = badge != null;
    }

    /// <summary>
    /// The start belongs to the open time, the end does not. With a start 30 hours away the row
    /// says OpensSoon and has no timer; from exactly 24 hours on it says OpensIn and counts down.
    /// Collect needs a joined event and leaves text and timer as they were, since its state hides
    /// their row.
    /// </summary>
    void ShowState()
    {
        var now = OlvixApi.AssumedBackendTime;
        var start = Data.StartTime.ToUtcDateTime();
        var end = Data.EndTime.ToUtcDateTime();
        if (start <= now && now < end)
            ShowState(SDGameEvent?.IsJoined() == true ? LocationState.Active : LocationState.Join, "StarDestinations/ClosesIn", end);
        else if (now < start && start - now <= CountdownFrom)
            ShowState(LocationState.Inactive, "StarDestinations/OpensIn", start);
        else if (now >= end && WendlowUserDataManager.HasJoinedStarDestinationEvent(Data))
            _locationStateChanger.SetState(LocationState.Collect);
        else
            ShowState(LocationState.Inactive, "StarDestinations/OpensSoon", null);
    }

    void ShowState(LocationState state, string term, DateTime? until)
    {
        _closesOpensText.Text = Terms.Get(term);
        // Without a moment to count to, the chip is hidden and the timer is not started.
        _timer.Active = until != null;
        if (until is { } moment)
            _timerText.Init(moment);
        _locationStateChanger.SetState(state);
    }
}
