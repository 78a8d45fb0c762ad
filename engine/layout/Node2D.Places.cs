namespace Engine;

/// Where the node is, for whoever stands outside of its parent.
public partial class Node2D
{
    Vector2 _scrolled;

    /// The node's upright box on the canvas, with all that its parents do to it.
    public Rect Box
    {
        get
        {
            Span<Vector2> corners = stackalloc Vector2[4];
            FindCorners(corners);
            var min = corners[0];
            var max = corners[0];
            foreach (var corner in corners)
            {
                min = Vector2.Min(min, corner);
                max = Vector2.Max(max, corner);
            }
            return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    /// On the canvas: bottom left, top left, top right, bottom right.
    public Vector2[] Corners()
    {
        var corners = new Vector2[4];
        FindCorners(corners);
        return corners;
    }

    /// From the node's drawing units (from its upper left corner, y down) to the canvas, and back.
    public Vector2 ToCanvas(Vector2 point) => Vector2.Transform(point, ToCanvasMatrix());

    public Vector2 FromCanvas(Vector2 point) =>
        Matrix3x2.Invert(ToCanvasMatrix(), out var back) ? Vector2.Transform(point, back) : Vector2.Zero;

    public Vector2 To(Node2D other, Vector2 point) => other.FromCanvas(ToCanvas(point));

    public virtual bool Contains(Vector2 canvasPoint)
    {
        // What has shrunk to nothing is nowhere.
        if (!Matrix3x2.Invert(ToCanvasMatrix(), out var back))
            return false;
        var point = Vector2.Transform(canvasPoint, back);
        return point.X >= 0 && point.Y >= 0 && point.X <= _area.X && point.Y <= _area.Y;
    }

    /// The place on the canvas round which the node turns, counted from the middle in units of the scene.
    public override Vector3 WorldPosition
    {
        get => new(ToCanvas(TurningPoint) / Canvas.PerWorldUnit, 0);
        set
        {
            var target = new Vector2(value.X, value.Y) * Canvas.PerWorldUnit;
            var here = Parent is Node2D parent ? parent.FromCanvas(target) - parent.FromCanvas(ToCanvas(TurningPoint)) : target - ToCanvas(TurningPoint);
            Offset += Parent is Node2D ? new(here.X, -here.Y) : here;
        }
    }

    public override Vector3 WorldScale => base.WorldScale * new Vector3(_scale, 1);

    public override Quaternion WorldRotation => base.WorldRotation * Calc.Euler(new(0, 0, _angle));

    Vector2 TurningPoint => _pivot is { } pivot ? new(pivot.X * _area.X, (1 - pivot.Y) * _area.Y) : _area / 2;

    /// What looks and scrolling add to the place, y down.
    Vector2 Moved2D => new Vector2(_shift.X, -_shift.Y) + _scrolled;

    /// How far the scroll area has moved this content, y down.
    internal Vector2 ScrolledBy { get => _scrolled; set => Look(ref _scrolled, value); }

    void FindCorners(Span<Vector2> corners)
    {
        var toCanvas = ToCanvasMatrix();
        corners[0] = Vector2.Transform(new(0, _area.Y), toCanvas);
        corners[1] = Vector2.Transform(Vector2.Zero, toCanvas);
        corners[2] = Vector2.Transform(new(_area.X, 0), toCanvas);
        corners[3] = Vector2.Transform(_area, toCanvas);
    }

    Matrix3x2 ToParentMatrix()
    {
        var place = _place + Moved2D;
        if (_scale == Vector2.One && _angle == 0)
            return Matrix3x2.CreateTranslation(place);
        var center = TurningPoint;
        return Matrix3x2.CreateScale(_scale, center) * Matrix3x2.CreateRotation(-float.DegreesToRadians(_angle), center) * Matrix3x2.CreateTranslation(place);
    }

    Matrix3x2 ToCanvasMatrix()
    {
        var matrix = ToParentMatrix();
        for (var above = Parent as Node2D; above != null; above = above.Parent as Node2D)
            matrix *= above.ToParentMatrix();
        var size = Canvas.Size;
        return matrix * new Matrix3x2(1, 0, 0, -1, -size.X / 2, size.Y / 2);
    }
}
