namespace Wendlow;

/// The map of the world on its table, with the light in which it lies.
public sealed class MapScenery : Node3D
{
    readonly Print _print;
    readonly Model _ground;

    MapScenery(Print print, Mesh ground, Relief relief)
    {
        _print = print;
        _ground = new() { Mesh = ground, Print = print };
        Children = [new Light(), new Sky(), relief, _ground];
    }

    /// Takes a while, so it works beside the main thread.
    public static async Task<MapScenery> Build(Content.WorldLook look)
    {
        var (print, ground, relief) = await Game.Outside(Task.Run(() =>
        {
            var atlas = new Atlas(2048, 2048);
            var ground = new MapGround(look, MapOutlines.Shipped(), new(atlas)).Mesh;
            return (atlas.Print(), ground.Build(), new Relief(ground, 2 * MapPlan.East, 2 * MapPlan.North, -0.4f));
        }));
        return new(print, ground, relief);
    }

    protected override void Destroyed()
    {
        _print.Dispose();
        _ground.Mesh?.Dispose();
    }
}
