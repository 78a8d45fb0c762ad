/*
 * Checks the two things a start settles with the service: the player, who is tied to the machine,
 * and the time, which the game then carries on by itself. The tests change the clock of the
 * service, stop it or give the game a wrong key, and then read OlvixApi. Sleep feigns a pause of
 * the computer, after which the time has to be asked for again.
 */
using Tests.Service;
using Wendlow;

namespace Tests.Backend;

/// Who plays, and what time it is for everybody.
public class IdentityTests
{
    /// <summary>
    /// Real time passes while a test runs, so times are compared with a minute to spare; the
    /// offsets differ by whole days and can't be confused.
    /// </summary>
    static readonly TimeSpan Near = TimeSpan.FromMinutes(1);

    [Fact]
    public async Task The_next_start_on_a_machine_finds_the_same_player_and_another_machine_a_new_one()
    {
        await using var world = await World.Start();

        // The traveller is disposed before the id is used, so a second call with the same machine
        // is a true second start that knows only what was stored.
        string PlayerOn(string machine)
        {
            using var traveller = new Traveller(world, machine: machine).Start();
            return OlvixApi.PlayerID;
        }

        var anna = PlayerOn("desk");
        Assert.Matches("^[0-9a-f]{24}$", anna);
        Assert.Equal(anna, PlayerOn("desk"));
        Assert.NotEqual(anna, PlayerOn("laptop"));
    }

    [Fact]
    public async Task Time_is_that_of_the_service_also_after_the_computer_has_slept()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world);
        // Nobody has told the time yet.
        Assert.Equal(DateTime.UtcNow, OlvixApi.AssumedBackendTime, Near);

        world.Clock.Offset = TimeSpan.FromDays(3);
        anna.Start();
        Assert.Equal(DateTime.UtcNow.AddDays(3), OlvixApi.AssumedBackendTime, Near);
        // An hour of play moves the assumed time by an hour, without any change of the service's
        // clock being needed.
        anna.Play(3600);
        Assert.Equal(DateTime.UtcNow.AddDays(3).AddHours(1), OlvixApi.AssumedBackendTime, Near);

        // The clock jumps on while the computer sleeps, and the game can learn of the jump only by
        // asking again.
        world.Clock.Offset = TimeSpan.FromDays(5);
        Sleep();
        anna.Play(10);
        Assert.Equal(DateTime.UtcNow.AddDays(5), OlvixApi.AssumedBackendTime, Near);

        // While nobody answers, the last known offset of five days stays in use. The question
        // remains open, so once the service is back the seven days are learned without another
        // sleep.
        anna.WaitFor(world.Stop);
        Sleep();
        anna.Play(10);
        Assert.Equal(DateTime.UtcNow.AddDays(5), OlvixApi.AssumedBackendTime, Near);
        world.Clock.Offset = TimeSpan.FromDays(7);
        anna.WaitFor(world.Run);
        anna.Play(10);
        Assert.Equal(DateTime.UtcNow.AddDays(7), OlvixApi.AssumedBackendTime, Near);
    }

    [Fact]
    public async Task A_start_without_a_service_tells_the_player_and_goes_on_when_it_answers()
    {
        await using var world = await World.Start();
        await world.Stop();
        using var anna = new Traveller(world);
        var told = new List<string>();
        SystemMonitoring.OnStatusReceived += async (code, _, isNetworkRelated, _) =>
        {
            told.Add($"{code} {isNetworkRelated}");
            // The third report starts the service, so the try after it succeeds and Start returns.
            // Without this the start would go on trying.
            if (told.Count == 3)
                await Game.Outside(Task.Run(world.Run));
        };

        anna.Start();

        Assert.Equal(["API-E31 True", "API-E31 True", "API-E31 True"], told);
        Assert.NotEqual("N/A", OlvixApi.PlayerID);
    }

    [Fact]
    public async Task A_start_that_the_service_refuses_fails()
    {
        await using var world = await World.Start();
        using var loop = new GameLoop();

        // A service that answers with a refusal is not one that is away: the error comes out at
        // once instead of being tried again, and no half-begun player is left behind.
        loop.Run(() => Assert.ThrowsAsync<ServiceException>((world.Connection with { FirstSalt = "wrong" }).InitPlayerData));

        Assert.False(OlvixApi.Online || OlvixApi.Initialized || WendlowUserDataManager.HasData);
    }

    /// The clock on the wall is eight hours further, and the game has played for only a second of them.
    static void Sleep()
    {
        // The first beat sets the time from which the second is measured; the gap between eight
        // hours on the clock and one second of play is what gives the sleep away.
        App.Beat(DateTimeOffset.UnixEpoch, 0);
        App.Beat(DateTimeOffset.UnixEpoch.AddHours(8), 1);
    }
}
