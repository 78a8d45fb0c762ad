namespace Tests.Storage;

public sealed class PreferencesTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("preferences-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void The_next_start_finds_every_value_as_it_was()
    {
        Play(_ =>
        {
            Preferences.Device.Set("whole", 7);
            Preferences.Device.Set("small", 0.1f);
            Preferences.Device.Set("round", 1f);
            Preferences.Device.Set("date", "2025-01-05T13:45:00Z");
            Preferences.Device.Set("empty", "");
            Preferences.Device.Set("gone", "soon");
            Preferences.Device.Set("gone", null);
        });
        Play(_ =>
        {
            Assert.Equal(7, Preferences.Device.Int("whole"));
            Assert.Equal(0.1f, Preferences.Device.Float("small"));
            Assert.Equal(1f, Preferences.Device.Float("round"));
            Assert.Equal("2025-01-05T13:45:00Z", Preferences.Device.Text("date"));
            Assert.True(Preferences.Device.Has("empty"));
            Assert.False(Preferences.Device.Has("gone"));
            Assert.Equal(-1, Preferences.Device.Int("date", -1));
            Assert.Null(Preferences.Device.Text("whole"));
        });
    }

    [Fact]
    public void Each_player_has_values_of_her_own()
    {
        Play(_ =>
        {
            Preferences.UsePlayer("anna");
            Preferences.Player.Set("seen", 1);
            Preferences.UsePlayer("ben");
            Assert.False(Preferences.Player.Has("seen"));
            Preferences.Player.Set("seen", 2);
        });
        Play(_ =>
        {
            Preferences.UsePlayer("anna");
            Assert.Equal(1, Preferences.Player.Int("seen"));
            Preferences.Player.Clear();
            Preferences.UsePlayer("ben");
            Assert.Equal(2, Preferences.Player.Int("seen"));
        });
    }

    [Fact]
    public void Changes_are_on_the_disk_after_a_second_without_anybody_saving()
    {
        Play(loop =>
        {
            Preferences.Device.Set("key", "worth much");
            loop.Run(() => Game.Seconds(1.1f));
            var file = Path.Combine(_folder.FullName, "preferences", "device.json");
            Assert.True(SpinWait.SpinUntil(() => File.Exists(file), 5000));
            Assert.Contains("worth much", File.ReadAllText(file));
        });
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"key\": \"wor")]
    [InlineData("[1, 2]")]
    public void A_damaged_file_is_set_aside_and_its_copy_read(string text)
    {
        var lines = new List<LogLine>();
        Play(_ => Preferences.Device.Set("key", "old"));
        var file = Stored().MinBy(it => it.Length)!;
        File.WriteAllText(file, text);
        Play(loop =>
        {
            loop.Logged += lines.Add;
            Assert.Equal("old", Preferences.Device.Text("key"));
        });
        Assert.Equal(LogLevel.Error, Assert.Single(lines).Level);
        Assert.Contains("old", File.ReadAllText(file));
        Assert.Contains(Stored(), aside => aside != file && File.ReadAllText(aside) == text);

        foreach (var copy in Stored())
            File.WriteAllText(copy, text);
        Play(_ =>
        {
            Assert.False(Preferences.Device.Has("key"));
            Preferences.Device.Set("key", "new");
        });
        Play(_ => Assert.Equal("new", Preferences.Device.Text("key")));
    }

    [Fact]
    public void Nothing_is_forgotten_while_another_program_holds_the_files()
    {
        Play(_ => Preferences.Device.Set("key", "old"));
        var holders = Stored().Select(file => new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None)).ToArray();
        Play(_ => Assert.Throws<IOException>(() => Preferences.Device));
        holders[1].Dispose();
        Play(_ => Assert.Equal("old", Preferences.Device.Text("key")));
        holders[0].Dispose();
        Play(_ => Assert.Equal("old", Preferences.Device.Text("key")));
    }

    string[] Stored() => Directory.GetFiles(_folder.FullName, "*", SearchOption.AllDirectories);

    void Play(Action<GameLoop> game)
    {
        using var loop = new GameLoop();
        Files.Data = _folder.FullName;
        game(loop);
    }
}
