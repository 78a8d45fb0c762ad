using Tests.Service;
using Tests.Startup;
using Wendlow;
using Wendlow.Content;
using Wendlow.Server;
using Fault = Tests.Backend.Fault;

namespace Tests.Safekeeping;

/// While saving fails the player knows it and why, and afterwards nothing is missing.
public sealed class UnsavedTests : WholeGame
{
    const string Notice = "Your progress is not being saved";

    public UnsavedTests()
    {
        foreach (var words in new[] { "could not be saved", "Still error from", "Kolvane:", "could not be read" })
            ExpectError(words);
    }

    [Theory]
    [InlineData("PRAGMA max_page_count = 1", "PRAGMA max_page_count = 1000000", "The disk is full.")]
    [InlineData("PRAGMA query_only = 1", "PRAGMA query_only = 0", "The game's folder is read-only.")]
    [InlineData(null, null, "The game cannot reach its service.")]
    public void A_notice_names_the_cause_and_quitting_asks_until_all_is_saved(string? trouble, string? cure, string cause)
    {
        BeginAtHome();
        Reported();
        WaitFor(world => trouble == null ? world.Stop() : Tell(world, trouble));
        Rename("Anna");
        Player.WaitFor(Notice);
        Player.WaitFor(cause);

        App.AskToQuit();
        Player.WaitFor("Not saved yet");
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.WaitFor(text => text.Contains("is lost") && text.Contains(cause));
        Player.Tap("Stay");
        Player.WaitFor(Notice);

        WaitFor(world => cure == null ? world.Run() : Tell(world, cure));
        Loop.StepUntil(() => Scene.First<UnsavedNotice>(hidden: false) == null);
        Assert.Equal("Anna", StoredName());
        Assert.False(App.IsQuitting);
        App.AskToQuit();
        Loop.StepUntil(() => App.Over);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Asked_at_the_first_failure_she_may_quit_anyway_or_wait_until_it_is_saved(bool waits)
    {
        BeginAtHome();
        Reported();
        WaitFor(world => Tell(world, "PRAGMA query_only = 1"));
        Rename("Anna");

        App.AskToQuit();
        Player.WaitFor("Not saved yet");
        if (waits)
            WaitFor(world => Tell(world, "PRAGMA query_only = 0"));
        else
            Player.Tap("Quit anyway");
        Loop.StepUntil(() => App.Over);

        Assert.Equal(waits, StoredName() == "Anna");
    }

    [Fact]
    public void With_nothing_to_save_a_silent_service_keeps_nobody()
    {
        using var line = BeginOnBadLine(() => false, "none");
        Player.WaitFor("Roll");
        // By then all is saved.
        Player.Wait(35);
        line.Faults = _ => Fault.Silent;

        App.AskToQuit();
        Loop.StepUntil(() => App.Over, limit: 2);
    }

    [Fact]
    public void The_back_key_stays_also_when_a_lesson_lies_below_the_question()
    {
        Begin();
        Loop.StepUntil(() => Scene.First<OnboardingOverlay>() is { Cover: { Blocks: true, Alpha: 1 } }, limit: 300);
        WaitFor(world => Tell(world, "PRAGMA query_only = 1"));
        Rename("Anna");
        App.AskToQuit();
        Player.WaitFor("Not saved yet");
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => !Player.Sees("Not saved yet"), limit: 5);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_hiccup_the_back_key_asks_as_always(bool isOverBefore)
    {
        BeginAtHome();
        Reported();
        WaitFor(world => Tell(world, "PRAGMA query_only = 1"));
        Rename("Anna");
        Loop.StepUntil(() => WendlowUserDataManager.SaveFailure != null);
        if (isOverBefore)
            WaitFor(world => Tell(world, "PRAGMA query_only = 0"));

        Player.Strike(Key.Escape);
        if (!isOverBefore)
        {
            Player.WaitFor("Not saved yet");
            WaitFor(world => Tell(world, "PRAGMA query_only = 0"));
        }

        Player.WaitFor(Terms.Get("QuitGameMessage"));
        Assert.False(App.IsQuitting);
        Assert.Equal("Anna", StoredName());
    }

    [Fact]
    public void Preferences_that_cannot_be_written_are_written_when_they_can()
    {
        BeginAtHome();
        var folder = Path.Combine(Files.Data, "preferences");
        Player.Wait(2);
        Preferences.Device.Dispose();
        Preferences.Player.Dispose();
        Directory.Move(folder, folder + "-away");
        File.WriteAllText(folder, "in the way");

        Preferences.Device.Set("key", "worth much");
        WaitForDisk(() => Player.Sees(Notice));
        App.AskToQuit();
        Player.WaitFor(text => text.Contains("is lost") && text.Contains("read-only"));
        Player.Tap("Stay");
        File.Delete(folder);
        WaitForDisk(() => !Player.Sees(Notice));

        Assert.Contains("worth much", File.ReadAllText(Path.Combine(folder, "device.json")));

        void WaitForDisk(Func<bool> done) => Loop.StepUntil(done, 3600);
    }

    [Fact]
    public void A_start_on_a_full_disk_names_cause_and_folder_and_goes_on_by_itself()
    {
        var isFull = true;
        ExpectError("The disk is full");
        Begin(() => isFull ? throw new StorageException(StorageFault.DiskFull, "world", new IOException()) : Connect());
        Player.WaitFor(text => text.Contains("The disk is full.") && text.Contains(Files.Data));
        Player.Wait(5);

        isFull = false;

        Player.WaitFor("Roll");
    }

    static Task Tell(World world, string pragma)
    {
        world.Documents.Run(pragma);
        return Task.CompletedTask;
    }

    /// The document grows, so that it needs room on the disk.
    static void Rename(string name)
    {
        WendlowUserDataManager.Data.Username = name;
        WendlowUserDataManager.Data.AppleAccessToken = new('x', 200_000);
        WendlowUserDataManager.SetDirtyState(true).Forget();
    }

    string? StoredName()
    {
        using var documents = new Documents(Database);
        return (string?)documents.Get("player", OlvixApi.PlayerID)!["Username"];
    }
}
