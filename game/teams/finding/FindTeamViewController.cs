/*
 * Switches between three page controllers that share one view. _tab is the record of which page is
 * open, and Current is looked up from it at each use. AddActions registers the open page's actions
 * together with those of the three tab buttons, and each tab button ends in SwitchTo.
 */
using static Wendlow.FindTeamView;

namespace Wendlow;

/// The page of a player without a team. It remembers which of its tabs she had open.
public sealed class FindTeamViewController : FragmentController<FindTeamView>
{
    FindTeamTabs _tab;

    public SuggestedTeamsViewController SuggestedTeamsViewController { get; set; } = null!;
    public CreateTeamViewController CreateTeamViewController { get; set; } = null!;
    public SearchTeamViewController SearchTeamViewController { get; set; } = null!;

    /// <summary>
    /// Indexed by the number of a FindTeamTabs value, so the order matters: Create is 1 and must
    /// find CreateTeamViewController in second place.
    /// </summary>
    BaseFragmentViewController[] Pages => [SuggestedTeamsViewController, CreateTeamViewController, SearchTeamViewController];
    BaseFragmentViewController Current => Pages[(int)_tab];

    public override async Task Load(FlowStack stack, CancellationToken token)
    {
        foreach (var page in Pages)
            await page.Load(stack, token);
        await base.Load(stack, token);
    }

    public override void InitView(FindTeamView view) { }

    public override async Task Activate(CancellationToken token)
    {
        View.Active = true;
        // Puts every page away, the remembered one too, so that only Current is showing
        // afterwards.
        foreach (var page in Pages)
            await page.Deactivate(token);
        View.TabBarStateChanger.SetState(_tab);
        await Current.Activate(token);
    }

    public override async Task Deactivate(CancellationToken token)
    {
        await Current.Deactivate(token);
        View?.Active = false;
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        Current.AddActions(stack, containingController, actions, token);
        actions.Add(ActionNames.FindTab, View.JoinButton.OnClickAsync, () => ShowSuggestedTeams(token));
        actions.Add(ActionNames.CreateTab, View.CreateButton.OnClickAsync, () => SwitchTo(FindTeamTabs.Create, token));
        actions.Add(new FlowAction(View.SearchButton.OnClickAsync, () => SwitchTo(FindTeamTabs.Search, token)));
    }

    public Task ShowSuggestedTeams(CancellationToken token) => SwitchTo(FindTeamTabs.Suggested, token);

    async Task SwitchTo(FindTeamTabs tab, CancellationToken token)
    {
        // Has to come before _tab changes, because Current means the new page from then on.
        // Choosing the tab that is already open goes through the same steps, which on Suggested
        // asks for a fresh list.
        await Current.Deactivate(token);
        _tab = tab;
        View.TabBarStateChanger.SetState(tab);
        await Current.Activate(token);
    }
}
