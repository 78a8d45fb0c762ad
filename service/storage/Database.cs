using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Wendlow.Server;

/// One connection to the world's file, for one thread at a time.
sealed class Database : IDisposable
{
    const int PreparedCommands = 200;
    const int StepsBetweenLooks = 1000;
    const long Never = long.MaxValue;

    readonly SqliteConnection _connection;
    readonly Dictionary<string, SqliteCommand> _commands = [];
    readonly Patterns _patterns = new();
    long _deadline = Never;

    public Database(string file, params string[] setUp)
    {
        _connection = new($"Data Source={file};Pooling=False");
        try
        {
            _connection.Open();
            foreach (var sql in setUp) Command(sql).ExecuteNonQuery();
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
        _connection.CreateFunction<string?, string?, bool>("matches", Match);
        raw.sqlite3_progress_handler(_connection.Handle, StepsBetweenLooks, _ => IsOverdue ? 1 : 0, null);
    }

    public bool InTransaction => raw.sqlite3_get_autocommit(_connection.Handle) == 0;

    bool IsOverdue => Environment.TickCount64 > _deadline;

    /// Reading SQL takes longer than most questions do, and there are few different ones.
    public SqliteCommand Command(string sql, params IReadOnlyList<object> values)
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

    /// Breaks the work off and refuses it when it takes longer. Without a limit it takes as long as it needs.
    public T Within<T>(TimeSpan? limit, Func<T> work)
    {
        _deadline = limit is { } time ? Environment.TickCount64 + (long)time.TotalMilliseconds : Never;
        try
        {
            return work();
        }
        catch (SqliteException) when (IsOverdue)
        {
            throw new Refusal(Refused.NotAllowed, "the question takes too long");
        }
        finally
        {
            _deadline = Never;
        }
    }

    public void Dispose() => _connection.Dispose();

    // What a function throws reaches the caller only as an error of SQLite.
    bool Match(string? pattern, string? text)
    {
        if (!IsOverdue && _patterns.Match(pattern, text) is { } matches) return matches;
        _deadline = 0;
        throw new TimeoutException();
    }

    void Forget()
    {
        foreach (var command in _commands.Values) command.Dispose();
        _commands.Clear();
    }
}
