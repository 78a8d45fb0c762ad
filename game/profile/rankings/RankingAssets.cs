namespace Wendlow;

partial class Assets
{
    public RankingAssets Ranking => field ??= new(_catalogue, this);
}

/// The rankings of teams and players, and the page that says where points come from.
public sealed class RankingAssets(Catalogue assets, Assets all)
{
    public LeaderboardViewController LeaderboardScreen => assets.Get<LeaderboardViewController>(it =>
    {
        it.OnboardingViewController = PointsExplanation;
        it.TeamsLeaderboardViewController = TeamRanking;
        it.PlayerLeaderboardViewController = PlayerRanking;
    });

    public TeamLeaderboardViewController TeamRanking =>
        assets.Get<TeamLeaderboardViewController>(it => it.TeamMembersPopupViewController = all.Teams.TeamMembersPopup);

    public PlayerLeaderboardViewController PlayerRanking =>
        assets.Get<PlayerLeaderboardViewController>(it => it.ProfilePopupViewController = all.Profile.ProfileScreen);

    public LeaderboardOnboardingViewController PointsExplanation => assets.Get<LeaderboardOnboardingViewController>();
}
