/*
 * Searches for teams when the button is pressed. Search checks the text and hands the running
 * request to the list without waiting for it; the actions that the list adds in AddActions then
 * receive the answer and open a chosen team.
 */
using static Wendlow.TeamCalls;

namespace Wendlow;

/// Looks for teams by name. Text and results stay for the next visit.
public sealed class SearchTeamViewController : FragmentController<SearchTeamView>
{
    const int ShortestSearch = 3;

    public FindTeamViewController FindTeamViewController { get; set; } = null!;
    public TeamsTabViewController TeamsTabViewController { get; set; } = null!;

    public override void InitView(SearchTeamView view) { }

    public override Task Activate(CancellationToken token) => View.Show(token);

    public override Task Deactivate(CancellationToken token) => View?.Hide(token) ?? Task.CompletedTask;

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add(new FlowAction(View.SearchButton.OnClickAsync, Search));
        actions.Add(new FlowAction(View.ShowSuggestedTeamsButton.OnClickAsync, () => FindTeamViewController.ShowSuggestedTeams(token)));
        // With a null answer the list calls onNoAnswer in place of Show, so the earlier rows stay
        // and only the button speaks.
        View.List.AddActions(actions, team => TeamsTabViewController.GoToTeam(team, token),
            onNoAnswer: () => View.SearchButton.Explain(Terms.Get("Teams/DidNotWork")));
    }

    void Search()
    {
        var text = View.SearchInputField.Text.Trim();
        // Counted after trimming: " ab " has two letters left and is refused, "abc" is sent.
        if (text.Length < ShortestSearch)
        {
            View.SearchInputField.Explain(Terms.Get("Teams/SearchHint"));
            return;
        }
        // Comes before Await, which shows the loading icon only while NoResults is inactive.
        View.List.NoResults.Active = false;
        View.List.Await(ServiceCalls.Ask(() => Teams.FindTeamsByName(text)));
    }
}
