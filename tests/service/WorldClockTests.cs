using Wendlow.Server;

namespace Tests.Service;

public sealed class WorldClockTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task TheWorldsTimeGoesOnWhenTheComputersGoesBack(bool fromBeforeItWasKept)
    {
        await using var world = await World.Start(others: new(Seed: 7), ahead: TimeSpan.FromDays(40));
        await world.Caller().Get("time");
        var last = world.Clock.GetUtcNow();
        await world.Stop();
        if (fromBeforeItWasKept)
            using (var documents = new Documents(world.Database))
                documents.Delete("clock", "last");
        await world.RunAgain(TimeSpan.FromDays(-40));
        Assert.InRange(world.Clock.GetUtcNow(), last.AddMinutes(-3), last.AddMinutes(3));
    }
}
