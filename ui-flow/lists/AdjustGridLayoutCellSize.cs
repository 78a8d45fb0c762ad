namespace Vistrel;

/// A grid for a place of fixed size: whatever the number of its cells, they fill it.
public sealed class AdjustGridLayoutCellSize : Grid
{
    /// Few cells do not grow beyond this.
    public Vector2 MaxCellSize { get; init; } = new(float.PositiveInfinity);

    /// Cells as wide as they are high.
    public bool Square { get; init; }

    protected override void ArrangeChildren()
    {
        var count = Math.Max(1, Children.Count(child => child.Active));
        Columns = (int)MathF.Ceiling(MathF.Sqrt(count));
        var lines = (count + Columns - 1) / Columns;
        var room = new Vector2(Area.Width - Padding.Across, Area.Height - Padding.Down) + Gap;
        var cell = room / new Vector2(Columns, lines) - Gap;
        Cell = Vector2.Min(MaxCellSize, Square ? new(Math.Min(cell.X, cell.Y)) : cell);
        base.ArrangeChildren();
    }
}
