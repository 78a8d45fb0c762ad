namespace Wendlow;

/// The map of the world on its table, with the light in which it lies.
public sealed class MapScenery : Node3D
{
    readonly Print _print;

    MapScenery(Print print, Mesh ground, Mesh air, Relief relief)
    {
        _print = print;
        Children = [new Light(), new Sky(), relief, new Model { Mesh = ground, Print = print }, new Model { Mesh = air, Print = print }];
    }

    /// Takes a while, so it works beside the main thread.
    public static async Task<MapScenery> Build(Content.WorldLook look)
    {
        var (print, ground, air, relief) = await Game.Outside(Task.Run(() =>
        {
            var atlas = new Atlas(2048, 2048);
            var map = new MapGround(look, MapOutlines.Shipped(), new(atlas));
            return (atlas.Print(), map.Mesh.Build(), map.Air.Build(), new Relief(map.Mesh, 2 * MapPlan.East, 2 * MapPlan.North, -0.4f));
        }));
        return new(print, ground, air, relief);
    }

    protected override void Destroyed()
    {
        _print.Dispose();
        foreach (var model in FindAll<Model>())
            model.Mesh?.Dispose();
    }
}
