namespace Wendlow;

/// The badge and the name of the player's team, and whatever is added to their right.
public sealed class TeamHeading : Row
{
    public TeamHeading() : base(Gaps.S) => Children = [Badge, TeamName];

    public Image Badge { get; } = new() { Size = new(84), Fit = Fit.Inside, DieCut = true, Solid = false };
    public Label TeamName { get; } = new() { Style = Fonts.Heading, Grow = 1 };

    public void Show(WendlowTeamData? team)
    {
        TeamName.Text = team?.Name ?? "";
        Badge.Picture = team == null ? null : WendlowManager.GetTeamAvatarSprite(team.Avatar);
    }

    public void AddFigure(Picture icon, Label figure) =>
        Add(new Row(Gaps.XS) { Children = [new Image(icon) { Size = new(60), DieCut = true, Solid = false }, figure] });
}
