using Microsoft.Data.Sqlite;

namespace Wendlow.Server;

/// The file that holds the world, and its daily copy. Should the file be damaged, yesterday's world is better than none.
sealed class WorldFile(string folder, TimeProvider clock, Action<string> log)
{
    static readonly TimeSpan CopyAge = TimeSpan.FromDays(1);

    readonly string _file = Path.Combine(folder, "world.db");
    readonly string _copy = Path.Combine(folder, "world.copy.db");

    public Documents Open()
    {
        if (File.Exists(_file) && !IsWhole(_file)) TakeCopy();
        return new(_file);
    }

    public void CopyDaily()
    {
        try
        {
            if (!File.Exists(_copy) || clock.GetUtcNow() - File.GetLastWriteTimeUtc(_copy) >= CopyAge) Copy();
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            log($"The world was not copied today: {e.Message}");
        }
    }

    void Copy()
    {
        var fresh = _copy + ".new";
        File.Delete(fresh);
        using (var connection = Connect(_file))
        using (var command = connection.CreateCommand())
        {
            command.CommandText = "VACUUM INTO $file";
            command.Parameters.AddWithValue("$file", fresh);
            command.ExecuteNonQuery();
        }
        File.Move(fresh, _copy, true);
    }

    void TakeCopy()
    {
        var aside = $"{_file}.damaged-{clock.GetUtcNow():yyMMddHHmmss}";
        foreach (var ending in new[] { "", "-wal", "-shm" })
            if (File.Exists(_file + ending)) File.Move(_file + ending, aside + ending);
        var copy = File.Exists(_copy) && IsWhole(_copy);
        if (copy) File.Copy(_copy, _file);
        log($"The world's file was damaged and is now {Path.GetFileName(aside)}. The world goes on from {(copy ? "its daily copy" : "nothing")}.");
    }

    static bool IsWhole(string file)
    {
        const int Corrupt = 11;
        const int NoDatabase = 26;
        try
        {
            using var connection = Connect(file);
            using var command = connection.CreateCommand();
            command.CommandText = "PRAGMA quick_check(1)";
            return command.ExecuteScalar() is "ok";
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase)
        {
            return false;
        }
    }

    static SqliteConnection Connect(string file)
    {
        var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        return connection;
    }
}
