namespace Vistrel;

/// What decides how many columns a grid has.
public enum GridConstraint
{
    Flexible,
    FixedColumnCount,
    FixedRowCount,
}

/// A grid for a place of fixed size: whatever the number of its cells, they fill it.
public sealed class AdjustGridLayoutCellSize : Grid
{
    public enum Axis
    {
        X,
        Y,
        Both,
    }

    public enum RatioMode
    {
        Free,
        Fixed,
    }

    /// Flexible: about as many columns as rows.
    public GridConstraint Constraint { get; init; }
    public int ConstraintCount { get; init; } = 2;

    /// The side of the cells that follows the room.
    public Axis Expand { get; init; } = Axis.Both;

    /// Fixed: the other side is `CellRatio` times as long; cells that follow on both sides are square.
    public RatioMode Ratio { get; init; }
    public float CellRatio { get; init; } = 1;

    /// Few cells do not grow beyond this; 0 is no limit.
    public Vector2 MaxCellSize { get; init; }

    protected override void ArrangeChildren()
    {
        var count = Math.Max(1, Children.Count(child => child is Node2D { Active: true, Free: false }));
        var wanted = Math.Max(1, ConstraintCount);
        Columns = Constraint switch
        {
            GridConstraint.FixedColumnCount => wanted,
            GridConstraint.FixedRowCount => (count + wanted - 1) / wanted,
            _ => (int)MathF.Ceiling(MathF.Sqrt(count)),
        };
        var rows = Constraint == GridConstraint.FixedRowCount ? wanted : (count + Columns - 1) / Columns;
        var room = new Vector2(Area.Width - Padding.Across, Area.Height - Padding.Down) + Gap;
        Cell = Fit(room / new Vector2(Columns, rows) - Gap);
        base.ArrangeChildren();
    }

    static float Cap(float side, float most) => most == 0 ? side : Math.Min(side, most);

    Vector2 Fit(Vector2 share)
    {
        var tied = Ratio == RatioMode.Fixed;
        if (tied && Expand == Axis.Both)
            share = new(Math.Min(share.X, share.Y));
        var width = Cap(share.X, MaxCellSize.X);
        var height = Cap(share.Y, MaxCellSize.Y);
        return Expand switch
        {
            Axis.X => new(width, tied ? width * CellRatio : Cell.Y),
            Axis.Y => new(tied ? height * CellRatio : Cell.X, height),
            _ => new(width, height),
        };
    }
}
