using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Wendlow.Server;

/// The table of the world's documents, and what is looked up in it again and again.
static class Schema
{
    public static readonly string Sql = string.Join(";\n",
        "CREATE TABLE IF NOT EXISTS documents (collection TEXT NOT NULL, id TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (collection, id))",
        "CREATE TABLE IF NOT EXISTS seals (collection TEXT NOT NULL, id TEXT NOT NULL, seal INTEGER NOT NULL, PRIMARY KEY (collection, id)) WITHOUT ROWID",
        Unseal("UPDATE"),
        Unseal("DELETE"),
        Index("players_of_machine", $"{Field("Machine")}, {Field("Player")}", "collection = 'installations'"),
        Index("raids_on_player", Field("PlayerId"), "collection = 'attacks'"),
        Index("chat_of_team", $"{Field("team_id")}, {Field("created_at")} DESC, {Field("Number")} DESC", "collection = 'chat'"),
        Index("gifts_for_player", $"{Field("player_id")}, {Field("Created")}", "collection = 'life_requests'"),
        Index("groups_of_event", Field("EventId"), "collection = 'groups'"),
        Index("groups_by_end", Field("Expires"), "collection = 'groups'"),
        Index("rows_in_group", Field("Group"), "collection = 'entries'"),
        Index("rows_of_owner", Field("Owner"), "collection = 'entries'"),
        Index("facebook", Field("FacebookId"), $"{Field("FacebookId")} IS NOT NULL"),
        Index("apple", Field("AppleId"), $"{Field("AppleId")} IS NOT NULL"),
        Index("discord", Field("DiscordId"), $"{Field("DiscordId")} IS NOT NULL"),
        Ranking("ranking", $"{Field("PlayerScore")} DESC, {Field("PlayerScoreTimestamp")}"),
        Ranking("weekly_ranking", $"{Field("WeeklyPeriod")}, {Field("WeeklyScore")} DESC, {Field("PlayerScoreTimestamp")}"),
        Ranking("monthly_ranking", $"{Field("MonthlyPeriod")}, {Field("MonthlyScore")} DESC, {Field("PlayerScoreTimestamp")}"),
        Ranking("streak_ranking", $"{Field("DailyStreakData.CurrentStreak")} DESC"));

    /// A member of the document. SQLite uses an index only where a question spells the expression like this too.
    public static string Field(string path) => $"json_extract(json,'$.{path}')";

    /// Kept beside a document, it gives away a wrong byte that still leaves good JSON.
    public static long Seal(string json) => BinaryPrimitives.ReadInt64LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(json)));

    // What is changed through SQL, also by hand, is changed on purpose.
    static string Unseal(string change) => $"CREATE TRIGGER IF NOT EXISTS unseal_on_{change} AFTER {change} ON documents "
        + "BEGIN DELETE FROM seals WHERE collection = old.collection AND id = old.id; END";

    // Behind what it is sorted by, a ranking carries what it is filtered by: a page or a rank opens no document just to skip it.
    static string Ranking(string name, string order) =>
        Index(name, $"collection, {order}, id, {Field("useDevMode")}, {Field("CountryCode")}", $"{Field("Username")} IS NOT NULL");

    static string Index(string name, string columns, string only) => $"CREATE INDEX IF NOT EXISTS {name} ON documents ({columns}) WHERE {only}";
}
