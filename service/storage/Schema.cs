namespace Wendlow.Server;

/// The one table of the world, and what is looked up in it again and again.
static class Schema
{
    public static readonly string Sql = string.Join(";\n",
        "CREATE TABLE IF NOT EXISTS documents (collection TEXT NOT NULL, id TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (collection, id))",
        Index("players_of_machine", $"{Field("Machine")}, {Field("Player")}", "collection = 'installations'"),
        Index("raids_on_player", Field("PlayerId"), "collection = 'attacks'"),
        Index("facebook", Field("FacebookId"), $"{Field("FacebookId")} IS NOT NULL"),
        Index("apple", Field("AppleId"), $"{Field("AppleId")} IS NOT NULL"),
        Index("discord", Field("DiscordId"), $"{Field("DiscordId")} IS NOT NULL"),
        Ranking("ranking", $"{Field("PlayerScore")} DESC, {Field("PlayerScoreTimestamp")}"),
        Ranking("weekly_ranking", $"{Field("WeeklyPeriod")}, {Field("WeeklyScore")} DESC, {Field("PlayerScoreTimestamp")}"),
        Ranking("monthly_ranking", $"{Field("MonthlyPeriod")}, {Field("MonthlyScore")} DESC, {Field("PlayerScoreTimestamp")}"),
        Ranking("streak_ranking", $"{Field("DailyStreakData.CurrentStreak")} DESC"));

    /// A member of the document. SQLite uses an index only where a question spells the expression like this too.
    public static string Field(string path) => $"json_extract(json,'$.{path}')";

    // Behind what it is sorted by, a ranking carries what it is filtered by: a page or a rank opens no document just to skip it.
    static string Ranking(string name, string order) =>
        Index(name, $"collection, {order}, id, {Field("useDevMode")}, {Field("CountryCode")}", $"{Field("Username")} IS NOT NULL");

    static string Index(string name, string columns, string only) => $"CREATE INDEX IF NOT EXISTS {name} ON documents ({columns}) WHERE {only}";
}
