using Tests.Service;
using Wendlow;

namespace Tests.Backend;

/// What a player does is kept, whatever happens to the line, the window or the service.
public class DocumentTests
{
    [Fact]
    public async Task A_change_stands_in_the_database_ten_seconds_later_or_when_the_window_closes()
    {
        await using var world = await World.Start();
        using var anna = new Traveller(world).Start();
        Assert.Matches("^Trailmoor[1-9][0-9]{3}$", anna.StoredName());

        WendlowUserDataManager.Data.Username = "Anna";
        WendlowUserDataManager.SetDirty();
        anna.Play(10);
        Assert.Equal("Anna", anna.StoredName());

        WendlowUserDataManager.Data.Username = "Nobody said that this has changed";
        anna.Leave();
        Assert.Equal("Nobody said that this has changed", anna.StoredName());
    }
}
