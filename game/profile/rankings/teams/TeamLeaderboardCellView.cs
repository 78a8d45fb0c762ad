/*
 * Shows one team of the ranking and picks the score that belongs to the chosen period.
 */
namespace Wendlow;

/// A team in the ranking, under the flag of its country.
public sealed class TeamLeaderboardCellView : PeriodRankingCellView<WendlowTeamData>
{
    readonly Image _teamAvatarImage = new() { Size = new(PictureSize), Fit = Fit.Inside, DieCut = true, Solid = false };
    readonly Label _teamNameText = new() { Grow = 1, Style = Fonts.Label };

    public TeamLeaderboardCellView() => Append(_teamAvatarImage, _teamNameText);

    /// <summary>
    /// Without a team no row is hers, whatever its id; a null `TeamsManager` gives false as well.
    /// </summary>
    protected override bool IsHers(WendlowTeamData team) => WendlowManager.TeamsManager is { InTeam: true } teams && team.Id == teams.TeamId;

    protected override int ScoreOf(WendlowTeamData team, TopListPeriodType period) => period switch
    {
        TopListPeriodType.Monthly => team.MonthlyScore,
        TopListPeriodType.Weekly => team.WeeklyScore,
        _ => team.Score,
    };

    protected override void Fill(WendlowTeamData team)
    {
        _teamAvatarImage.Picture = WendlowManager.GetTeamAvatarSprite(team.Avatar);
        _teamNameText.Text = team.Name ?? "";
        ShowScore();
        // The flag hangs on the avatar image. Lower-casing without a culture keeps "IT" from
        // becoming a dotless "ıt" on a Turkish system.
        FlagIconUtils.CreateOrUpdateFlagIcon(_teamAvatarImage, team.CreatorCountryCode?.ToLowerInvariant());
    }
}
