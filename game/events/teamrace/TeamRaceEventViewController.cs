/*
 * Runs the popup from joining to the live standings. UpdatePopupState finds out how the player
 * stands to the event and keeps it in _preJoinState, from which AddActions chooses the buttons to
 * listen to, so it has to run first. FetchPlayers fills in the teams' rewards and starts loading
 * the mates, whose list follows when they arrive.
 */
using static Wendlow.TeamCalls;

namespace Wendlow;

/// The team race while it runs.
public sealed class TeamRaceEventViewController : GameEventPopupBaseViewController<TeamRaceEventView, TeamRaceEventContent, WendlowEventTeamUserData>
{
    /// <summary>
    /// Its default is NoTeam, which is what AddActions would go by if no state had been set yet.
    /// </summary>
    TeamEventJoinPopupState _preJoinState;

    public TeamMembersPopupViewController TeamMembersPopupViewController { get; set; } = null!;

    /// A team's balloon flight borrows this popup, but has no standings to show in it.
    public override void Init(IFeatureContent? featureContent, GameEvent? gameEvent) => base.Init(featureContent, gameEvent as TeamGameEvent);

    public override void InitView(TeamRaceEventView view)
    {
        base.InitView(view);
        // Rows of an earlier showing must not stand there while nothing is loaded. Otherwise they
        // stay until CreateTeamMates replaces them.
        if (!Loaded)
            view.TeamMatesItemViewPool.Clear();
    }

    public void SetTopTeamRewards() => View.SetTopTeamRewards(FeatureContent?.GetEventRewardsAlt());

    public void SetTopPlayerRewards() => View.SetTopPlayerRewards(FeatureContent?.GetEventRewardsPlayers());

    public async Task CreateTeamMates()
    {
        var members = await Teams.GetPlayers(Teams.MyTeam?.Players).WaitAsync(Token);
        // Her team is looked up after the wait, so the shares come from the standings as they are
        // now, not as they were when the call began.
        if (members == null || TeamRaceEventContent.OwnTeamIn(EventPlayers) is not { } team)
            return;
        View.ShowCrew(members, team);
        SetTopPlayerRewards();
    }

    protected override void UpdatePopupState()
    {
        // Each update of the state leads back to the race tab, even from the crew's.
        View.ShowList(TopListType.Race);
        // The team is asked for first: a player who has joined the event but is in no team gets
        // the team panel. Without an event IsJoined gives null, which counts as not joined.
        _preJoinState = !Teams.InTeam ? TeamEventJoinPopupState.NoTeam
            : GameEvent?.IsJoined() == true ? TeamEventJoinPopupState.HasJoined
            : TeamEventJoinPopupState.JoinEvent;
        View.JoinPopupStateSwitcher.SetState(_preJoinState);
        base.UpdatePopupState();
    }

    protected override async Task<bool> FetchPlayers(bool showLoading)
    {
        var answered = await base.FetchPlayers(showLoading);
        // It goes by the standings at hand, not by the answer, so they are filled in whatever the
        // base call returned.
        if (EventPlayers != null && Teams.InTeam)
        {
            // Not awaited, so the standings need not wait for the mates' documents.
            CreateTeamMates().Forget();
            SetTopTeamRewards();
        }
        return answered;
    }

    protected override Task AddActions(ForceableFlowActions actions)
    {
        // ShowStandings runs if her team becomes known while the popup is open.
        if (_preJoinState == TeamEventJoinPopupState.NoTeam)
            actions.AddTeamDoors(Stack, View.CreateTeamButton, View.JoinTeamButton, ShowStandings);
        if (_preJoinState == TeamEventJoinPopupState.HasJoined)
            actions.AddInvitation(View.HasJoinedEventButton);
        actions.Add<GameEventListItemView>(View.PlayerItemViewPool.OnItemClickedAsync, ShowTeam);
        // The scroller passed is that of the list she leaves: on the way to her crew it is the
        // race's.
        actions.Add(new FlowAction(View.MyCrewBtn.OnClickAsync, () => SwitchTo(TopListType.MyCrew, View.TopListHeaderScroller)));
        actions.Add(new FlowAction(View.RaceBtn.OnClickAsync, () => SwitchTo(TopListType.Race, View.UserTeamHeaderScroller)));
        actions.AddDevButton("Test collect view", TestCollectView);
        AddTestScoreButtons(actions);
        View.Crew.AddActions(actions, Stack, Token);
        return base.AddActions(actions);
    }

    /// The list that she leaves begins at its top again.
    void SwitchTo(TopListType list, HeaderScroller left)
    {
        View.ShowList(list);
        // The list goes to its top first, then Reset undoes the shrinking of its header.
        left.ScrollRect!.Position = Vector2.One;
        left.Reset();
    }

    async Task ShowTeam(GameEventListItemView row)
    {
        // Only a team's row with an id opens the popup, and only if the team could be read.
        if (row is GameEventTeamItemView { Player.PlayerId: { } id } && await Teams.GetTeam(id).WaitAsync(Token) is { } team)
            await Stack.Push<TeamMembersPopupViewController, WendlowTeamData?>(TeamMembersPopupViewController, team);
    }

    void TestCollectView()
    {
        if (FeatureContent?.CollectViewController is not TeamRaceCollectViewController result)
            return;
        Close();
        result.Init(new FeatureContentTuple(Feature, FeatureContent));
        Stack.Push(result).Forget();
    }
}
