namespace Vistrel;

/// Places for a node that hangs in the middle of its parent: its `Offset`, y up.
public static class PlaceExtension
{
    public static Vector2 FromMiddle(this Node2D parent, Vector2 canvasPoint)
    {
        var point = parent.FromCanvas(canvasPoint);
        return new(point.X - parent.Area.MidX, parent.Area.MidY - point.Y);
    }

    /// Offset and size with which a child lies exactly over the target, whatever the scales of their parents. X and Y are its middle.
    public static Rect Over(this Node2D parent, Node2D target)
    {
        var box = target.Box;
        var middle = parent.FromMiddle(box.Center);
        var size = Vector2.Abs(parent.FromMiddle(new(box.Right, box.Top)) - middle) * 2;
        return new(middle.X, middle.Y, size.X, size.Y);
    }
}
