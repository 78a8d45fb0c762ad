namespace Wendlow;

/// Teams to choose from, and what is said when there is none.
public sealed class TeamList : Node2D
{
    readonly ScrollView _scroll;
    readonly NoConnectionCard _noConnection = new() { Anchor = Anchor.Top, Width = Sizes.Popup };
    readonly LoadingIcon _loading = new();
    Task<List<WendlowTeamData>?>? _awaited;

    public TeamList(Emptiness emptiness)
    {
        var rows = new Grid { Gap = new(Gaps.S), Least = 900, Padding = new(Gaps.M, Gaps.XS, Gaps.M, Gaps.L) };
        _scroll = new() { Content = rows };
        Pool = new(rows, () => new());
        NoResults = new Card { Anchor = Anchor.Top, Width = Sizes.Popup, Active = false, Padding = Gaps.L, Align = Align.Center, Children = [emptiness] };
        Children = [_scroll, NoResults, _noConnection, _loading];
    }

    public ItemViewPool<TeamListItemView> Pool { get; }
    public Node2D NoResults { get; }

    /// What is to be shown next. Until it comes she can go elsewhere.
    public void Await(Task<List<WendlowTeamData>?> teams)
    {
        _awaited = teams;
        _loading.SetLoading(!NoResults.Active && !_noConnection.Active && Pool.GetItemViews().Count == 0);
    }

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

    public void AddActions(FlowActions actions, Func<WendlowTeamData?, Task> open, Action onNoAnswer)
    {
        if (_awaited is { } awaited)
            actions.Add(end => Arrival(awaited, end), Receive);
        foreach (var row in Pool.GetItemViews())
            actions.Add(new FlowAction(row.ViewButton.OnClickAsync, () => open(row.GetItem())));

        void Receive(List<WendlowTeamData>? teams)
        {
            _awaited = null;
            _loading.SetLoading(false);
            if (teams == null)
                onNoAnswer();
            else
                Show(teams);
        }
    }

    /// What has come while nobody listened counts in the next pass.
    static async Task<List<WendlowTeamData>?> Arrival(Task<List<WendlowTeamData>?> awaited, CancellationToken token)
    {
        await Game.NextFrame(token);
        return await awaited.WaitAsync(token);
    }
}
