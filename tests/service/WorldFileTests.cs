/*
 * Damages the database of a world in various ways and checks what is recovered from its daily
 * copies. Store and Score open the world, use it and close it again, so each call is a start at
 * which damage is found and mended. PlayADay moves the clock, stores a score and makes a copy, so
 * the score tells which copy a value came from. Folder, clock and warnings are shared within one
 * test.
 */
using Wendlow.Server;

namespace Tests.Service;

/// The copies of a world, and what is taken from them.
public sealed class WorldFileTests : IDisposable
{
    /// <summary>
    /// Two of these keep the file's length: one breaks the JSON, the other leaves it readable but
    /// misspells the field, which only a check of the content can notice.
    /// </summary>
    static readonly Dictionary<string, Action<string>> Mishaps = new()
    {
        ["emptied"] = file => File.WriteAllBytes(file, []),
        ["deleted"] = File.Delete,
        ["halved"] = Damage.Halve,
        ["without rows"] = file => Damage.Run(file, "DELETE FROM documents"),
        ["no JSON"] = file => Damage.Replace(file, "\"PlayerScore\":", "\"PlayerScore\";"),
        ["a wrong letter"] = file => Damage.Replace(file, "\"PlayerScore\":", "\"PleyerScore\":"),
    };

    readonly string _folder = Directory.CreateTempSubdirectory("world").FullName;
    readonly WorldClock _clock = new();
    readonly List<string> _warnings = [];

    public static TheoryData<string> MishapNames => [.. Mishaps.Keys];

    /// <summary>
    /// Every use makes a new WorldFile, so nothing it remembers is carried from one opening to the
    /// next.
    /// </summary>
    WorldFile World => new(_folder, _clock, _warnings.Add);
    string Database => Path.Combine(_folder, "world.db");
    string NewestCopy => Path.Combine(_folder, "world.copy.db");

    public void Dispose() => Directory.Delete(_folder, true);

    [Theory]
    [MemberData(nameof(MishapNames))]
    public void After_any_mishap_she_has_what_the_copy_holds_and_is_told_its_day(string mishap)
    {
        PlayADay(1);
        // The 2 comes after the copy and exists only in the database that is about to be damaged,
        // so 1 proves that the copy was used.
        Store("anna", 2);
        Mishaps[mishap](Database);

        Assert.Equal(1, Score("anna"));
        using var documents = World.Open();
        Assert.NotNull(documents.Get("losses", "anna")!["Copied"]);
    }

    [Fact]
    public void A_damaged_copy_is_passed_over_and_is_the_first_to_go()
    {
        for (var day = 1; day <= 6; day++)
            PlayADay(day);
        // This halves the copy of day 6. The next copy must push this one out and not the oldest
        // good one.
        Damage.Halve(NewestCopy);
        PlayADay(7);

        var found = new List<int>();
        foreach (var copy in new[] { "copy", "copy-2", "copy-3", "copy-4" })
        {
            File.Delete(Database);
            found.Add(Score("anna"));
            // Each copy is spoiled once it has been read, so the next opening must go one further
            // back. Day 6 is missing from the result, and day 3 is still there.
            Damage.Halve(Path.Combine(_folder, $"world.{copy}.db"));
        }
        Assert.Equal([7, 5, 4, 3], found);
    }

    [Fact]
    public void A_world_that_is_damaged_while_it_runs_is_not_copied()
    {
        PlayADay(1);
        var copy = File.ReadAllBytes(NewestCopy);
        // The 9 leaves valid JSON of the same length, so the damage does not show in the form of
        // the document.
        Damage.Replace(Database, "\"PlayerScore\":1", "\"PlayerScore\":9");
        _clock.Offset += TimeSpan.FromDays(2);

        World.CopyDaily();

        Assert.Equal(copy, File.ReadAllBytes(Assert.Single(Directory.GetFiles(_folder, "*copy*"))));
        Assert.Contains("damaged", Assert.Single(_warnings));
    }

    [Fact]
    public void A_copy_from_the_future_does_not_stop_the_next_ones()
    {
        PlayADay(1);
        // Judged by the file's date alone, no further copy would be due for a year.
        File.SetLastWriteTimeUtc(NewestCopy, DateTime.UtcNow.AddYears(1));
        PlayADay(2);

        File.Delete(Database);
        Assert.Equal(2, Score("anna"));
    }

    [Fact]
    public void A_wrong_byte_sets_back_only_the_document_that_holds_it()
    {
        // Ben's 10 is in the copy and his 11 is not. He must keep 11 although Anna is set back
        // from the damaged 29 to the copied 20.
        Store("ben", 10);
        PlayADay(20);
        Store("ben", 11);
        Store("anna", 21);
        Store("cleo", 31);
        Damage.Replace(Database, "\"PlayerScore\":21", "\"PlayerScore\":29");
        Damage.Replace(Database, "\"PlayerScore\":31", "\"PlayerScore\":39");

        // Cleo is in no copy, and keeps what she has.
        Assert.Equal((20, 11, 39), (Score("anna"), Score("ben"), Score("cleo")));
        Assert.Matches("1 taken from the daily copy of .*, 1 kept", Assert.Single(_warnings));
        using var documents = World.Open();
        Assert.NotNull(documents.Get("losses", "anna")!["Copied"]);
        Assert.Null(documents.Get("losses", "ben"));
        // Cleo's 39 is the altered value. With no copy to take it from, it is kept and marked.
        Assert.True((bool)documents.Get("losses", "cleo")!["Flawed"]!);
        Assert.Single(Directory.GetFiles(_folder, "world.db.damaged-*"));
    }

    /// <summary>
    /// The number chooses which occurrence of her key in the file is misspelt.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_wrong_byte_in_her_key_in_the_table_or_its_index_costs_nothing(int place)
    {
        PlayADay(1);
        Store("anna", 2);
        Damage.Misspell(Database, "playeranna", place);

        Assert.Equal(2, Score("anna"));
        Assert.Contains("No document was damaged", Assert.Single(_warnings));
        using var documents = World.Open();
        // One player, so the misspelt key has not been left behind as a second document.
        Assert.Equal(1, documents.Count(new("player")));
    }

    [Fact]
    public void An_older_file_and_a_change_by_hand_are_no_damage()
    {
        PlayADay(1);
        // A change made through SQL is accepted, unlike bytes altered in the file.
        Damage.Run(Database, "UPDATE documents SET json = json_set(json, '$.PlayerScore', 5)");
        Assert.Equal(5, Score("anna"));
        // Without the seals and their triggers the file must still open, with no warning.
        Damage.Run(Database, "DROP TRIGGER unseal_on_update; DROP TRIGGER unseal_on_delete; DROP TABLE seals");
        Assert.Equal(5, Score("anna"));
        Assert.Empty(_warnings);
    }

    [Fact]
    public void New_settings_do_not_begin_with_a_cache_index_that_the_old_ones_could_have_had() =>
        Assert.InRange(Settings.Load(_folder, _warnings.Add).CacheIndex, 1_000_000, int.MaxValue);

    void PlayADay(int score)
    {
        // More than a day, so that CopyDaily finds a copy due each time.
        _clock.Offset += TimeSpan.FromHours(25);
        Store("anna", score);
        World.CopyDaily();
    }

    void Store(string player, int score)
    {
        // The documents are closed when the method ends, before a test damages or deletes the
        // file.
        using var documents = World.Open();
        documents.Put("player", player, new() { ["Username"] = "Somebody", ["PlayerScore"] = score });
    }

    int Score(string player)
    {
        using var documents = World.Open();
        return (int)documents.Get("player", player)!["PlayerScore"]!;
    }
}
