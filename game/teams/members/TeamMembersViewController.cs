using static Wendlow.TeamCalls;

namespace Wendlow;

/// Shows a team and its members. Whatever changes the team ends by fetching it again.
public sealed partial class TeamMembersViewController : FragmentController<TeamMembersView>
{
    const float LongestWait = 1;

    // Leaving the page counts as a new visit too: so a late answer does not bring back a page that the player has left.
    readonly Newest _visits = new();
    WendlowTeamData? _teamData;
    WendlowUserData? _pendingPlayer;
    bool _lacksMembers;
    Task _renewal = Task.CompletedTask;

    public TeamsTabViewController TeamsTabViewController { get; set; } = null!;
    public EditTeamViewController EditTeamViewController { get; set; } = null!;
    public ProfilePopupViewController ProfilePopupViewController { get; set; } = null!;
    public InputViewController InputViewController { get; set; } = null!;
    public ConfirmViewController ConfirmViewController { get; set; } = null!;

    /// False when the service knows the team no more.
    public bool ShowsTeam => View.Active;

    static string Me => OlvixApi.PlayerID;
    WendlowTeamData Team => _teamData!;
    bool IsHers => Team.Id == Teams.TeamId;

    public void Init(WendlowTeamData? teamData) => _teamData = teamData;

    public override void InitView(TeamMembersView view) { }

    /// Without an answer the team is shown as it was last known.
    public override async Task Activate(CancellationToken token)
    {
        var wanted = _visits.Begin(View);
        View.ContextMenu.Reset();
        if (_teamData is not { } known)
            return;
        var team = known;
        List<WendlowUserData>? applicants = null;
        var members = await ServiceCalls.Ask(async () =>
        {
            team = await Fetch(known);
            if (team != null && Leads(team))
                applicants = await Teams.GetPlayers(team.PendingPlayers);
            return await Teams.GetPlayers(team?.Players);
        });
        if (!wanted())
            return;
        View.Active = team != null;
        if (team == null)
            return;
        _teamData = team;
        _pendingPlayer = applicants?.FirstOrDefault();
        View.ShowJoinRequest(_pendingPlayer);
        View.JoinButton.Active = !Teams.InTeam && !Teams.PendingRequest;
        View.CancelJoinButton.Active = Teams.PendingRequest && IsHers;
        View.LeaveButton.Active = Teams.InTeam && IsHers && team.Players?.Contains(Me) == true;
        View.EditButton.Active = Leads(team);
        members ??= [.. View.Seats.Select(seat => seat.GetItem()).OfType<WendlowUserData>().Where(it => team.Players?.Contains(it.PlayerId!) == true)];
        _lacksMembers = members.Count == 0;
        View.ShowTeam(team, members, Teams.MaxMembers);
    }

    public override Task Deactivate(CancellationToken token)
    {
        if (!View.IsAlive())
            return Task.CompletedTask;
        _visits.Begin(View);
        SetTeamDescriptionExpanded(false, instant: true);
        return View.Hide(token);
    }

    public void SetTeamDescriptionExpanded(bool newState, bool instant) => View.UnfoldDescription(newState, instant);

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (_teamData == null)
            return;
        On(View.JoinButton, Join);
        On(View.CancelJoinButton, CancelJoin);
        actions.Add(new FlowAction(View.ExpandDescriptionButton.OnClickAsync,
            () => SetTeamDescriptionExpanded(!View.DescriptionExpandedStateChanger.CurrentState, instant: false)));
        On(View.LeaveButton, Leave);
        On(View.EditButton, Edit);
        actions.Add<ContextMenuItemView>(View.ContextMenu.Buttons.OnItemClickedAsync, row => Choose((MenuEntry)row.GetItem().Id, token));
        On(View.JoinRequestAcceptButton, Accept);
        On(View.JoinRequestDeclineButton, Decline);
        foreach (var seat in View.Seats)
            MemberActions(actions, seat);
        if (_lacksMembers)
            actions.Add(new FlowAction(AskAgain, () => { }));
        // The next pass listens to what has come.
        if (!_renewal.IsCompleted)
            actions.Add(new FlowAction(end => _renewal.Settled().WaitAsync(end), () => { }));

        void On(Button button, Func<CancellationToken, Task> handler) => actions.Add(new FlowAction(button.OnClickAsync, () => handler(token)));
    }

    public void MemberActions(FlowActions flowActions, TeamMemberItemView itemView)
    {
        if (itemView.GetItem() != null)
            flowActions.Add(new FlowAction(itemView.InteractionButton.OnClickAsync, () => OpenMenu(itemView)));
        flowActions.Add(new FlowAction(itemView.InviteButton.OnClickAsync, WendlowUserDataManager.InviteFriends));
    }

    static bool Leads(WendlowTeamData team) => Teams.InTeam && team.Id == Teams.TeamId && team.IsLeader(Me);

    /// Fetches the team as it is now. One that has just thrown her out can still be looked at.
    static async Task<WendlowTeamData?> Fetch(WendlowTeamData team)
    {
        if (team.Id == Teams.TeamId)
        {
            await Teams.RefreshMyTeam();
            if (Teams.MyTeam is { } hers)
                return hers;
        }
        return await Teams.GetTeam(team.Id!);
    }

    async Task AskAgain(CancellationToken token)
    {
        await Game.Seconds(ServiceCalls.AskAgain, token);
        await Activate(token).WaitAsync(token);
    }

    async Task Edit(CancellationToken token)
    {
        EditTeamViewController.Init(Team);
        await Stack.Push(EditTeamViewController);
        await Renew(token);
    }

    /// Shows the team as it is now. A service that takes its time holds her on the page for a moment only.
    Task Renew(CancellationToken token)
    {
        _renewal = Activate(token);
        _renewal.Forget();
        return Task.WhenAny(_renewal, Game.Seconds(LongestWait, token));
    }
}
