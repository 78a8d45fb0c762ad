namespace Wendlow;

/// A team's three pages under their tabs.
public sealed class ActiveTeamView : View
{
    readonly Tabs _tabs = new(() => new WendlowNotificationItem(), Terms.Get("Teams/ChatTab"), Terms.Get("Teams/MembersTab"), Terms.Get("Teams/NewsTab"))
    {
        Grow = 1,
    };
    readonly Image _badge = new() { Size = new(104), DieCut = true };
    readonly Label _name = new() { Style = Fonts.Heading };
    readonly Label _standing = new() { Style = Fonts.Small };

    public ActiveTeamView()
    {
        var card = new Card
        {
            Padding = new(Gaps.M, Gaps.S, Gaps.M, Gaps.M),
            Children = [new Row(Gaps.M) { Children = [_badge, new Column { Grow = 1, Children = [_name, _standing] }] }],
        };
        // The page of the members has a larger card of its own.
        TabBarStateChanger = new(
            new SetEnabledStateSwitcher(card, true, false, true),
            new InstantStateSwitcher<int>(tab => _tabs.Chosen = tab, [2, 1, 0]));
        var head = new Sides(Gaps.S, leftShare: 0.6f)
        {
            Padding = new(32, 32, 32, Gaps.XS),
            Right = [card],
            Children = [new Row(Gaps.S) { Children = [BackButton, _tabs] }, card],
        };
        Children = [new Column { Children = [head, Page] }, Loading];
    }

    /// As the tabs stand, from the right.
    public enum ActiveTeamTabs
    {
        /// The tab "News": the events that run, and the team's log.
        Competitions,
        Info,
        Chat,
    }

    public Button CompetitionsButton => _tabs.ButtonForTab(2);
    public Button InfoButton => _tabs.ButtonForTab(1);
    public Button ChatButton => _tabs.ButtonForTab(0);
    public Button BackButton { get; } = new MarkButton(Mark.Back);
    public NotificationItem ActivitiesNotificationItem => _tabs.NotificationForTab(2);
    public StateChanger<ActiveTeamTabs> TabBarStateChanger { get; }
    public Node2D Page { get; } = new() { Grow = 1 };

    public LoadingIcon Loading { get; } = new();

    public void ShowTeam(WendlowTeamData team, int maxMembers)
    {
        _badge.Picture = WendlowManager.GetTeamAvatarSprite(team.Avatar);
        _name.Text = team.Name ?? "";
        _standing.Text = Terms.Format("Teams/Standing", team.Members, maxMembers, team.Score.GetPrettyNumber());
    }
}
