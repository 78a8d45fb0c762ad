using static Wendlow.ActiveTeamView;
using static Wendlow.TeamCalls;

namespace Wendlow;

/// One team with its members, its news and its chat. Of a team that is not hers the player sees the members only.
public sealed class ActiveTeamViewController : FragmentController<ActiveTeamView>
{
    BaseFragmentViewController? _currentViewController;
    WendlowTeamData? _teamData;
    Task _opening = Task.CompletedTask;
    bool _wasMine;

    public TeamsTabViewController TeamsTabViewController { get; set; } = null!;
    public TeamMembersViewController TeamMembersViewController { get; set; } = null!;
    public TeamActivityViewController TeamActivityViewController { get; set; } = null!;
    public TeamChatViewController TeamChatViewController { get; set; } = null!;

    /// She belongs to it, or waits to be let in.
    bool IsMine => Teams.MyTeam is { } mine && mine.Id == _teamData?.Id;
    bool IsMember => IsMine && Teams.InTeam;

    IEnumerable<BaseFragmentViewController> Pages => [TeamMembersViewController, TeamActivityViewController, TeamChatViewController];

    public void Init(WendlowTeamData teamData)
    {
        _teamData = teamData;
        TeamMembersViewController.Init(teamData);
        TeamActivityViewController.Init(teamData);
        TeamChatViewController.Init(teamData);
    }

    public override async Task Load(FlowStack stack, CancellationToken token)
    {
        foreach (var page in Pages)
            await page.Load(stack, token);
        await base.Load(stack, token);
    }

    public override void InitView(ActiveTeamView view) { }

    public override async Task Activate(CancellationToken token)
    {
        if (_teamData == null)
        {
            await Teams.RefreshMyTeam();
            if (Teams.MyTeam is not { } mine)
                return;
            Init(mine);
            await Load(Stack, token);
        }
        _wasMine = IsMine;
        View.Active = true;
        await DeactivatePages(token);
        Open(FirstTab(), token);
    }

    public override async Task Deactivate(CancellationToken token)
    {
        await DeactivatePages(token);
        if (View.IsAlive())
            View.Active = false;
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        ShowHead();
        // Chat and news show by themselves what is still missing.
        View.Loading.SetLoading(_currentViewController == TeamMembersViewController && !_opening.IsCompleted);
        if (View.BackButton.Active)
            actions.OnBack(ToTeams);
        actions.Add(new FlowAction(View.BackButton.OnClickAsync, ToTeams));
        actions.Add(new FlowAction(View.CompetitionsButton.OnClickAsync, () => SwitchAsMember(ActiveTeamTabs.Competitions, "Teams/TabLocked", token)));
        actions.Add(ActionNames.MembersTab, View.InfoButton.OnClickAsync, () => Switch(ActiveTeamTabs.Info, token));
        actions.Add(ActionNames.ChatTab, View.ChatButton.OnClickAsync, () => SwitchAsMember(ActiveTeamTabs.Chat, "Teams/ChatLocked", token));
        // Once the page has been filled, the next pass listens to its buttons, too.
        if (!_opening.IsCompleted)
            actions.Add(new FlowAction(end => _opening.Settled().WaitAsync(end), () => { }));
        if (_wasMine)
            actions.Add(new FlowAction(WhenNoLongerMine, ToTeams));
        if (IsMine && !IsMember)
            actions.Add(new FlowAction(WhenLetIn, ToTeams));
        _currentViewController?.AddActions(stack, containingController, actions, token);

        Task ToTeams() => TeamsTabViewController.Activate(token);
    }

    /// Ends when the team is no longer hers. Any refresh may bring that news, so it looks in every frame.
    async Task WhenNoLongerMine(CancellationToken token)
    {
        do
            await Game.NextFrame(token);
        while (IsMine);
    }

    /// While she only waits for the answer, nothing else asks for it.
    async Task WhenLetIn(CancellationToken token)
    {
        while (!IsMember)
        {
            await Game.Seconds(TeamChatViewController.RefreshTime, token);
            await Guard.Await("The team's answer could not be read.", () => Teams.RefreshMyTeam().WaitAsync(token));
        }
    }

    ActiveTeamTabs FirstTab() =>
        !IsMember ? ActiveTeamTabs.Info
        : TeamChatViewController.PendingMessage || _currentViewController == TeamChatViewController ? ActiveTeamTabs.Chat
        : _currentViewController == TeamActivityViewController ? ActiveTeamTabs.Competitions
        : ActiveTeamTabs.Info;

    Task SwitchAsMember(ActiveTeamTabs tab, string refusal, CancellationToken token)
    {
        if (IsMember)
            return Switch(tab, token);
        View.InfoButton.Explain(Terms.Get(refusal), rise: -100);
        return Task.CompletedTask;
    }

    async Task Switch(ActiveTeamTabs tab, CancellationToken token)
    {
        if (_currentViewController != null)
            await _currentViewController.Deactivate(token);
        // Members and admins may have changed since the screen was opened.
        if (IsMine)
            Init(Teams.MyTeam!);
        Open(tab, token);
    }

    /// The page is filled when the service has answered. Who waited for that would lose her click on another tab.
    void Open(ActiveTeamTabs tab, CancellationToken token)
    {
        View.TabBarStateChanger.SetState(tab);
        _currentViewController = tab switch
        {
            ActiveTeamTabs.Competitions => TeamActivityViewController,
            ActiveTeamTabs.Chat => TeamChatViewController,
            _ => TeamMembersViewController,
        };
        ShowHead();
        _opening = _currentViewController.Activate(token);
        _opening.Forget();
    }

    /// While she waits to be let in, the way back would lead here again.
    void ShowHead()
    {
        View.BackButton.Active = !Teams.InTeam && !IsMine;
        if ((IsMine ? Teams.MyTeam : _teamData) is { } team)
            View.ShowTeam(team, Teams.MaxMembers);
    }

    async Task DeactivatePages(CancellationToken token)
    {
        foreach (var page in Pages)
            await page.Deactivate(token);
    }
}
