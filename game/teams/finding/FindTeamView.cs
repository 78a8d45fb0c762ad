/*
 * Lays out a tab bar above an empty node, Page, into which the view of the chosen tab is loaded.
 * Setting a state on TabBarStateChanger marks the tab with that number.
 */
namespace Wendlow;

/// The three ways to a team: take one that is offered, found one, look for one.
public sealed class FindTeamView : View
{
    readonly Tabs _tabs = new(Terms.Get("Teams/Suggested"), Terms.Get("Teams/Create"), Terms.Get("Teams/Search"));

    public FindTeamView()
    {
        Active = false;
        TabBarStateChanger = new(new InstantStateSwitcher<int>(tab => _tabs.Chosen = tab, [0, 1, 2]));
        Children = [new Column(Gaps.S) { Children = [new Column { Padding = new(Gaps.M, 32, Gaps.M, 0), Children = [_tabs] }, Page] }];
    }

    /// <summary>
    /// The numbers are the tabs' places in _tabs and also the index into the controller's Pages, so
    /// the three must keep one order.
    /// </summary>
    public enum FindTeamTabs
    {
        Suggested = 0,
        Create = 1,
        Search = 2,
    }

    public Button JoinButton => _tabs.ButtonForTab(0);
    public Button CreateButton => _tabs.ButtonForTab(1);
    public Button SearchButton => _tabs.ButtonForTab(2);
    public StateChanger<FindTeamTabs> TabBarStateChanger { get; }
    public Node2D Page { get; } = new() { Grow = 1 };
}
