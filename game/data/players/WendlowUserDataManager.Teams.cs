namespace Wendlow;

/// Teams that the player may not join again yet. Times are Unix seconds.
partial class WendlowUserDataManager
{
    public static void AddTeamCooldown(string? teamId, long until)
    {
        if (!string.IsNullOrEmpty(teamId))
            ChangeIfLoaded(it => (it.TeamCooldowns ??= [])[teamId] = until);
    }

    public static Dictionary<string, long> GetTeamCooldowns() => UserData?.TeamCooldowns ?? [];

    public static bool IsTeamOnCooldown(string teamId) => Now < GetTeamCooldown(teamId);

    public static long GetTeamCooldown(string teamId) => GetTeamCooldowns().GetValueOrDefault(teamId);
}
