namespace Wendlow;

/// Her locals who were raided, the reports of it, and the raiders whom she may pay back. Times are Unix seconds.
partial class WendlowUserDataManager
{
    /// Locals go by the names of their item types.
    public static bool IsAttacked(string local) => Data.AttackedLocals?.Contains(local) == true;

    public static void SetAttacked(string local, bool attacked)
    {
        if (Data.AttackedLocals != null && IsAttacked(local) == attacked)
            return;
        ChangeIfLoaded(it =>
        {
            it.AttackedLocals ??= [];
            if (attacked)
                it.AttackedLocals.Add(local);
            else
                it.AttackedLocals.Remove(local);
        });
    }

    public static void SetLastAttacked(long time) => ChangeIfLoaded(it => it.LastAttacked = time);

    public static long GetLastAttacked() => Data.LastAttacked;

    public static void AddBoardReport(WendlowBoardReportType type, object? data, long time) =>
        ChangeIfLoaded(it => (it.BoardReports ??= []).Add(new(type, time, data)));

    public static List<WendlowBoardReportData> GetBoardReports() => Data.BoardReports ?? [];

    public static bool HasBoardReports() => Data.BoardReports is { Count: > 0 };

    public static void ClearBoardReports() => ChangeIfLoaded(it => it.BoardReports?.Clear());

    public static void RemoveBoardReports(IReadOnlyList<WendlowBoardReportData> seen) => ChangeIfLoaded(it => it.BoardReports?.RemoveAll(seen.Contains));

    public static void RemoveBoardReportsOf(string raider) =>
        ChangeIfLoaded(it => it.BoardReports?.RemoveAll(report => report.GetPlayerId() == raider));

    /// In a full list the oldest makes room, even if the raider is in it already.
    public static void AddRevengeUser(string playerId) => ChangeIfLoaded(it =>
    {
        var raiders = it.RevengeUsers ??= [];
        if (raiders.Count > 0 && raiders.Count >= FirebaseManager.GetRemoteConfigIntValue("max_revenge_users", most => most > 0))
            raiders.RemoveAt(0);
        raiders.RemoveAll(known => known == playerId);
        raiders.Add(playerId);
    });

    public static void RemoveRevengeUser(string playerId) => ChangeIfLoaded(it => it.RevengeUsers?.RemoveAll(known => known == playerId));

    /// The oldest first.
    public static List<string> GetRevengeUsers() => Data.RevengeUsers ?? [];
}
