using Tests.Service;
using Tests.Startup;
using Wendlow;

namespace Tests.Safekeeping;

/// The service that runs alone for guests ends, while the host's own game stands open.
public sealed class StoppedServiceTests : WholeGame
{
    [Fact]
    public void Her_own_game_goes_on_with_the_world()
    {
        foreach (var words in new[] { "could not be saved", "Still error from", "Kolvane:", "could not be read" })
            ExpectError(words);
        BeginAtHome();
        Reported();
        var folder = "";
        WaitFor(world =>
        {
            folder = world.Folder;
            return Task.CompletedTask;
        });
        using var own = new HomeWorld(folder);
        SaveAndBegin(own.Connect);
        Player.WaitFor("Roll");

        WaitFor(async world =>
        {
            await world.Stop();
            while (!await IsServed(world))
                await Task.Delay(100);
        });
        WendlowUserDataManager.Data.Username = "Anna";

        // The first call may still go to the service that has ended.
        Loop.Run(async () =>
        {
            while (!await WendlowUserDataManager.SaveToBackend(true))
                await Game.Seconds(1);
        });
    }

    static async Task<bool> IsServed(World world)
    {
        try
        {
            using var answer = await world.Http.GetAsync(world.Connection.Address);
            return true;
        }
        catch (HttpRequestException)
        {
            return false;
        }
    }
}
