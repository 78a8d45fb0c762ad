/*
 * Runs the form for a new team on one draft, which lives as long as the controller. The name and
 * description stay in the form's fields and reach the draft only in Create. Once the player has a
 * team, Create leads her to its page.
 */
using static Wendlow.TeamCalls;

namespace Wendlow;

/// Founds a team, which costs nothing. What the player has chosen stays for her next visit, but for the country.
public sealed class CreateTeamViewController : FragmentController<CreateTeamView>
{
    public SelectTeamBadgeViewController SelectTeamBadgeViewController { get; set; } = null!;
    public TeamsTabViewController TeamsTabViewController { get; set; } = null!;
    public SelectCountryViewController SelectCountryViewController { get; set; } = null!;

    /// <summary>
    /// Made at first use and then kept, so the badge drawn by chance stays the same from visit to
    /// visit. Without any sprites it is 0.
    /// </summary>
    WendlowTeamData Draft => field ??= new()
    {
        Public = true,
        MinLevel = TeamFormEditor.LowestMinLevel,
        Avatar = WendlowManager.TeamAvatarSprites is { Count: > 0 } badges ? Game.Chance.Int(0, badges.Count) : 0,
    };

    public override void InitView(CreateTeamView view) { }

    public override Task Activate(CancellationToken token)
    {
        View.Active = true;
        Draft.CreatorCountryCode = WendlowUserDataManager.Data.CountryCode;
        View.Form.Show(Draft);
        // Form.Show leaves the country out, so the flag needs this call of its own.
        View.Form.ShowCountry(Draft.CreatorCountryCode);
        return Task.CompletedTask;
    }

    public override Task Deactivate(CancellationToken token) => View?.Hide(token) ?? Task.CompletedTask;

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        // The editor is new at each call but works on the same Draft, so earlier choices are not
        // lost with it.
        new TeamFormEditor(View.Form, Draft).AddActions(stack, actions, SelectTeamBadgeViewController, SelectCountryViewController);
        actions.Add(new FlowAction(View.CreateTeamButton.OnClickAsync, () => Create(token)));
    }

    async Task Create(CancellationToken token)
    {
        // CheckTexts also writes the trimmed texts back into the fields, and those are what the
        // draft takes below.
        if (!View.Form.CheckTexts(View.CreateTeamButton))
            return;
        Draft.Name = View.Form.NameInputField.Text;
        Draft.Description = View.Form.DescriptionInputField.Text;
        // Refused, she may have been let into a team without hearing of it. Then she is led there.
        if (await ServiceCalls.Ask(() => Teams.CreateTeam(Draft)) == null && Teams.MyTeam == null)
        {
            Log.Error("Team creation failed...");
            View.CreateTeamButton.Explain(Terms.Get("Teams/DidNotWork"), rise: -Gaps.XS);
            return;
        }
        // Goes by MyTeam and not by the answer, which may be null here when she turned out to have
        // a team already.
        await TeamsTabViewController.GoToTeam(Teams.MyTeam, token);
    }
}
