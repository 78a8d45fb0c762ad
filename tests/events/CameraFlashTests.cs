using Wendlow;

namespace Tests.Events;

public sealed class CameraFlashTests
{
    [Theory]
    [InlineData(1, 3)]
    [InlineData(3, 6)]
    public void One_camera_flashes_at_each_tick_unless_all_are_cooling_down(int cameras, int flashesInSixTicks)
    {
        using var loop = new GameLoop();
        var lights = Enumerable.Range(0, cameras).Select(_ => new Node { Active = false }).ToList();
        var crowd = Scene.Current.Add(new Node2D { Children = [.. lights.Select(light => new CameraFlash { FlashVisual = light })] });
        var flashes = 0;
        while (Game.Time < 33)
        {
            var wasDark = !lights.Exists(light => light.Active);
            loop.Step();
            if (wasDark && lights.Exists(light => light.Active))
                flashes++;
        }
        crowd.Active = false;
        CameraFlash.ForceRandomFlash();
        Assert.Equal((flashesInSixTicks, 0), (flashes, CameraFlash.ActiveInstanceCount));
    }
}
