namespace Wendlow;

/// The map of the world on its table, with the light in which it lies and what flies over it.
public sealed class MapScenery : Node3D
{
    /// The map is drawn in squares, of which a few are seen at a time.
    const float Square = 6;

    readonly List<BalloonController> _balloons = [];
    SceneTexture? _texture;

    MapScenery()
    {
        Children = [new Light(), new Sky()];
        foreach (var (longitude, latitude) in (ReadOnlySpan<(float, float)>)[(40, 54), (-85, 38), (110, 30)])
        {
            var place = MapPlan.At(longitude, latitude);
            Add(new GeeseFlockController { BoundingBoxCenter = place with { Y = 1.9f } });
            _balloons.Add(Add(new BalloonController { BoundingBoxCenter = place with { Y = 1.6f }, TargetHeight = 1.6f }));
        }
    }

    public void MakeWay(IReadOnlyList<Node3D> pins)
    {
        foreach (var balloons in _balloons)
            balloons.MakeWay(pins);
    }

    /// Takes a while, so it works beside the main thread. Where nobody looks, as in most tests, the table stays bare.
    public static async Task<MapScenery> Build(Content.WorldLook look)
    {
        var scenery = new MapScenery();
        if (!Window.SomebodyLooks)
            return scenery;
        var (texture, meshes, heightMap) = await Game.Outside(Task.Run(() =>
        {
            var atlas = new Atlas(2048, 2048);
            var map = new MapGround(look, MapOutlines.Shipped(), new(atlas));
            return (atlas.ToTexture(), map.Mesh.BuildSquares(Square).Append(map.Air.Build()),
                new HeightMap(map.Mesh, 2 * MapPlan.East, 2 * MapPlan.North, -0.4f));
        }));
        scenery._texture = texture;
        scenery.AddAll([heightMap, .. meshes.Select(mesh => new Model { Mesh = mesh, Texture = texture })]);
        return scenery;
    }

    protected override void Destroyed()
    {
        _texture?.Dispose();
        foreach (var model in FindAll<Model>())
            model.Mesh?.Dispose();
    }
}
