namespace Wendlow;

/// Connects the player with her team.
partial class GameEntryPointInjector
{
    static Task StartTeams()
    {
        var teams = WendlowManager.TeamsManager = new();
        // Before the first refresh, which may find that she was thrown out while she was away.
        teams.OnTeamKicked += StartTeamCooldown;
        return teams.Init(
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
