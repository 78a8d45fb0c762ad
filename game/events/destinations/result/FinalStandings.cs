namespace Wendlow;

static class FinalStandings
{
    /// All teams, the best first; none when the service has not answered. For a player who is in the event no more the list is empty.
    public static async Task<List<WendlowEventTeamUserData>?> GetFinalStandings(this SpecialDestinationBackendData place) =>
        place.OccurrenceGameEvent is { } contest && contest.IsJoined()
            ? await ServiceCalls.Ask(() => EventsManager.GetEventPlayers<WendlowEventTeamUserData>(contest))
            : [];
}
