/*
 * Links the controllers for founding and editing a team, which share the badge picker and the
 * profile's country picker. CreateTeamScreen gets a loader that puts its view into the find-team
 * page, while EditTeamScreen keeps the one from its own constructor.
 */
namespace Wendlow;

/// Founding a team and changing its looks.
partial class TeamAssets
{
    public CreateTeamViewController CreateTeamScreen => assets.Get<CreateTeamViewController>(it =>
    {
        it.SelectTeamBadgeViewController = TeamBadgeScreen;
        it.SelectCountryViewController = all.Profile.CountryPicker;
        it.TeamsTabViewController = TeamsTab;
        it.ViewLoader = InFindTeam(() => new CreateTeamView());
    });

    public EditTeamViewController EditTeamScreen => assets.Get<EditTeamViewController>(it =>
    {
        it.SelectTeamBadgeViewController = TeamBadgeScreen;
        it.SelectCountryViewController = all.Profile.CountryPicker;
        it.ConfirmViewController = TeamMembersDialog;
    });

    public SelectTeamBadgeViewController TeamBadgeScreen => assets.Get<SelectTeamBadgeViewController>();
}
