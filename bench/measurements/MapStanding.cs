using Wendlow;
using Wendlow.Content;

namespace Bench.Measurements;

/// The map of the world, as the player chooses a city on it.
sealed class MapStanding() : SceneMeasurement(1080, 1920)
{
    public override string Name => "map standing";

    protected override async Task Build()
    {
        Scene.Current.Add(await MapScenery.Build(GameContent.Load(GameContent.Folder).World));
        await Scene.Current.Add(new WorldMapCamera()).SetCameraPosition(MapPlan.At(15.8f, 39), WorldMapCamera.CityZoom, 0);
    }
}
