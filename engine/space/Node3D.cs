namespace Engine;

/// A node with a place in the scene: x runs right, y up, z away from the viewer. A parent carries its children.
public class Node3D : Node
{
    Vector3 _position;
    Quaternion _rotation = Quaternion.Identity;
    Vector3 _scale = Vector3.One;
    Matrix4x4 _world;
    Node3D? _above;
    int _aboveVersion;
    int _version;
    bool _moved = true;

    public Vector3 Position { get => _position; set => Place(ref _position, value); }
    public Quaternion Rotation { get => _rotation; set => Place(ref _rotation, value); }

    /// Negative numbers mirror the node.
    public Vector3 Scale { get => _scale; set => Place(ref _scale, value); }

    /// Pitch, yaw and roll in degrees, read as 0 to 360.
    public Vector3 Angles { get => Calc.Angles(_rotation); set => Rotation = Calc.Euler(value); }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, WorldRotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, WorldRotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);

    public override Vector3 WorldPosition
    {
        get => World.Translation;
        set => Position = Above?.ToLocal(value) ?? value;
    }

    public override Quaternion WorldRotation
    {
        get => Above is { } above ? above.WorldRotation * _rotation : _rotation;
        set => Rotation = Above is { } above ? Quaternion.Inverse(above.WorldRotation) * value : value;
    }

    public override Vector3 WorldScale => (Above?.WorldScale ?? Vector3.One) * _scale;

    /// What a tap may hit; the node's own, not its children's.
    public HitShape? Hit { get; set; }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);

    /// 0, 0, 0 for a node that has shrunk to nothing.
    public Vector3 ToLocal(Vector3 point) => Matrix4x4.Invert(World, out var back) ? Vector3.Transform(point, back) : Vector3.Zero;

    /// Turns the node's forward side into a direction; none leaves it as it is.
    public void LookAlong(Vector3 direction, Vector3? up = null)
    {
        if (direction.LengthSquared() < 1e-10f)
            return;
        WorldRotation = Calc.Looking(direction, up ?? Vector3.UnitY);
    }

    /// With `keepPlace` it keeps its size in the scene, too.
    public override void MoveTo(Node parent, bool keepPlace = false)
    {
        var size = WorldScale;
        base.MoveTo(parent, keepPlace);
        if (keepPlace)
            Scale = size / (Above?.WorldScale ?? Vector3.One);
    }

    internal Matrix4x4 World
    {
        get
        {
            var above = Above;
            var inherited = above?.World ?? Matrix4x4.Identity;
            if (!_moved && above == _above && (above == null || above._version == _aboveVersion))
                return _world;
            _moved = false;
            _above = above;
            _aboveVersion = above?._version ?? 0;
            _version++;
            return _world = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation) * Matrix4x4.CreateTranslation(_position) * inherited;
        }
    }

    private protected static Stage Stage => GameLoop.Current.Stage;

    Node3D? Above
    {
        get
        {
            var above = Parent;
            while (above is not (null or Node3D))
                above = above.Parent;
            return (Node3D?)above;
        }
    }

    private protected override void Attached() => Repaint();

    private protected override void KeepPlace(Vector3 place, Quaternion turn)
    {
        WorldPosition = place;
        WorldRotation = turn;
    }

    /// Sets a field that only the picture depends on.
    protected void Paint<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Repaint();
    }

    void Place<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _moved = true;
        Repaint();
    }

    void Repaint()
    {
        if (Shown)
            Stage.Changed = true;
    }
}
