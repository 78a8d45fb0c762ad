using Microsoft.Data.Sqlite;

namespace Wendlow.Server;

/// The file that holds the world, and its daily copies. Should the file be damaged, yesterday's world is better than none.
sealed class WorldFile(string folder, TimeProvider clock, Action<string> warn)
{
    static readonly TimeSpan CopyAge = TimeSpan.FromDays(1);
    static readonly string[] Endings = ["", "-wal", "-shm"];

    readonly string _file = Path.Combine(folder, "world.db");
    readonly Lock _forgetting = new();

    /// The newest first. The names tell the order, since dates may come from a wrong clock.
    readonly string[] _copies = [.. new[] { "copy", "copy-2", "copy-3", "copy-4" }.Select(name => Path.Combine(folder, $"world.{name}.db"))];

    /// A line for each player who has asked to be forgotten, with her id, and one for each of her installations, as `RecoveryApi.NoteOf` names it.
    /// The copies still hold her.
    string Forgotten => _file + ".forgotten";

    /// One at a time, or deletions at the same moment write over each other's lines.
    public void Forget(string id)
    {
        lock (_forgetting) File.AppendAllLines(Forgotten, [id]);
    }

    /// While a guard against viruses holds the file, SQLite opens it for reading only. It waits a second or two itself, so a few tries are enough.
    public Documents Open() => FileErrors.Patiently(OpenNow, e => DatabaseErrors.FaultOf(e) == StorageFault.NotWritable, retries: 2);

    Documents OpenNow()
    {
        var condition = Inspection.Of(_file);
        var copy = condition == Condition.Whole ? null : Array.Find(_copies, IsWhole);
        if (condition is Condition.Flawed or Condition.Broken || copy != null)
            Rescue(condition, copy);
        return new(_file);
    }

    public void CopyDaily()
    {
        try
        {
            if (!File.Exists(_copies[0]) || (clock.GetUtcNow() - File.GetLastWriteTimeUtc(_copies[0])).Duration() >= CopyAge || !IsWhole(_copies[0]))
                Copy();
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
        foreach (var ending in Endings)
            File.Delete($"{file}.new{ending}");
        return file + ".new";
    }

    static JsonObject? Parse(string json)
    {
        try
        {
            // Members are only read when somebody asks for them. Counting does, and fails if a name stands there twice.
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
            var condition = Inspection.Of(draft);
            if (condition is Condition.Flawed or Condition.Broken)
                warn("The world was not copied today: its file is damaged. The next start mends it.");
            if (condition != Condition.Whole)
                return;
            File.SetLastWriteTimeUtc(draft, clock.GetUtcNow().UtcDateTime);
            for (var place = _copies.SkipLast(1).TakeWhile(IsWhole).Count(); place > 0; place--)
                PrivateFiles.Move(_copies[place - 1], _copies[place]);
            PrivateFiles.Move(draft, _copies[0]);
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
        if (condition != Condition.Flawed && copy != null)
            File.Copy(copy, draft);
        string outcome;
        using (var documents = new Documents(draft))
            outcome = documents.Together(() =>
            {
                var told = condition == Condition.Flawed ? Mend(documents, copy, copied) : SetBack(documents, copy, copied);
                if (File.Exists(Forgotten))
                    File.ReadAllLines(Forgotten).ToList().ForEach(new AccountDeletion(documents, clock).Forget);
                return told;
            });
        var aside = $"{_file}.damaged-{clock.GetUtcNow():yyMMddHHmmssfff}";
        foreach (var ending in Endings.Where(ending => File.Exists(_file + ending)))
            PrivateFiles.Move(_file + ending, aside + ending);
        PrivateFiles.Move(draft, _file);
        warn($"The world's file was {condition.ToString().ToLowerInvariant()}; what was left of it is now {Path.GetFileName(aside)}. {outcome}");
    }

    /// Everybody in the copy will be told. Returns the outcome for the log.
    static string SetBack(Documents documents, string? copy, DateTimeOffset? copied)
    {
        foreach (var player in Rows(copy).Where(IsPlayer))
            RecoveryApi.NoteLoss(documents, player.Id, copied);
        return copy == null ? "The world goes on from nothing." : $"The world goes on from its daily copy of {copied:yyyy-MM-dd}.";
    }

    /// Damaged documents come from the copy; without one there, a wrong letter is better than no journey. Returns the outcome for the log.
    string Mend(Documents documents, string? copy, DateTimeOffset? copied)
    {
        var older = Rows(copy).ToDictionary(row => (row.Collection, row.Id));
        var fates = new List<string>();
        // The damaged ones come last, or an older note of a loss would cover the new one.
        foreach (var row in Rows(_file).OrderBy(row => !row.IsSound))
        {
            var spare = row.IsSound ? null : older.GetValueOrDefault((row.Collection, row.Id));
            if (Parse((spare ?? row).Json) is not { } document)
            {
                fates.Add("lost");
                continue;
            }
            documents.Put(row.Collection, row.Id, document);
            if (row.IsSound)
                continue;
            fates.Add(spare == null ? "kept for want of a copy" : $"taken from the daily copy of {copied:yyyy-MM-dd}");
            if (!IsPlayer(row))
                continue;
            if (spare == null)
                RecoveryApi.NoteFlaw(documents, row.Id);
            else RecoveryApi.NoteLoss(documents, row.Id, copied);
        }
        return fates.Count == 0 ? "No document was damaged."
            : $"Damaged documents: {string.Join(", ", fates.CountBy(fate => fate).Select(fate => $"{fate.Value} {fate.Key}"))}.";
    }

    static IEnumerable<StoredRow> Rows(string? file) => file == null ? [] : Inspection.Rows(file);

    static bool IsPlayer(StoredRow row) => row.Collection == Accounts.Players;
}
