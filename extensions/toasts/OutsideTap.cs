namespace Olvix;

/// Tells what closes at any press beside it, such as a toast or a menu, when that press has come.
sealed class OutsideTap
{
    long _openedIn;

    public bool IsOpen { get; private set; }

    /// The left and lower edges belong to the node, the right and upper ones to its neighbours.
    public static bool IsPointerOver(Node2D node)
    {
        var box = node.Box;
        var pointer = Canvas.FromScreen(Pointer.Position);
        return pointer.X >= box.X && pointer.X < box.Right && pointer.Y >= box.Y && pointer.Y < box.Top;
    }

    public void Open()
    {
        IsOpen = true;
        _openedIn = Game.Frame;
    }

    public void Close() => IsOpen = false;

    /// The press that opened the box does not close it.
    public bool Missed(Node2D box) => IsOpen && Pointer.WentDown && Game.Frame != _openedIn && !IsPointerOver(box);
}
