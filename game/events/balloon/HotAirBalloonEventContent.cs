namespace Wendlow;

/// A flight that she makes alone, but for her team: without one there is no result.
public sealed class HotAirBalloonEventContent : TeamPlayedEvent<SoloGameEvent, WendlowEventTeamUserData>, ISoloEventContent
{
    /// Not read: the result waits under `ClaimDataPrefsKey`.
    public string CollectClaimPref { get; set; } = "";

    public override string ClaimDataPrefsKey => "HotAirBalloonEventToClaim";

    protected override SoloGameEvent NewEvent(long id) => new() { Id = id };

    protected override Task FetchStandings(SoloGameEvent? gameEvent) => EventsManager.GetGroupPlayers<WendlowEventTeamUserData>(gameEvent);

    protected override bool IsWorthCollecting(List<WendlowEventTeamUserData> standings) =>
        standings.Exists(team => team.PlayerId == WendlowManager.TeamsManager.TeamId && team.Score > 0);
}
