namespace Wendlow.Server;

/// Keeps JSON objects by collection and id, without knowing their classes. One writes at a time; reading waits for nobody.
sealed class Documents(string file) : IDisposable
{
    /// In characters, for questions that come from outside.
    const int LongestAnswer = 2 << 20;

    // With a log beside the file, a killed process loses nothing that was answered. The number at the end is written to see that writing works.
    readonly Database _writer = new(file, "PRAGMA journal_mode = WAL", "PRAGMA synchronous = NORMAL", Schema.Sql, "PRAGMA user_version = 1");

    // A database in memory has only its one connection.
    readonly Readers? _readers = file == ":memory:" ? null : new(file);
    readonly Lock _lock = new();
    readonly SemaphoreSlim _line = new(1);

    /// All of it is stored or nothing, and nobody else writes meanwhile. Others see it when it is done.
    public T Together<T>(Func<T> work) => InTurn(() =>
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
            if (_writer.InTransaction)
                Run("ROLLBACK");
            throw;
        }
    });

    public JsonObject? Get(string collection, string id) => Ask(database =>
        database.Command("SELECT json FROM documents WHERE collection = $1 AND id = $2", collection, id).ExecuteScalar()) is string json
            ? Read(id, json)
            : null;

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

    /// Adds to a collection that forgets its oldest documents. They bear no seal: a wrong letter there costs nobody a journey.
    public void Append(string collection, JsonObject document, int most) => Run("""
        INSERT INTO documents SELECT $1, printf('%012d', coalesce(max(id), 0) + 1), $2 FROM documents WHERE collection = $1;
        DELETE FROM documents WHERE collection = $1 AND id <= (SELECT printf('%012d', max(id) - $3) FROM documents WHERE collection = $1);
        """, collection, document.ToJsonString(Json.Plain), most);

    /// Forgets the oldest document of a collection that has more than `most`. Call it after each addition to one that anybody can add to.
    public void KeepNewest(string collection, int most) => Run(
        "DELETE FROM documents WHERE rowid = (SELECT min(rowid) FROM documents WHERE collection = $1 HAVING count(*) > $2)", collection, most);

    public List<JsonObject> Find(Search search) => Ask(search, database =>
    {
        using var rows = database.Command(search.RowsSql, search.Values).ExecuteReader();
        var found = new List<JsonObject>();
        for (var length = 0L; rows.Read();)
        {
            var json = rows.GetString(1);
            length += json.Length;
            if (search.TimeLimit != null)
                Limits.AtMost(LongestAnswer, (int)length, "characters in an answer");
            found.Add(Read(rows.GetString(0), json, search.Members));
        }
        return found;
    });

    public int Count(Search search) => Number(search, search.CountSql);

    /// In bytes.
    public int Size(Search search) => Number(search, search.SizeSql);

    /// The writer goes last: it folds the log into the file.
    public void Dispose()
    {
        _readers?.Dispose();
        lock (_lock) _writer.Dispose();
    }

    static JsonObject Read(string id, string json, IReadOnlyList<string>? members = null)
    {
        var read = JsonNode.Parse(json)!;
        var document = members == null ? (JsonObject)read : Projection.Join(members, (JsonArray)read);
        document.Insert(0, "_id", id);
        return document;
    }

    internal void Run(string sql, params object[] values) => InTurn(() => _writer.Command(sql, values).ExecuteNonQuery());

    /// A lock alone would let in whoever asks without a pause before those who have waited. Only asynchronous waiters are served in their order.
    T InTurn<T>(Func<T> work)
    {
        if (_lock.IsHeldByCurrentThread)
            return work();
        _line.WaitAsync().Wait();
        try
        {
            lock (_lock) return work();
        }
        finally
        {
            _line.Release();
        }
    }

    int Number(Search search, string sql) => Ask(search, database => (int)(long)database.Command(sql, search.Values).ExecuteScalar()!);

    T Ask<T>(Search search, Func<Database, T> read) => Ask(database => database.Within(search.TimeLimit, () => read(database)));

    /// Inside a transaction, only the writer sees what has been changed so far.
    T Ask<T>(Func<Database, T> read)
    {
        if (_readers != null && !_lock.IsHeldByCurrentThread)
            return _readers.Read(read);
        lock (_lock) return read(_writer);
    }
}
