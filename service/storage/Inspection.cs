using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Wendlow.Server;

/// Looks into a world's file before anybody relies on it.
static class Inspection
{
    public static Condition Of(string file)
    {
        if (!File.Exists(file))
            return Condition.Empty;
        try
        {
            using var connection = Connect(file);
            if (Ask(connection, "PRAGMA quick_check(1)") is not "ok")
                return Condition.Broken;
            if (!HasTable(connection, "documents"))
                return Condition.Empty;
            if (Ask(connection, $"{RowsSql(connection)} WHERE NOT sound") != null)
                return Condition.Flawed;
            // Only this compares the table with its indexes. A wrong byte in a document fails it too, so it cannot tell what is broken.
            if (Ask(connection, "PRAGMA integrity_check(1)") is not "ok")
                return Condition.Flawed;
            var somebody = $"SELECT 1 FROM documents WHERE collection IN ('{Accounts.Players}', '{RecoveryApi.Deletions}')";
            return Ask(connection, somebody) == null ? Condition.Empty : Condition.Whole;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB or SQLITE_ERROR)
        {
            return Condition.Broken;
        }
    }

    /// All documents of a file that is whole or flawed.
    public static IEnumerable<StoredRow> Rows(string file)
    {
        using var connection = Connect(file);
        var keys = SealedKeys(connection);
        using var command = connection.CreateCommand();
        command.CommandText = RowsSql(connection);
        using var rows = command.ExecuteReader();
        while (rows.Read())
        {
            var (collection, id) = keys.GetValueOrDefault(rows.GetInt64(4), (rows.GetString(0), rows.GetString(1)));
            yield return new(collection, id, rows.GetString(2), rows.GetBoolean(3));
        }
    }

    public static SqliteConnection Connect(string file)
    {
        var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.CreateFunction<string, long>("seal_of", Schema.Seal);
        connection.Open();
        return connection;
    }

    /// By row. A key stands in the table, in its index and on the seal: where the last two agree, they outvote a wrong byte in the first.
    static Dictionary<long, (string Collection, string Id)> SealedKeys(SqliteConnection connection)
    {
        var keys = new Dictionary<long, (string, string)>();
        if (!HasTable(connection, "seals"))
            return keys;
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT documents.rowid, collection, id FROM documents INDEXED BY sqlite_autoindex_documents_1 "
            + "CROSS JOIN seals USING (collection, id)";
        using var rows = command.ExecuteReader();
        while (rows.Read())
            keys[rows.GetInt64(0)] = (rows.GetString(1), rows.GetString(2));
        return keys;
    }

    // Older files have no seals.
    static string RowsSql(SqliteConnection connection) => HasTable(connection, "seals")
        ? "SELECT collection, id, json, CASE WHEN seal IS NULL THEN json_valid(json) ELSE seal = seal_of(json) END AS sound, documents.rowid "
            + "FROM documents LEFT JOIN seals USING (collection, id)"
        : "SELECT collection, id, json, json_valid(json) AS sound, rowid FROM documents";

    static bool HasTable(SqliteConnection connection, string name) => Ask(connection, $"SELECT 1 FROM sqlite_master WHERE name = '{name}'") != null;

    static object? Ask(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}

enum Condition
{
    Whole,

    /// Missing, or nobody has ever played in it.
    Empty,

    /// The file can be read, but a document or a key in it is not what was stored.
    Flawed,

    Broken,
}

sealed record StoredRow(string Collection, string Id, string Json, bool IsSound);
