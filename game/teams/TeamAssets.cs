/*
 * Builds the controllers of the teams' page and wires them to one another, through properties that
 * give Get a callback to fill in the controller. The tab holds the locked screen, the team search
 * and the player's own team, whose screen in turn holds members, activity and chat. The views nest
 * in the same way: a nested loader puts its view on the Page of the parent's view. Event buttons
 * are registered by name in the handle that the activity view receives.
 */
namespace Wendlow;

partial class Assets
{
    public TeamAssets Teams => field ??= new(_catalogue, this);
}

/// The teams' page of the home screen with the player's own team: its chat, its news, and the dice that mates send.
public sealed partial class TeamAssets(Catalogue assets, Assets all)
{
    public TeamsTabViewController TeamsTab => assets.Get<TeamsTabViewController>(it =>
    {
        it.TitleTerm = "Teams/Tab";
        it.Icon = Icons.Team;
        it.TeamsLockedViewController = TeamsLockedScreen;
        it.FindTeamViewController = FindTeamScreen;
        it.TeamsActiveViewController = MyTeamScreen;
        it.TeamsUpgradeConfig = all.Items.TeamsUnlock;
        it.ViewLoader = new PrefabContainerViewLoader(() => new TeamsTabView());
    });

    public TeamsLockedViewController TeamsLockedScreen => assets.Get<TeamsLockedViewController>(it =>
    {
        it.TieredCurrencyItemConfig = all.Items.Experience;
        it.ViewLoader = OnTeamsPage(() => new TeamsLockedView());
    });

    public ActiveTeamViewController MyTeamScreen => assets.Get<ActiveTeamViewController>(it =>
    {
        // TeamsTab sets MyTeamScreen in its turn, so the two refer to each other. That ends only
        // if Get hands out a controller that is still being filled in; building a new one at each
        // call would recurse for ever.
        it.TeamsTabViewController = TeamsTab;
        it.TeamMembersViewController = TeamMembersScreen;
        it.TeamActivityViewController = TeamActivity;
        it.TeamChatViewController = TeamChat;
        it.ViewLoader = OnTeamsPage(() => new ActiveTeamView());
    });

    public TeamActivityViewController TeamActivity => assets.Get<TeamActivityViewController>(it =>
    {
        it.EventFeatureController = all.Events.EventFeatureController;
        it.HomeViewController = all.Home.HomeScreen;
        it.HomeViewTabViewController = all.Home.BoardTab;
        it.ViewLoader = InMyTeam(() => new TeamActivityView(TeamEventButtons));
    });

    /// The events that have a button above the team's log, each with a `GameEventButtonItemView` as its template.
    public ItemVisualsHandle TeamEventButtons => assets.Place("TeamEvents");

    /// What it costs to ask for dice, so that nobody asks all day.
    public RechargableItemConfig DiceRequest =>
        all.Items.Item<RechargableItemConfig>(it => it.Config = new() { MaxAmount = 1, MinutesPerUnit = 4 * 60, UnitsPerGain = 1 });

    public TeamChatViewController TeamChat => assets.Get<TeamChatViewController>(it =>
    {
        it.ReasonInputViewController = KickReasonScreen;
        it.ProfileViewController = all.Profile.ProfileScreen;
        it.RequestItemConfig = DiceRequest;
        it.ViewLoader = InMyTeam(() => new TeamChatView(all.Items.ContentVisuals));
    });

    public CollectReceivedDicePopupViewController ReceivedDiceScreen => assets.Get<CollectReceivedDicePopupViewController>(it =>
    {
        it.CurrencyHUD = all.Home.CurrencyHUD;
        it.ViewLoader = ViewLoader.Template(() => new CollectReceivedDicePopupView(all.Items.RowVisuals));
    });

    public TeamsDevMenuTab DevTeamsMenu => assets.Get<TeamsDevMenuTab>(it =>
    {
        it.Name = "Teams";
        it.Icon = Icons.Team;
        it.Gift = all.Items.Dice;
    });

    /// <summary>
    /// Takes a function and not a button, so registering an event makes no view yet.
    /// </summary>
    public void AddEventButton(string contentTypeName, Func<GameEventButtonItemView> make) =>
        TeamEventButtons.AddVisualConfig(contentTypeName, new ItemVisualConfig { VisualsHandle = TeamEventButtons, ItemViewPrefab = make });

    /// <summary>
    /// The parent's view is looked up inside the function, because TeamsTab may itself still be
    /// being filled in when a child's loader is made. Once the function runs, the tab's view must
    /// exist: a null from GetView fails at Page.
    /// </summary>
    NestedViewLoader OnTeamsPage(Func<Node> make) => new(() => TeamsTab.ViewLoader.GetView<TeamsTabView>()!.Page, make);

    NestedViewLoader InMyTeam(Func<Node> make) => new(() => MyTeamScreen.ViewLoader.GetView<ActiveTeamView>()!.Page, make);
}
