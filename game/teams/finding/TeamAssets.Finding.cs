/*
 * Links the controllers for finding a team and gives each its view loader. FindTeamScreen and
 * SearchTeamScreen refer to each other, so assets.Get must hand out an object before its callback
 * has ended, or the two would call each other without end.
 */
namespace Wendlow;

/// Looking for a team.
partial class TeamAssets
{
    public FindTeamViewController FindTeamScreen => assets.Get<FindTeamViewController>(it =>
    {
        it.SuggestedTeamsViewController = SuggestedTeamsScreen;
        it.CreateTeamViewController = CreateTeamScreen;
        it.SearchTeamViewController = SearchTeamScreen;
        it.ViewLoader = OnTeamsPage(() => new FindTeamView());
    });

    public SuggestedTeamsViewController SuggestedTeamsScreen => assets.Get<SuggestedTeamsViewController>(it =>
    {
        it.TeamsTabViewController = TeamsTab;
        it.ViewLoader = InFindTeam(() => new SuggestedTeamsView());
    });

    public SearchTeamViewController SearchTeamScreen => assets.Get<SearchTeamViewController>(it =>
    {
        it.FindTeamViewController = FindTeamScreen;
        it.TeamsTabViewController = TeamsTab;
        it.ViewLoader = InFindTeam(() => new SearchTeamView());
    });

    /// <summary>
    /// Page is looked up when the lambda runs, not when the loader is made. By then the view of
    /// FindTeamScreen has to exist.
    /// </summary>
    NestedViewLoader InFindTeam(Func<Node> make) => new(() => FindTeamScreen.ViewLoader.GetView<FindTeamView>()!.Page, make);
}
