using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Wendlow.Server;

/// Keeps JSON objects by collection and id, without knowing their classes. One connection and one lock are enough for a world of this size.
sealed class Documents : IDisposable
{
    readonly SqliteConnection _connection;
    readonly SqliteCommand _get;
    readonly SqliteCommand _put;
    readonly SqliteCommand _delete;
    readonly Patterns _patterns = new();
    readonly Lock _lock = new();

    public Documents(string file)
    {
        _connection = new($"Data Source={file};Pooling=False");
        _connection.Open();
        // With a log beside the file, a killed process loses nothing that was answered.
        Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
        Run(Schema.Sql);
        _connection.CreateFunction<string?, string?, bool>("matches", _patterns.Match);
        _get = Command("SELECT json FROM documents WHERE collection = $1 AND id = $2", "", "");
        _put = Command("INSERT INTO documents VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET json = excluded.json", "", "", "");
        _delete = Command("DELETE FROM documents WHERE collection = $1 AND id = $2", "", "");
    }

    /// All of it is stored or nothing, and nobody else reads or writes meanwhile.
    public T Together<T>(Func<T> work)
    {
        lock (_lock)
        {
            Run("BEGIN IMMEDIATE");
            try
            {
                var result = work();
                Run("COMMIT");
                return result;
            }
            catch
            {
                // A full disk has already undone everything.
                if (raw.sqlite3_get_autocommit(_connection.Handle) == 0) Run("ROLLBACK");
                throw;
            }
        }
    }

    public JsonObject? Get(string collection, string id)
    {
        lock (_lock) return Fill(_get, collection, id).ExecuteScalar() is string json ? Read(id, json) : null;
    }

    public void Put(string collection, string id, JsonObject document)
    {
        document.Remove("_id");
        lock (_lock) Fill(_put, collection, id, document.ToJsonString(Json.Plain)).ExecuteNonQuery();
    }

    public bool Delete(string collection, string id)
    {
        lock (_lock) return Fill(_delete, collection, id).ExecuteNonQuery() > 0;
    }

    /// Adds to a collection that forgets its oldest documents.
    public void Append(string collection, JsonObject document, int most)
    {
        lock (_lock)
        {
            using var command = Command("""
                INSERT INTO documents SELECT $1, printf('%012d', coalesce(max(id), 0) + 1), $2 FROM documents WHERE collection = $1;
                DELETE FROM documents WHERE collection = $1 AND id <= (SELECT printf('%012d', max(id) - $3) FROM documents WHERE collection = $1);
                """, collection, document.ToJsonString(Json.Plain), most);
            command.ExecuteNonQuery();
        }
    }

    public List<JsonObject> Find(Search search)
    {
        lock (_lock)
        {
            _patterns.Begin();
            using var command = Command(search.RowsSql, [.. search.Values]);
            using var rows = command.ExecuteReader();
            var found = new List<JsonObject>();
            while (rows.Read()) found.Add(Read(rows.GetString(0), rows.GetString(1)));
            return found;
        }
    }

    public int Count(Search search)
    {
        lock (_lock)
        {
            _patterns.Begin();
            using var command = Command(search.CountSql, [.. search.Values]);
            return (int)(long)command.ExecuteScalar()!;
        }
    }

    public void Dispose()
    {
        lock (_lock) _connection.Dispose();
    }

    static JsonObject Read(string id, string json)
    {
        var document = (JsonObject)JsonNode.Parse(json)!;
        document.Insert(0, "_id", id);
        return document;
    }

    static SqliteCommand Fill(SqliteCommand command, params ReadOnlySpan<string> values)
    {
        for (var i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i];
        return command;
    }

    SqliteCommand Command(string sql, params object[] values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + (i + 1), values[i]);
        return command;
    }

    void Run(string sql)
    {
        using var command = Command(sql);
        command.ExecuteNonQuery();
    }
}
