using System.Diagnostics;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Wendlow.Server;

/// One connection to the world's file, for one thread at a time.
sealed class Database : IDisposable
{
    const int PreparedCommands = 200;

    /// In characters. Longer ones name hundreds of ids, and are hardly ever asked for again.
    const int LongestKept = 2000;

    const int StepsBetweenLooks = 1000;

    /// Work between two looks at the clock hardly ever takes longer. If it seems to, the thread has stood still on a busy machine, which does not count.
    static readonly TimeSpan LongestStep = TimeSpan.FromMilliseconds(10);

    readonly SqliteConnection _connection;
    readonly Dictionary<string, SqliteCommand> _commands = [];
    readonly Patterns _patterns = new();
    SqliteCommand? _passing;
    TimeSpan _left = TimeSpan.MaxValue;
    long _lastLook;

    public Database(string file, params string[] setUp)
    {
        _connection = new($"Data Source={file};Pooling=False");
        try
        {
            _connection.Open();
            foreach (var sql in setUp)
                Command(sql).ExecuteNonQuery();
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
        _connection.CreateFunction<string?, string?, bool>("matches", Match);
        raw.sqlite3_progress_handler(_connection.Handle, StepsBetweenLooks, _ => IsOverdue() ? 1 : 0, null);
    }

    public bool InTransaction => raw.sqlite3_get_autocommit(_connection.Handle) == 0;

    /// Keeps the commands: reading their SQL takes longer than most questions do, and there are few different ones.
    public SqliteCommand Command(string sql, params IReadOnlyList<object> values)
    {
        _passing?.Dispose();
        _passing = null;
        if (!_commands.TryGetValue(sql, out var command))
        {
            if (_commands.Count == PreparedCommands)
                Forget();
            command = _connection.CreateCommand();
            if (sql.Length > LongestKept)
                _passing = command;
            else _commands[sql] = command;
            command.CommandText = sql;
            for (var i = 0; i < values.Count; i++)
                command.Parameters.Add(new SqliteParameter { ParameterName = "$" + (i + 1) });
        }
        for (var i = 0; i < values.Count; i++)
            command.Parameters[i].Value = values[i];
        return command;
    }

    /// Breaks off and refuses work that takes longer than the limit. Without one it takes as long as it needs.
    public T Within<T>(TimeSpan? limit, Func<T> work)
    {
        _left = limit ?? TimeSpan.MaxValue;
        _lastLook = Stopwatch.GetTimestamp();
        try
        {
            return work();
        }
        catch (SqliteException) when (_left < TimeSpan.Zero)
        {
            throw new Refusal(Refused.NotAllowed, "the question takes too long");
        }
        finally
        {
            _left = TimeSpan.MaxValue;
        }
    }

    public void Dispose() => _connection.Dispose();

    bool IsOverdue()
    {
        if (_left == TimeSpan.MaxValue)
            return false;
        var passed = Stopwatch.GetElapsedTime(_lastLook);
        _lastLook = Stopwatch.GetTimestamp();
        _left -= passed < LongestStep ? passed : LongestStep;
        return _left < TimeSpan.Zero;
    }

    // What a function throws reaches the caller only as an error of SQLite.
    bool Match(string? pattern, string? text)
    {
        if (!IsOverdue() && _patterns.Match(pattern, text) is { } matches)
            return matches;
        _left = TimeSpan.FromTicks(-1);
        throw new TimeoutException();
    }

    void Forget()
    {
        foreach (var command in _commands.Values)
            command.Dispose();
        _commands.Clear();
    }
}
