namespace Wendlow;

/// Stands in the place of the join button for a player without a team.
public sealed class NoTeamPanel : Column
{
    public NoTeamPanel() : base(Gaps.M) => Children =
    [
        new Label { Text = Terms.Get("TeamEvents/NoTeam"), Style = Fonts.Label, Align = Align.Center, Wrap = true },
        new Row(Gaps.M) { Children = [CreateButton, FindButton] },
    ];

    public PushButton CreateButton { get; } = new(Terms.Get("TeamEvents/CreateTeam"), Hues.Info) { Grow = 1 };
    public PushButton FindButton { get; } = new(Terms.Get("TeamEvents/FindTeam")) { Grow = 1 };
}
