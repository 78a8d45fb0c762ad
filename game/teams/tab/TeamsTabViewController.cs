using static Wendlow.TeamCalls;

namespace Wendlow;

/// The teams' page of the home screen: says when teams open, helps to find one, or shows the player's own.
public sealed class TeamsTabViewController : TabController<TeamsTabView>, IHUDFilter
{
    /// Set once the page has been opened with teams unlocked.
    public const string SeenKey = "SeenTeamsTab";

    BaseFragmentViewController? _currentController;

    public TeamsLockedViewController TeamsLockedViewController { get; set; } = null!;
    public FindTeamViewController FindTeamViewController { get; set; } = null!;
    public ActiveTeamViewController TeamsActiveViewController { get; set; } = null!;
    public UpgradeItemConfig TeamsUpgradeConfig { get; set; } = null!;

    public bool TeamsUnlocked => Wallet.Economy.AmountOf(TeamsUpgradeConfig) > 0;

    IEnumerable<BaseFragmentViewController> Fragments => [TeamsLockedViewController, FindTeamViewController, TeamsActiveViewController];

    public override async Task Load(FlowStack stack, CancellationToken token)
    {
        TeamsLockedViewController.Init(TeamsUpgradeConfig);
        foreach (var fragment in Fragments)
            await fragment.Load(stack, token);
        await base.Load(stack, token);
    }

    public override async Task Unload(CancellationToken token)
    {
        foreach (var fragment in Fragments)
            await fragment.Unload(token);
        await base.Unload(token);
    }

    /// Called again when her membership has changed: the page then shows what fits now.
    public override async Task Activate(CancellationToken token)
    {
        await Clear(token);
        if (TeamsUnlocked)
            Preferences.Player.Set(SeenKey, 1);
        await Open(!TeamsUnlocked ? TeamsLockedViewController : Teams.MyTeam is { } team ? ScreenOf(team) : FindTeamViewController, token);
    }

    public override async Task Clear(CancellationToken token)
    {
        foreach (var fragment in Fragments)
            await fragment.Deactivate(token);
    }

    public async Task GoToTeam(WendlowTeamData? team, CancellationToken token)
    {
        if (team == null)
            return;
        Log.Info("Should open team view for team: " + team.Name);
        await Clear(token);
        await Open(ScreenOf(team), token);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (!View.LacksTeam)
            _currentController?.AddActions(stack, containingController, actions, token);
        // The record of her team may come only now, or the news that she is out of it.
        if (_currentController == FindTeamViewController)
            actions.Add(new FlowAction(end => Game.Until(() => Teams.MyTeam != null || View.LacksTeam != Teams.BelongsToTeam, end), () => Activate(token)));
    }

    public override void InitView(TeamsTabView view) { }

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    Task Open(BaseFragmentViewController screen, CancellationToken token)
    {
        _currentController = screen;
        View.LacksTeam = screen == FindTeamViewController && Teams.BelongsToTeam;
        return View.LacksTeam ? Task.CompletedTask : screen.Activate(token);
    }

    ActiveTeamViewController ScreenOf(WendlowTeamData team)
    {
        TeamsActiveViewController.Init(team);
        return TeamsActiveViewController;
    }
}
