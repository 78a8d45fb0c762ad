namespace Engine;

/// Cells that no row needs now, by the function that made them.
sealed class CellStore
{
    readonly Dictionary<Delegate, Stack<Node2D>> _free = [];
    readonly Dictionary<Node2D, Delegate> _makers = [];

    public T Take<T>(Func<T> make) where T : Node2D
    {
        if (_free.TryGetValue(make, out var cells))
            while (cells.TryPop(out var cell))
                if (cell.Alive)
                    return (T)cell;
        var made = make();
        _makers[made] = make;
        return made;
    }

    /// The one given back last is taken first. Cells that were not made here are forgotten.
    public void GiveBack(Node2D cell)
    {
        if (!_makers.TryGetValue(cell, out var make))
            return;
        if (!_free.TryGetValue(make, out var cells))
            _free[make] = cells = [];
        cells.Push(cell);
    }
}
