/*
 * Checks that a world's time goes on from where it was when the computer's clock is moved between
 * two starts. World.RunAgain stops the service and starts it with a new clock whose offset is
 * shifted.
 */
using Wendlow.Server;

namespace Tests.Service;

public sealed class WorldClockTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task The_worlds_time_goes_on_when_the_computers_goes_back(bool fromBeforeItWasKept)
    {
        await using var world = await World.Start(others: new(Seed: 7), ahead: TimeSpan.FromDays(40));
        await world.Caller().Get("time");
        var last = world.Clock.GetUtcNow();
        await world.Stop();
        // Without this document the world has to find its last time in something else that it has
        // stored.
        if (fromBeforeItWasKept)
            using (var documents = new Documents(world.Database))
                documents.Delete("clock", "last");
        await world.RunAgain(TimeSpan.FromDays(-40));
        Assert.InRange(world.Clock.GetUtcNow(), last.AddMinutes(-3), last.AddMinutes(3));
    }

    /// Otherwise the dates that she has stored by then would stop her quests and passes for weeks.
    [Fact]
    public async Task A_start_with_a_clock_that_is_ahead_counts_also_when_it_is_killed_at_once()
    {
        await using var world = await World.Start(ahead: TimeSpan.FromDays(70));
        // The service is still running here, so what the new clock reads was stored without any
        // orderly stop.
        using var documents = new Documents(world.Database);
        var next = new WorldClock();
        next.GoOn(documents);
        Assert.InRange(next.GetUtcNow(), world.Clock.GetUtcNow().AddMinutes(-3), world.Clock.GetUtcNow());
    }

    [Fact]
    public async Task One_start_in_a_far_year_leaves_the_world_where_it_was()
    {
        var far = TimeSpan.FromDays(72 * 365);
        await using var world = await World.Start(others: new(Seed: 7));
        var time = world.Clock.GetUtcNow();
        // The leap forward comes first, then the way back. Both results are measured against the
        // time before either, so an error cannot add up unseen.
        foreach (var moved in new[] { far, -far })
        {
            await world.RunAgain(moved);
            await world.Caller().Get("time");
            Assert.InRange(world.Clock.GetUtcNow(), time, time.AddMinutes(3));
        }
    }
}
