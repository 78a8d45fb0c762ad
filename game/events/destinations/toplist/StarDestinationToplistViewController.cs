/*
 * Loads the ranking, shows it and handles the clicks in it. Init has to come before Show, which
 * passes the stored values on to the view. InternalPush then offers the actions: a click on a row
 * opens the menu and remembers the team, and an entry of the menu leads through Choose to the
 * popup with the members.
 */
namespace Wendlow;

/// The ranking of the far place that the player visits. A click on a team leads to its members.
public sealed class StarDestinationToplistViewController : ManagedViewController<StarDestinationToplistView>
{
    SpecialDestinationConfig _currentStarDestinationConfig = null!;
    WendlowTeamData _teamData = null!;
    GameEvent _sDEvent = null!;
    BackgroundImageCache _cityImageCache = null!;

    /// The team, not its row: that may scroll on and show another while the menu is open.
    WendlowEventTeamUserData? _contextMenuCurrentItem;

    public StarDestinationToplistViewController() => ViewLoader = ViewLoader.Template(() => new StarDestinationToplistView());

    /// <summary>
    /// Has to be set before a team is chosen, because Choose uses it without a check.
    /// </summary>
    public TeamMembersPopupViewController TeamMembersPopupViewController { get; set; } = null!;

    public void Init(SpecialDestinationConfig currentStarDestinationConfig, WendlowTeamData teamData, GameEvent sDEvent, BackgroundImageCache cityImageCache)
    {
        _currentStarDestinationConfig = currentStarDestinationConfig;
        _teamData = teamData;
        _sDEvent = sDEvent;
        _cityImageCache = cityImageCache;
    }

    /// <summary>
    /// Nothing is filled here; Show does it, where the service can be awaited.
    /// </summary>
    public override void InitView(StarDestinationToplistView view) { }

    public Task TriggerWhenCellsDirty(CancellationToken token) => View.TeamScrollerViewPool.RowsChanged(token);

    public override Task InternalPush(FlowStack stack, StarDestinationToplistView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        // The rows below are read when this callback runs, so a row made later has no action until
        // it runs again. This action does nothing itself; it completes when the rows change.
        actions.Add(new FlowAction(TriggerWhenCellsDirty, () => { }));
        foreach (var row in view.TeamScrollerViewPool.AllRows())
            actions.Add(new FlowAction(row.Button.OnClickAsync, () => OpenMenu(row)));
        actions.Add<ContextMenuItemView>(view.ContextMenu.Buttons.OnItemClickedAsync, entry => Choose(entry.GetItem()));
    });

    Task OpenMenu(StarDestinationToplistCellView row)
    {
        _contextMenuCurrentItem = row.GetItem();
        return row.ShowMenu(View.ContextMenu, "Teams/Info", Token);
    }

    protected override async Task Show(CancellationToken token)
    {
        // Loading comes before base.Show, and the scroll position is set after both, when the rows
        // are there.
        await View.AwaitContent(() => View.Init(_currentStarDestinationConfig, _teamData, _sDEvent, _cityImageCache), Close, Token);
        await base.Show(token);
        View.TeamScrollerViewPool.Position = Vector2.One;
    }

    async Task Choose(ContextMenuItem entry)
    {
        // Hiding starts at once and is awaited only at the end, so the menu closes while the
        // service is still being asked.
        var hiding = View.ContextMenu.Hide(Token);
        // The id is copied before the first await, so a menu opened meanwhile for another team
        // can't change which one is asked for. Without a team or an id the menu just closes.
        if (entry.Id == StarDestinationToplistCellView.MenuEntry && _contextMenuCurrentItem?.PlayerId is { } id)
        {
            if (await ServiceCalls.Ask(() => WendlowManager.TeamsManager.GetTeam(id)) is { } team)
            {
                // Init goes first, so that the popup knows its team when it is pushed.
                TeamMembersPopupViewController.Init(team);
                await Stack.Push(TeamMembersPopupViewController);
            }
            else
                View.TeamScrollerViewPool.Explain(Terms.Get("Teams/DidNotWork"));
        }
        await hiding;
    }
}
