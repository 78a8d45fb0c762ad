namespace Wendlow;

/// Builds the map of the world: a sea that gets lighter towards the shore, thick continents, countries as thin pieces on them, and things that stand there.
sealed class MapGround
{
    const float LineHeight = 0.012f;

    readonly MeshBuilder _mesh = new(), _air = new();
    readonly CutoutBuilder _cutouts;

    public MapGround(Content.WorldLook look, MapOutlines outlines, CutoutBuilder cutouts)
    {
        _cutouts = cutouts;
        // Begins early with the pictures, which are decoded while the land is built.
        foreach (var thing in look.Things)
            Picture.Shipped(thing.Picture);
        SKColor[] sea = [.. look.Sea.Select(SKColor.Parse)], lands = [.. look.Lands.Select(SKColor.Parse)];
        var cloth = SKColor.Parse(look.Cloth);
        var shore = SKColor.Parse(look.Shore);
        var land = MapOutlines.Shape(outlines.Land);

        _mesh.Slab(Shape.Rounded(120, 110, 1), -1, -0.4f, 0, cloth, cloth, pattern: Vertex.Cloth, foot: false)
            .Slab(Shape.Rectangle(-MapPlan.East, MapPlan.South, MapPlan.East, MapPlan.North), -0.4f, 0, 0.05f, sea[0], CutoutBuilder.Paper, CutoutBuilder.Core)
            .Slab(MapOutlines.Shape(outlines.Shelf), 0, 0.02f, 0, sea[1], sea[1])
            .Slab(MapOutlines.Shape(outlines.Shore), 0.02f, 0.05f, 0, sea[2], sea[2]);
        Lines(Calc.Blend(sea[0], SKColors.White, 0.22f));
        _mesh.Slab(land, 0, MapPlan.Land, 0.03f, shore, CutoutBuilder.Core, rings: 1);
        foreach (var country in outlines.Countries)
            _mesh.Slab(MapOutlines.Shape(country.Paths), MapPlan.Land, MapPlan.Top, 0, lands[country.Color], lands[country.Color].Deep(0.8f));
        foreach (var thing in look.Things)
            Stand(thing, land);
        Clouds((1, 59.5f), (36, 53), (-1, 20), (-42, 44), (82, 8), (128, -4), (-95, 52), (-52, -33));
    }

    public MeshBuilder Mesh => _mesh;

    /// The clouds. They are apart, since the `HeightMap` would darken the ground below them.
    public MeshBuilder Air => _air;

    /// Puts a thing on the map. What swims rocks a little.
    void Stand(Content.WorldThing thing, Shape land)
    {
        var at = MapPlan.At(thing.Longitude, thing.Latitude);
        var dry = land.Contains(new(at.X, at.Z));
        var (card, _) = _cutouts.CutOut(Drawing.Of(Picture.Shipped(thing.Picture)), thing.Height, 0.028f, 0.045f, 220);
        _mesh.Add(card, at with { Y = dry ? MapPlan.Top : 0 }, 0, dry ? Follow.Card : Follow.Tree);
    }

    void Clouds(params ReadOnlySpan<(float Longitude, float Latitude)> places)
    {
        var (cloud, _) = _cutouts.CutOut(Toys.Cloud(Hues.Hex(0xB4E0F8)), 0.8f, 0.03f, 0.05f, 200);
        foreach (var (longitude, latitude) in places)
            _air.Add(cloud, MapPlan.At(longitude, latitude) with { Y = 1.5f }, 0, Follow.Cloud);
    }

    /// Meridians and parallels, dashed.
    void Lines(SKColor color)
    {
        const int Step = 15, Farthest = 180;
        const float Dash = 0.2f, Half = 0.012f;
        for (var longitude = -Farthest; longitude <= Farthest; longitude += Step)
            for (var z = MapPlan.South + Dash; z < MapPlan.North; z += 2 * Dash)
                Line(longitude / 6f - Half, z, longitude / 6f + Half, z + Dash);
        for (var latitude = -60; latitude <= 75; latitude += Step)
            for (var x = -MapPlan.East + Dash; x < MapPlan.East; x += 2 * Dash)
                Line(x, MapPlan.At(0, latitude).Z - Half, x + Dash, MapPlan.At(0, latitude).Z + Half);

        void Line(float left, float near, float right, float far) => _mesh.Quad(At(left, near), At(left, far), At(right, far), At(right, near));

        Vertex At(float x, float z) => new(new(x, LineHeight, z), Vector3.UnitY, Vertex.Plain, Vertex.Pack(color));
    }
}
