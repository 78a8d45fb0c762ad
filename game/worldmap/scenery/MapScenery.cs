namespace Wendlow;

/// The map of the world on its table, with the light in which it lies.
public sealed class MapScenery : Node3D
{
    /// The map is drawn in squares, of which a few are seen at a time.
    const float Square = 6;

    readonly Print _print;

    MapScenery(Print print, IEnumerable<Mesh> meshes, Relief relief)
    {
        _print = print;
        Children = [new Light(), new Sky(), relief, .. meshes.Select(mesh => new Model { Mesh = mesh, Print = print })];
    }

    /// Takes a while, so it works beside the main thread.
    public static async Task<MapScenery> Build(Content.WorldLook look)
    {
        var (print, meshes, relief) = await Game.Outside(Task.Run(() =>
        {
            var atlas = new Atlas(2048, 2048);
            var map = new MapGround(look, MapOutlines.Shipped(), new(atlas));
            return (atlas.Print(), map.Mesh.BuildSquares(Square).Append(map.Air.Build()), new Relief(map.Mesh, 2 * MapPlan.East, 2 * MapPlan.North, -0.4f));
        }));
        return new(print, meshes, relief);
    }

    protected override void Destroyed()
    {
        _print.Dispose();
        foreach (var model in FindAll<Model>())
            model.Mesh?.Dispose();
    }
}
