namespace Wendlow;

/// A row of a ranking: a few members of a player's document, and her team.
public sealed class WendlowToplistUserData : WendlowUserData
{
    public WendlowToplistUserData()
    {
    }

    public WendlowToplistUserData(WendlowUserData fullUser)
    {
        PlayerId = fullUser.PlayerId;
        FacebookId = fullUser.FacebookId;
        CountryCode = fullUser.CountryCode;
        CountryName = fullUser.CountryName;
        PurchasedPassExpiresAt = fullUser.PurchasedPassExpiresAt;
        Username = fullUser.Username;
        WeeklyScore = fullUser.WeeklyScore;
        MonthlyScore = fullUser.MonthlyScore;
        PlayerScore = fullUser.PlayerScore;
        UserProfileData = fullUser.UserProfileData;
        TeamId = fullUser.TeamId;
        DailyStreakData = fullUser.DailyStreakData;
    }

    /// The service joins records as a list, also where there can only be one.
    [JsonProperty("teams")] public List<WendlowTeamData>? Teams { get; set; }

    /// None while she waits to be let in, though her record names the team.
    [JsonIgnore]
    public WendlowTeamData? Team =>
        PlayerId == WendlowUserDataManager.PlayerID && WendlowManager.TeamsManager.PendingRequest ? null : Teams?.FirstOrDefault();
    [JsonIgnore] public bool InTeam => Team != null;

    public void SetTeam(WendlowTeamData team) => Teams = [team];
}
