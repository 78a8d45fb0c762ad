/*
 * Follows the player's document from a change in memory to the database of a test service. A
 * change is announced with SetDirty or through UserName and goes up after ten seconds, with a
 * direct SaveToBackend, or when the window closes. A Traveller is one player's game, Play lets its
 * time pass, and StoredName reads what the service has kept. A Line between the two counts the
 * uploads and loses, slows or refuses calls.
 */
using Tests.Service;
using Wendlow;

namespace Tests.Backend;

/// What a player does is kept, whatever happens to the line, the window or the service.
public class DocumentTests
{
    /// <summary>
    /// Asked for at each use, because a new start or another account puts a different document in
    /// its place.
    /// </summary>
    static WendlowUserData Document => WendlowUserDataManager.Data;

    /// <summary>
    /// Evaluated only when it is counted, so it sees the calls made up to that moment and not those
    /// at the time of asking.
    /// </summary>
    static IEnumerable<string> Uploads(Line line) => line.Calls.Where(call => call == "POST player-data");

    [Fact]
    public async Task A_change_stands_in_the_database_ten_seconds_later_or_when_the_window_closes()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world).Start();
        Assert.Matches("^Trailmoor[1-9][0-9]{3}$", anna.StoredName());

        Document.Username = "Anna";
        WendlowUserDataManager.SetDirty().Forget();
        // After 9 seconds nothing has been sent; 2.1 more make 11.1, which is past the ten.
        anna.Play(9);
        Assert.NotEqual("Anna", anna.StoredName());
        anna.Play(2.1f);
        Assert.Equal("Anna", anna.StoredName());

        // No SetDirty follows, so only leaving can bring this name to the service.
        Document.Username = "Nobody said that this has changed";
        anna.Leave();
        anna.Play(0);
        Assert.Equal("Nobody said that this has changed", anna.StoredName());
    }

    [Fact]
    public async Task Later_changes_do_not_put_the_upload_off_and_a_clean_document_stays_at_home()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        line.Calls.Clear();

        // Four changes, 2.8 seconds apart, take 11.2 seconds. The ten run from the first one, so
        // the upload already finds "Anna", which was set at 8.4. If each change began the count
        // anew, nothing would be stored yet.
        foreach (var name in new[] { "A", "An", "Ann", "Anna" })
        {
            WendlowUserDataManager.UserName = name;
            anna.Play(2.8f);
        }
        Assert.Equal("Anna", anna.StoredName());

        App.Tell(focused: false, paused: false);
        anna.Play(60);
        // Looking away and another minute add no upload, because nothing has changed since the
        // last one.
        Assert.Single(Uploads(line));
    }

    [Theory]
    [InlineData(Fault.ErrorStatus)]
    [InlineData(Fault.CallIsLost)]
    [InlineData(Fault.AnswerIsLost)]
    public async Task An_upload_that_fails_is_repeated_until_it_arrives(Fault fault)
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        var failures = 0;
        // Counts every upload, the good one included: five fail and the sixth arrives. The count
        // is changed outside the loop's thread, hence Interlocked here and Volatile below.
        line.Faults = call => call == "POST player-data" && Interlocked.Increment(ref failures) <= 5 ? fault : Fault.None;

        Document.Username = "Anna";
        anna.Loop.StepUntil(() => Volatile.Read(ref failures) == 6 && !anna.Loop.WorksOutside, 180);
        // Time for a seventh upload to show itself, which must not come once the sixth has been
        // confirmed.
        anna.Play(40);

        Assert.Equal("Anna", anna.StoredName());
        Assert.Equal(6, failures);
    }

    [Fact]
    public async Task A_change_that_is_taken_back_after_a_lost_answer_is_taken_back_at_the_service_too()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        var name = Document.Username;

        // The service stores "Anna", but the game hears nothing and takes the upload for failed.
        line.Faults = _ => Fault.AnswerIsLost;
        Document.Username = "Anna";
        anna.Loop.Run(async () => Assert.False(await WendlowUserDataManager.SaveToBackend(true)));
        Assert.Equal("Anna", anna.StoredName());
        line.Faults = _ => Fault.None;
        // After more than a second the service takes a call with an equal signature for a repeat, so the next upload needs one of its own.
        world.Clock.Offset = TimeSpan.FromSeconds(2);
        // This is the name the game last knew to be stored, so a comparison with that state alone
        // would find nothing to send and leave "Anna" at the service.
        Document.Username = name;
        anna.Play(12);

        Assert.Equal(name, anna.StoredName());
    }

    [Fact]
    public async Task What_changes_while_the_service_is_away_arrives_when_it_is_back()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world).Start();
        anna.WaitFor(world.Stop);

        Document.Username = "Anna";
        // Long enough for the first upload to fail while nobody answers; the change must stay
        // pending until the service runs again.
        anna.Play(40);
        anna.WaitFor(world.Run);
        anna.Play(12);

        Assert.Equal("Anna", anna.StoredName());
    }

    [Fact]
    public async Task Uploads_go_one_after_the_other_and_the_last_state_wins()
    {
        await using var world = await World.Start();
        using var line = new Line(world);
        using var anna = new Traveller(world, line).Start();
        line.Calls.Clear();
        line.Faults = _ => Fault.Slow;

        var saves = Enumerable.Range(0, 4).Select(i =>
        {
            Document.Username = $"Anna {i}";
            // ToArray starts the four saves once, in order; without it each look at the sequence
            // would start them again.
            return WendlowUserDataManager.SaveToBackend(true);
        }).ToArray();
        // Set after the last request and still stored, so the waiting upload takes the document as
        // it is when it leaves. The first upload is under way, and the other three requests share
        // the second.
        Document.Username = "Anna";
        anna.Loop.StepUntil(() => saves.All(it => it.IsCompleted));

        Assert.All(saves, it => Assert.True(it.Result));
        Assert.Equal("Anna", anna.StoredName());
        Assert.Equal(2, Uploads(line).Count());
    }

    [Fact]
    public async Task Nothing_is_uploaded_between_a_change_of_account_and_the_next_load()
    {
        await using var world = await World.Start();
        string anna;
        using (var traveller = new Traveller(world, machine: "desk").Start())
        {
            anna = WendlowUserDataManager.PlayerID;
            Document.Username = "Anna";
            // With cloud false the account is tied to the player of this machine; with cloud true,
            // as on the laptop below, the machine takes over the player of the account.
            traveller.Loop.Run(() => WendlowUserDataManager.ConnectToAccount(SocialConnectProviderType.Discord, "anna's account", cloud: false));
            traveller.Leave();
        }
        using var line = new Line(world);
        using (var laptop = new Traveller(world, line, "laptop").Start())
        {
            var guest = WendlowUserDataManager.PlayerID;
            Document.Username = "Guest";
            laptop.Loop.Run(() => WendlowUserDataManager.ConnectToAccount(SocialConnectProviderType.Discord, "anna's account", cloud: true));
            Assert.Equal(anna, WendlowUserDataManager.PlayerID);
            line.Calls.Clear();

            // The player id is already Anna's while the document in memory is still the guest's.
            // An upload now would write the guest's state over hers, so neither the timer nor
            // leaving may send anything.
            Document.Username = "Too late";
            WendlowUserDataManager.SetDirty().Forget();
            laptop.Play(60);
            laptop.Leave();

            Assert.Empty(line.Calls);
            Assert.Equal(("Anna", "Guest"), (laptop.StoredName(anna), laptop.StoredName(guest)));
        }
        // The next start loads the document that belongs to the new id, and from then on the two
        // agree again.
        using var again = new Traveller(world, line, "laptop").Start();
        Assert.Equal((anna, "Anna"), (WendlowUserDataManager.PlayerID, Document.Username));
    }
}
