using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Wendlow.Server;

/// Keeps JSON objects by collection and id, without knowing their classes. One connection and one lock are enough for a world of this size.
sealed class Documents : IDisposable
{
    const int PreparedCommands = 200;

    readonly SqliteConnection _connection;
    readonly Dictionary<string, SqliteCommand> _commands = [];
    readonly Lock _lock = new();

    public Documents(string file)
    {
        _connection = new($"Data Source={file};Pooling=False");
        try
        {
            _connection.Open();
            // With a log beside the file, a killed process loses nothing that was answered.
            Run("PRAGMA journal_mode = WAL");
            Run("PRAGMA synchronous = NORMAL");
            Run(Schema.Sql);
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
        _connection.CreateFunction<string?, string?, bool>("matches", new Patterns().Match);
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
        lock (_lock)
        {
            var json = (string?)Command("SELECT json FROM documents WHERE collection = $1 AND id = $2", collection, id).ExecuteScalar();
            return json == null ? null : Read(id, json);
        }
    }

    public void Put(string collection, string id, JsonObject document)
    {
        document.Remove("_id");
        var json = document.ToJsonString(Json.Plain);
        Run("""
            INSERT INTO documents VALUES ($1, $2, $3) ON CONFLICT DO UPDATE SET json = excluded.json;
            INSERT OR REPLACE INTO seals VALUES ($1, $2, $4);
            """, collection, id, json, Schema.Seal(json));
    }

    public void Delete(string collection, string id) => Run("DELETE FROM documents WHERE collection = $1 AND id = $2", collection, id);

    /// Adds to a collection that forgets its oldest documents.
    public void Append(string collection, JsonObject document, int most) => Run("""
        INSERT INTO documents SELECT $1, printf('%012d', coalesce(max(id), 0) + 1), $2 FROM documents WHERE collection = $1;
        DELETE FROM documents WHERE collection = $1 AND id <= (SELECT printf('%012d', max(id) - $3) FROM documents WHERE collection = $1);
        """, collection, document.ToJsonString(Json.Plain), most);

    public List<JsonObject> Find(Search search)
    {
        lock (_lock)
        {
            using var rows = Command(search.RowsSql, search.Values).ExecuteReader();
            var found = new List<JsonObject>();
            while (rows.Read()) found.Add(Read(rows.GetString(0), rows.GetString(1)));
            return found;
        }
    }

    public int Count(Search search)
    {
        lock (_lock) return (int)(long)Command(search.CountSql, search.Values).ExecuteScalar()!;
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

    internal void Run(string sql, params object[] values)
    {
        lock (_lock) Command(sql, values).ExecuteNonQuery();
    }

    // Reading SQL takes longer than most questions do, and there are few different ones.
    SqliteCommand Command(string sql, params IReadOnlyList<object> values)
    {
        if (!_commands.TryGetValue(sql, out var command))
        {
            if (_commands.Count == PreparedCommands) Forget();
            _commands[sql] = command = _connection.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Count; i++) command.Parameters.Add(new SqliteParameter { ParameterName = "$" + (i + 1) });
        }
        for (var i = 0; i < values.Count; i++) command.Parameters[i].Value = values[i];
        return command;
    }

    void Forget()
    {
        foreach (var command in _commands.Values) command.Dispose();
        _commands.Clear();
    }
}
