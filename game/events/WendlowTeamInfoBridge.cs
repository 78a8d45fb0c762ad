namespace Wendlow;

/// Tells the events about the player's team, as the service has it at that moment.
public sealed class WendlowTeamInfoBridge(EventFeatureController eventFeatureController) : ITeamInfoBridge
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

    public async Task<string?> GetTeamId()
    {
        if (MyTeam != null)
            await RefreshTeamData();
        return MyTeam == null ? null : WendlowManager.TeamsManager.TeamId;
    }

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
    }
}
