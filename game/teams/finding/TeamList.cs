namespace Wendlow;

/// Teams to choose from, and what is said when there is none.
public sealed class TeamList : Node2D
{
    readonly ScrollView _scroll;
    readonly NoConnectionCard _noConnection = new() { Anchor = Anchor.Top, Width = Sizes.Popup };

    public TeamList(Emptiness emptiness)
    {
        var rows = new Grid { Gap = new(Gaps.S), Least = 900, Padding = new(Gaps.M, Gaps.XS, Gaps.M, Gaps.L) };
        _scroll = new() { Content = rows };
        Pool = new(rows, () => new());
        NoResults = new Card { Anchor = Anchor.Top, Width = Sizes.Popup, Active = false, Padding = Gaps.L, Align = Align.Center, Children = [emptiness] };
        Children = [_scroll, NoResults, _noConnection];
    }

    public ItemViewPool<TeamListItemView> Pool { get; }
    public Node2D NoResults { get; }

    /// Null when the service has not answered: what has come before stays.
    public void Show(IReadOnlyList<WendlowTeamData>? teams)
    {
        _noConnection.Active = teams == null && !NoResults.Active && Pool.GetItemViews().Count == 0;
        if (teams == null)
            return;
        NoResults.Active = teams.Count == 0;
        Pool.SetForEach(teams, (team, row) => row.Init(team));
        _scroll.ScrollTo(Vector2.Zero).Forget();
    }

    public void AddActions(FlowActions actions, Func<WendlowTeamData?, Task> open)
    {
        foreach (var row in Pool.GetItemViews())
            actions.Add(new FlowAction(row.ViewButton.OnClickAsync, () => open(row.GetItem())));
    }
}
