namespace Wendlow;

/// Connects the player with her team.
partial class GameEntryPointInjector
{
    async Task StartTeams()
    {
        var teams = WendlowManager.TeamsManager = new();
        // Listens before the first refresh, which may find that she was thrown out while she was away.
        teams.OnTeamKicked += StartTeamCooldown;
        teams.OnTeamKicked += _ => assets.Home.HomeScreen.WasSentAway = true;
        teams.OnTeamJoinedStatusChanged += _ => AskForTeam().Forget();
        try
        {
            await teams.Init(
                WendlowManager.UserDataManager,
                WendlowI2Manager.GetLocale,
                () => FirebaseManager.GetRemoteConfigIntValue("teams_max_players"),
                WendlowTeamData.GetTeamFindFields,
                WendlowUserDataManager.GetTeamId,
                WendlowUserDataManager.SetTeamId,
                WendlowTeamData.GetPlayerFindFields,
                index => Task.FromResult(WendlowManager.GetTeamAvatarSprite(index)),
                () => ChatPlayerOf(WendlowUserDataManager.Data, OlvixApi.PlayerID),
                user => ChatPlayerOf((WendlowUserData)user, user.PlayerId));
        }
        finally
        {
            AskForTeam().Forget();
        }
    }

    /// Without the team's record she would seem to have no team, and its events would run without her.
    static async Task AskForTeam()
    {
        while (!string.IsNullOrEmpty(TeamCalls.Teams.TeamId) && TeamCalls.Teams.MyTeam == null)
        {
            await Game.Seconds(5, Game.RunToken, Clock.Real);
            await Guard.Await("The team did not come again.", () => TeamCalls.Teams.RefreshMyTeam());
        }
    }

    static void StartTeamCooldown(string teamId)
    {
        if (FirebaseManager.GetRemoteConfigIntValue("team_cooldown_days") is > 0 and var days)
            WendlowUserDataManager.AddTeamCooldown(teamId, OlvixApi.AssumedBackendTime.AddDays(days).ToUnixTimestamp());
    }

    static TeamChatPlayer ChatPlayerOf(WendlowUserData user, string? id) => new()
    {
        PlayerId = id,
        FacebookId = user.FacebookId,
        Name = user.Username,
        Avatar = user.UserProfileData.AvatarString,
        PurchasedPassExpiresAt = user.PurchasedPassExpiresAt,
    };
}
