namespace Engine;

/// Drawing for others than the window, such as a mirror.
partial class Camera
{
    /// A camera is about to draw the window's picture.
    public static event Action<Camera>? BeginRendering
    {
        add => Stage.BeginRendering += value;
        remove => Stage.BeginRendering -= value;
    }

    /// Only what lies on the side of its normal is drawn. The camera must stand on the other one.
    public Plane? ClipPlane { get; set => Paint(ref field, value); }

    /// The lens, the lean of cards and the reach of shadows.
    public void CopyFrom(Camera other)
    {
        FieldOfView = other.FieldOfView;
        Distance = other.Distance;
        Farthest = other.Farthest;
        Lift = other.Lift;
        Lean = other.Lean;
        Reach = other.Reach;
    }

    /// At once, also when the camera is off. Without a window nothing is drawn.
    public void Render(RenderTexture target) => Stage.Renderer?.Draw(Stage, this, target.Width, target.Height, smooth: false, into: target);

    /// Tilts the near end of what the lens sees onto `ClipPlane`, so that nothing before the plane is drawn.
    Matrix4x4 Clipped(Matrix4x4 lens)
    {
        if (ClipPlane is not { } world || !Matrix4x4.Invert(lens, out var back))
            return lens;
        var plane = Plane.Transform(world, Look).AsVector4();
        var farCorner = Vector4.Transform(new Vector4(MathF.Sign(plane.X), MathF.Sign(plane.Y), 1, 1), back);
        var columns = Matrix4x4.Transpose(lens);
        columns.Z = plane * (2 / Vector4.Dot(plane, farCorner)) - columns.W;
        return Matrix4x4.Transpose(columns);
    }
}
