namespace Wendlow;

/// The way from one city to another: dashes on the map, bent a little. What has been flown is coloured.
public sealed class MapRoute : Node3D
{
    /// How far it swings out, as a share of its length.
    const float Bend = 0.13f;

    const float Spacing = 0.2f;
    const int MostDashes = 60;

    readonly List<Model> _dashes = [];
    readonly Mesh _dash = new MeshBuilder().Slab(Shape.Rounded(0.062f, 0.115f, 0.03f, 3), 0, 0.03f, 0, SKColors.White, SKColors.White).Build();
    Vector3 _from, _to, _side;
    int _count;

    public float Length => Vector3.Distance(_from, _to);

    public void Show(Vector3 from, Vector3 to)
    {
        _from = from;
        _to = to;
        var way = from == to ? Vector3.Zero : Vector3.Normalize(to - from);
        // The route bends northwards, where it hides nothing.
        _side = new Vector3(-way.Z, 0, way.X) * (way.X < 0 ? -1 : 1);
        _count = Math.Clamp((int)(Length / Spacing) - 1, 1, MostDashes);
        while (_dashes.Count < _count)
            _dashes.Add(Add(new Model { Mesh = _dash }));
        foreach (var (i, dash) in _dashes.Index())
        {
            dash.Active = i < _count;
            dash.Position = Place(Share(i)) + new Vector3(0, 0.01f, 0);
            dash.LookAlong(Direction(Share(i)));
        }
        Active = true;
        SetFlown(0);
    }

    /// `t` runs from 0 at the beginning of the route to 1 at its end.
    public Vector3 Place(float t) => Vector3.Lerp(_from, _to, t) + _side * (MathF.Sin(t * MathF.PI) * Bend * Length);

    public Vector3 Direction(float t) => _to - _from + _side * (MathF.Cos(t * MathF.PI) * MathF.PI * Bend * Length);

    public void SetFlown(float share)
    {
        for (var i = 0; i < _count; i++)
            _dashes[i].Tint = Share(i) < share ? Hues.Play : Hues.Paper;
    }

    protected override void Destroyed() => _dash.Dispose();

    float Share(int dash) => (dash + 1f) / (_count + 1);
}
