using Microsoft.Data.Sqlite;

namespace Wendlow.Server;

/// The file that holds the world, and its daily copies. Should the file be damaged, yesterday's world is better than none.
sealed class WorldFile(string folder, TimeProvider clock, Action<string> warn)
{
    static readonly TimeSpan CopyAge = TimeSpan.FromDays(1);
    static readonly string[] Endings = ["", "-wal", "-shm"];

    readonly string _file = Path.Combine(folder, "world.db");

    /// The newest first. The names tell the order, since dates may come from a wrong clock.
    readonly string[] _copies = [.. new[] { "copy", "copy-2", "copy-3", "copy-4" }.Select(name => Path.Combine(folder, $"world.{name}.db"))];

    public Documents Open()
    {
        var condition = Inspection.Of(_file);
        var copy = condition == Condition.Whole ? null : Array.Find(_copies, IsWhole);
        if (condition is Condition.Flawed or Condition.Broken || copy != null) Rescue(condition, copy);
        return new(_file);
    }

    public void CopyDaily()
    {
        try
        {
            if (!File.Exists(_copies[0]) || (clock.GetUtcNow() - File.GetLastWriteTimeUtc(_copies[0])).Duration() >= CopyAge || !IsWhole(_copies[0])) Copy();
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            warn($"The world was not copied today: {e.Message}");
        }
    }

    static bool IsWhole(string file) => Inspection.Of(file) == Condition.Whole;

    /// A free name beside the file, on which work can fail without harm.
    static string Draft(string file)
    {
        foreach (var ending in Endings) File.Delete($"{file}.new{ending}");
        return file + ".new";
    }

    static JsonObject? Parse(string json)
    {
        try
        {
            // Counting makes it read the names, which may stand twice.
            return JsonNode.Parse(json) is JsonObject { Count: >= 0 } document ? document : null;
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            return null;
        }
    }

    /// Only a whole world pushes the older copies back, and a damaged one of them goes before the oldest does.
    void Copy()
    {
        var draft = Draft(_copies[0]);
        try
        {
            using (var connection = Inspection.Connect(_file))
            using (var command = connection.CreateCommand())
            {
                command.CommandText = "VACUUM INTO $file";
                command.Parameters.AddWithValue("$file", draft);
                command.ExecuteNonQuery();
            }
            if (!IsWhole(draft)) return;
            File.SetLastWriteTimeUtc(draft, clock.GetUtcNow().UtcDateTime);
            for (var place = _copies.SkipLast(1).TakeWhile(IsWhole).Count(); place > 0; place--) File.Move(_copies[place - 1], _copies[place], true);
            File.Move(draft, _copies[0], true);
        }
        finally
        {
            File.Delete(draft);
        }
    }

    /// The new file is ready before the old one is touched, and the old one is kept.
    void Rescue(Condition condition, string? copy)
    {
        var draft = Draft(_file);
        DateTimeOffset? copied = copy == null ? null : File.GetLastWriteTimeUtc(copy);
        if (condition != Condition.Flawed && copy != null) File.Copy(copy, draft);
        using (var documents = new Documents(draft))
            documents.Together(() =>
            {
                var setBack = condition == Condition.Flawed ? Mend(documents, copy) : Rows(copy).Where(IsPlayer).Select(row => row.Id).ToList();
                foreach (var player in setBack) RecoveryApi.NoteLoss(documents, player, copied);
                return 0;
            });
        var aside = $"{_file}.damaged-{clock.GetUtcNow():yyMMddHHmmssfff}";
        foreach (var ending in Endings.Where(ending => File.Exists(_file + ending))) File.Move(_file + ending, aside + ending);
        File.Move(draft, _file);
        var source = copy == null ? "nothing" : $"its daily copy of {copied:yyyy-MM-dd}";
        warn($"The world's file was {condition.ToString().ToLowerInvariant()}; what was left of it is now {Path.GetFileName(aside)}. "
            + $"{(condition == Condition.Flawed ? "What was damaged" : "The world")} goes on from {source}.");
    }

    /// Sound documents stay, damaged ones come from the copy. Without one there, a wrong letter is better than no journey.
    /// Gives the players who were set back.
    List<string> Mend(Documents documents, string? copy)
    {
        var older = Rows(copy).ToDictionary(row => (row.Collection, row.Id));
        var setBack = new List<string>();
        foreach (var row in Rows(_file))
        {
            var spare = row.IsSound ? null : older.GetValueOrDefault((row.Collection, row.Id));
            if (Parse((spare ?? row).Json) is { } document) documents.Put(row.Collection, row.Id, document);
            if (spare != null && IsPlayer(row)) setBack.Add(row.Id);
        }
        return setBack;
    }

    static IEnumerable<StoredRow> Rows(string? file) => file == null ? [] : Inspection.Rows(file);

    static bool IsPlayer(StoredRow row) => row.Collection == Accounts.Players;
}
