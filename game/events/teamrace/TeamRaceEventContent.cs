namespace Wendlow;

/// Ten teams race for some days. A team wins by its place, and each member by hers among her mates.
public sealed class TeamRaceEventContent : TeamPlayedEvent<TeamGameEvent, WendlowEventTeamUserData>, ITeamEventContent
{
    public const string CollectClaimPref = "TeamRaceEventToClaim";

    const int Teams = 10;

    // As they were last read, the first place first.
    public List<RemoteJsonItemBundle?> Rewards { get; private set; } = [];
    public List<RemoteJsonItemBundle?> PlayerRewards { get; private set; } = [];

    public override bool CountsAnswersOnce => true;
    public override string ClaimDataPrefsKey => CollectClaimPref;

    public static WendlowEventTeamUserData? OwnTeamIn(List<WendlowEventTeamUserData>? standings) =>
        standings?.FindLast(team => team.PlayerId == WendlowManager.TeamsManager.TeamId);

    /// What the teams win by their places; `GetEventRewardsPlayers` is for the places within a team.
    public List<RemoteJsonItemBundle?> GetEventRewardsAlt() => Rewards = Read("TeamRaceTeamRewards");

    public List<RemoteJsonItemBundle?> GetEventRewardsPlayers() => PlayerRewards = Read("TeamRacePlayerRewards");

    protected override TeamGameEvent NewEvent(long id) => new() { Id = id, GroupSize = Teams };

    protected override bool IsWorthCollecting(List<WendlowEventTeamUserData> standings) => OwnTeamIn(standings)?.Score > 0;

    static List<RemoteJsonItemBundle?> Read(string key) => FirebaseManager.GetList<RemoteJsonItemBundle?>(key) ?? [];
}
