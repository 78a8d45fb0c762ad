namespace Wendlow;

/// Stands in the place of the join button for a player without a team, or whose team is not known for want of a connection.
public sealed class NoTeamPanel : Column
{
    readonly Label _reason = new() { Style = Fonts.Label, Align = Align.Center, Wrap = true };
    readonly Row _doors;

    public NoTeamPanel() : base(Gaps.M) => Children = [_reason, _doors = new(Gaps.M) { Children = [CreateButton, FindButton] }];

    public PushButton CreateButton { get; } = new(Terms.Get("TeamEvents/CreateTeam"), Hues.Info) { Grow = 1 };
    public PushButton FindButton { get; } = new(Terms.Get("TeamEvents/FindTeam")) { Grow = 1 };

    protected override void Appeared()
    {
        _doors.Active = !WendlowManager.TeamsManager.BelongsToTeam;
        _reason.Text = Terms.Get(_doors.Active ? "TeamEvents/NoTeam" : "NoConnection");
    }
}
