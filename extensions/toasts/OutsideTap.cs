namespace Olvix;

/// For what closes at any press beside it, such as a toast or a menu, and when the wheel turns: what it hangs on may scroll away.
/// The owner asks `Missed` in every frame, and then closes it itself; the back key calls the `hide` that `Open` was given.
sealed class OutsideTap
{
    long _openedIn;
    float _windowWidth;
    Routine? _backKey;

    public bool IsOpen { get; private set; }

    /// The window has been reshaped since, so what it hangs on stands elsewhere.
    public bool Displaced => IsOpen && _windowWidth != Canvas.WindowWidth;

    /// The left and lower edges belong to the node, the right and upper ones to its neighbours.
    public static bool IsPointerOver(Node2D node)
    {
        var box = node.Box;
        var pointer = Canvas.FromScreen(Pointer.Position);
        return pointer.X >= box.X && pointer.X < box.Right && pointer.Y >= box.Y && pointer.Y < box.Top;
    }

    /// Call it when the node is shown.
    public void Open(Node owner, Func<Task> hide)
    {
        Close();
        IsOpen = true;
        _openedIn = Game.Frame;
        _windowWidth = Canvas.WindowWidth;
        if (owner.Shown)
            _backKey = owner.Run(token => new FlowStack(token).Push(new BackKey(hide)));
    }

    public void Close()
    {
        IsOpen = false;
        _backKey?.Stop();
        _backKey = null;
    }

    /// The press that opened the box does not close it.
    public bool Missed(Node2D box) => IsOpen && (Pointer.WentDown || Pointer.Wheel != 0) && Game.Frame != _openedIn && !IsPointerOver(box);
}
