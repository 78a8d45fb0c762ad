namespace Wendlow;

/// Tells the events about the player's team. It asks the service each time; only `InTeam` goes by its last answer.
public sealed class WendlowTeamInfoBridge(EventFeatureController eventFeatureController, HomeViewController? home = null) : ITeamInfoBridge
{
    static WendlowTeamData? MyTeam => WendlowManager.TeamsManager.InTeam ? WendlowManager.TeamsManager.MyTeam : null;

    public Task RefreshTeamData() => WendlowManager.TeamsManager.RefreshMyTeam();

    public Task<bool> InTeam() => Task.FromResult(WendlowManager.TeamsManager.InTeam);

    public async Task<bool> HasJoinedTeamEvent(TeamGameEvent teamGameEvent)
    {
        await RefreshTeamData();
        return MyTeam?.HasJoinedTeamEvent(teamGameEvent) == true;
    }

    public async Task<string?> GetJoinedTeamEventGroup(TeamGameEvent teamGameEvent) =>
        await HasJoinedTeamEvent(teamGameEvent) ? MyTeam!.GetJoinedTeamEventGroup(teamGameEvent) : null;

    public async Task<bool> SetJoinedTeamEventGroup(TeamGameEvent teamGameEvent, string? groupId)
    {
        await RefreshTeamData();
        if (MyTeam is not { } team)
            return false;
        team.SetJoinedTeamEventGroup(teamGameEvent, groupId);
        await WendlowManager.TeamsManager.UpdateTeam(team);
        return await GetJoinedTeamEventGroup(teamGameEvent) == groupId;
    }

    /// Asks the service first: until her team's record has come, she would seem to have no team.
    public async Task<string?> GetTeamId()
    {
        await RefreshTeamData();
        return MyTeam == null ? null : WendlowManager.TeamsManager.TeamId;
    }

    /// Called when she has left her team or was thrown out. What she had in its events was the team's, so it goes.
    public async Task LeftTeam()
    {
        Log.Info("Leave all team events...");
        foreach (var tuple in eventFeatureController.GetActiveFeatures().Where(tuple => tuple.FeatureContent is ITeamEventContent))
        {
            Log.Info($"Leaving team event: {tuple.TypeName}");
            if (tuple.GetGameEvent() is { } gameEvent)
                await gameEvent.Leave();
            else
                Log.Error($"Game event is null for feature: {tuple.TypeName}");
        }
        foreach (var joined in WendlowUserDataManager.GetJoinedStarDestinationEvents().ToArray())
            await Guard.Await("The points of a far place could not be taken away.", () => ForgetPoints(joined));
        ForgetTeamEvents();
        home?.QueueTravelBackFromSD();
    }

    /// Takes her out of her old team's groups, or she could not join those of the next team.
    public static void ForgetTeamEvents()
    {
        EventsManager.ResetTeamEventUserDatas();
        WendlowUserDataManager.ClearJoinedStarDestinations();
        WendlowUserDataManager.ForgetTeamScore();
    }

    static async Task ForgetPoints(JoinedStarDestination joined)
    {
        if (await WendlowManager.DataManager.GetSpecialDestination(joined.EventID) is { } place)
            new StarDestinationItemConfig(Wallet.Economy, place.Name, null).Reset();
    }
}
