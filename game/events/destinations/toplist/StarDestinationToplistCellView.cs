/*
 * Fills one row of the ranking with a team's picture, flag, name and score, and tells the base
 * class whether the row is the player's own.
 */
namespace Wendlow;

/// A team in the ranking of a far place. Its `PlayerId` is the id of the team.
public sealed class StarDestinationToplistCellView : RankingCellView<WendlowEventTeamUserData>
{
    public StarDestinationToplistCellView() => Append(TeamAvatarImage, TeamNameText);

    public Image TeamAvatarImage { get; } = new() { Size = new(PictureSize), Fit = Fit.Inside, DieCut = true, Solid = false };
    public Label TeamNameText { get; } = new() { Grow = 1, Style = Fonts.Label };

    /// <summary>
    /// The pattern also fails on null, so without a manager or outside a team no row is hers,
    /// whatever `TeamId` holds.
    /// </summary>
    protected override bool IsHers(WendlowEventTeamUserData item) => WendlowManager.TeamsManager is { InTeam: true } teams && item.PlayerId == teams.TeamId;

    protected override void Fill(WendlowEventTeamUserData item)
    {
        TeamAvatarImage.Picture = WendlowManager.GetTeamAvatarSprite(item.Avatar);
        TeamNameText.Text = item.Name ?? "";
        ItemBrick.ScoreText.Text = item.Score.GetPrettyNumber();
        FlagIconUtils.CreateOrUpdateFlagIcon(TeamAvatarImage, item.CountryCode?.ToLowerInvariant());
    }
}
