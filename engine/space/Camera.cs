namespace Engine;

/// Sees the scene, looking along its forward side.
public sealed partial class Camera : Node3D
{
    const float Glide = 1;

    float _fieldOfView = 35, _distance = 20, _lift, _lean = 11, _reach = 8.5f;
    bool _on = true;
    (Vector3 Place, Quaternion Turn) _from, _pose;
    ViewPoint? _point;
    float _gliding = Glide;

    /// The newest one that is shown and on.
    public static Camera? Main => Stage.Camera;

    /// For whoever covers the whole window: what nobody sees is not drawn.
    public static bool Veiled { get => Stage.Veiled; set => Stage.Veiled = value; }

    /// For what lies over the whole window and shows no more than an old picture of the scene: water that nobody sees need not glint.
    public static void Hide(Node2D behind, bool hidden) => Stage.Hide(behind, hidden);

    /// Up and down, in degrees.
    public float FieldOfView { get => _fieldOfView; set => Paint(ref _fieldOfView, value); }

    /// How far away the things are that matter. What is less than a tenth as far is cut off, and much farther lies haze.
    public float Distance { get => _distance; set => Paint(ref _distance, value); }

    /// What lies farther away is cut off.
    public float Farthest { get; set => Paint(ref field, value); } = 120;

    /// Moves the picture up, in halves of its height.
    public float Lift { get => _lift; set => Paint(ref _lift, value); }

    /// How far cards lean back, in degrees.
    public float Lean { get => _lean; set => Paint(ref _lean, value); }

    /// The radius round `Target` in which things throw shadows.
    public float Reach { get => _reach; set => Paint(ref _reach, value); }

    public bool On { get => _on; set => Paint(ref _on, value); }

    /// The point at which it looks. `Lift` takes it out of the middle of the picture.
    public Vector3 Target => Pose.Place + Vector3.Transform(Vector3.UnitZ, Pose.Turn) * Distance;

    internal (Vector3 Place, Quaternion Turn) Pose => _gliding < Glide || _point != null ? _pose : (WorldPosition, WorldRotation);

    /// From the scene to the eye. Here, and nowhere else, z changes its side.
    internal Matrix4x4 Look
    {
        get
        {
            var (place, turn) = Pose;
            return Matrix4x4.CreateTranslation(-place) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(turn)) * Matrix4x4.CreateScale(1, 1, -1);
        }
    }

    public Ray Through(Vector2 screen)
    {
        var size = Window.Size;
        var high = MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
        var across = (screen.X / size.X * 2 - 1) * high * size.X / size.Y;
        var up = (screen.Y / size.Y * 2 - 1 - Lift) * high;
        return new(Pose.Place, Vector3.Normalize(Vector3.Transform(new(across, up, 1), Pose.Turn)));
    }

    /// The point under a place on the screen, this far from the camera's own plane.
    public Vector3 ToWorld(Vector2 screen, float depth)
    {
        var ray = Through(screen);
        return ray.From + ray.Way * (depth / Vector3.Dot(ray.Way, Vector3.Transform(Vector3.UnitZ, Pose.Turn)));
    }

    /// Where on the canvas a point of the scene is seen; nothing when it lies behind the camera.
    public Vector2? ToCanvas(Vector3 point)
    {
        var size = Window.Size;
        var seen = Vector4.Transform(new Vector4(point, 1), Look * Lens(size.X / size.Y));
        if (seen.W <= 0)
            return null;
        return Canvas.FromScreen((new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * size);
    }

    public Node3D? Pick(Vector2 screen)
    {
        var ray = Through(screen);
        var nearest = default(Node3D);
        var best = float.MaxValue;
        foreach (var scene in GameLoop.Current.Nodes.Roots)
            foreach (var node in scene.FindAll<Node3D>(hidden: false))
                if (node.Hit is { } shape && node.Shown && Matrix4x4.Invert(node.World, out var back)
                    && shape.Distance(new(Vector3.Transform(ray.From, back), Vector3.TransformNormal(ray.Way, back))) is { } distance && distance < best)
                {
                    nearest = node;
                    best = distance;
                }
        return nearest;
    }

    /// Stands where it belongs at once, instead of gliding there.
    public void Cut()
    {
        _point = Stage.ViewPoint;
        _gliding = Glide;
        Paint(ref _pose, _point == null ? (WorldPosition, WorldRotation) : (_point.WorldPosition, _point.WorldRotation));
    }

    internal Matrix4x4 Lens(float aspect)
    {
        var near = Distance / 10;
        var top = MathF.Tan(float.DegreesToRadians(FieldOfView) / 2) * near;
        var lens = Matrix4x4.CreatePerspectiveOffCenter(-top * aspect, top * aspect, (-1 - Lift) * top, (1 - Lift) * top, near, Farthest);
        return Clipped(lens * SceneRenderer.FullDepth);
    }

    protected override void Arranged()
    {
        var point = Stage.ViewPoint;
        if (point != _point)
        {
            _from = Pose;
            _point = point;
            _gliding = 0;
        }
        if (_gliding >= Glide && point == null)
            return;
        _gliding = Math.Min(_gliding + Game.Delta, Glide);
        var (place, turn) = point == null ? (WorldPosition, WorldRotation) : (point.WorldPosition, point.WorldRotation);
        var weight = Calc.Smooth(_gliding / Glide);
        var pose = (Vector3.Lerp(_from.Place, place, weight), Quaternion.Slerp(_from.Turn, turn, weight));
        Paint(ref _pose, pose);
    }

    private protected override void ShownChanged() => Stage.Show(this, Shown);
}
