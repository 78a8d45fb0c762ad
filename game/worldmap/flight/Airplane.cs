namespace Wendlow;

/// The little aeroplane that carries the player over the map. Its place is the point below it.
public sealed class Airplane : Node3D
{
    /// How high it stands on its wheels.
    public const float Parked = 0.14f;

    readonly Model _model = new() { Mesh = Toys.Plane().Build(), Scale = new(0.95f), Position = new(0, Parked, 0) };

    public Airplane()
    {
        Add(_model);
        WingTips = [_model.Add(new Node3D { Position = new(-0.55f, 0, -0.2f) }), _model.Add(new Node3D { Position = new(0.55f, 0, -0.2f) })];
    }

    public IReadOnlyList<Node3D> WingTips { get; }

    public float Height { get => _model.Position.Y; set => _model.Position = new(0, value, 0); }

    /// Degrees; a negative pitch lifts the nose.
    public float Pitch
    {
        get;
        set
        {
            field = value;
            _model.Angles = new(value, 0, Roll);
        }
    }

    public float Roll
    {
        get;
        set
        {
            field = value;
            _model.Angles = new(Pitch, 0, value);
        }
    }

    /// Puts it on its route, so many units from the beginning.
    public void Fly(MapRoute route, float way)
    {
        var share = route.Length > 0 ? way / route.Length : 0;
        Position = route.Place(share);
        LookAlong(route.Direction(share));
        route.SetFlown(share);
    }

    protected override void Destroyed() => _model.Mesh?.Dispose();
}
