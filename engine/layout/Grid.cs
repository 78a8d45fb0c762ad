namespace Engine;

/// Fills line after line with cells of equal width.
public class Grid : Node2D
{
    int _columns = 1;
    float _least, _most = float.PositiveInfinity;
    bool _fromRight, _even, _stretches, _centred;
    Vector2 _gap;
    Vector2 _cell = new(float.NaN);
    Edges _padding;

    public int Columns { get => _columns; set => Change(ref _columns, Math.Max(1, value)); }

    /// Where there is more room than on an upright canvas: as many columns as can be so wide. 0: always `Columns`.
    public float Least { get => _least; set => Change(ref _least, value); }

    /// Columns that could be wider stand in the middle.
    public float Most { get => _most; set => Change(ref _most, value); }

    /// The cells of a line run from right to left.
    public bool FromRight { get => _fromRight; set => Change(ref _fromRight, value); }

    /// Four cells in three columns stand two by two, and a shorter last line stands in the middle.
    public bool Even { get => _even; set => Change(ref _even, value); }

    /// Every cell is as high as its line.
    public bool Stretches { get => _stretches; set => Change(ref _stretches, value); }

    /// Cells that are less high than their line stand halfway up, not at its top.
    public bool Centred { get => _centred; set => Change(ref _centred, value); }

    public Vector2 Gap { get => _gap; set => Change(ref _gap, value); }

    /// NaN: the columns share the width, a line is as high as its highest cell.
    public Vector2 Cell { get => _cell; set => Change(ref _cell, value); }
    public Edges Padding { get => _padding; set => Change(ref _padding, value); }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var width = float.IsNaN(_cell.X) ? maxWidth : ColumnsIn(maxWidth) * (_cell.X + _gap.X) - _gap.X + _padding.Across;
        return new(width, Lay(width, arrange: false));
    }

    protected override void ArrangeChildren() => Lay(Area.Width, arrange: true);

    /// Few cells share the whole width, and several lines are equally long.
    int ColumnsIn(float width)
    {
        var fitting = Canvas.Fitting(width - _padding.Across, _least, _gap.X, _columns);
        if (fitting == _columns && !_even)
            return fitting;
        var cells = 0;
        foreach (var node in ChildSpan)
            cells += node is Node2D { Active: true, Free: false } ? 1 : 0;
        var lines = Math.Max(1, (cells + fitting - 1) / fitting);
        return Math.Max(_even ? 1 : _columns, (cells + lines - 1) / lines);
    }

    float Lay(float width, bool arrange)
    {
        var columns = ColumnsIn(width);
        var cellWidth = float.IsNaN(_cell.X) ? Math.Min((width - _padding.Across - (columns - 1) * _gap.X) / columns, _most) : _cell.X;
        var left = _padding.Left + (_most < width ? (width - _padding.Across - columns * (cellWidth + _gap.X) + _gap.X) / 2 : 0);
        var top = _padding.Top;
        var column = 0;
        var height = 0f;
        var line = columns;
        for (var i = 0; i < ChildSpan.Length; i++)
        {
            if (ChildSpan[i] is not Node2D { Active: true } child)
                continue;
            if (child.Free)
            {
                if (arrange)
                    child.PlaceIn(new(Area.Width, Area.Height));
                continue;
            }
            if (column == columns)
            {
                top += height + _gap.Y;
                column = 0;
            }
            if (column == 0)
            {
                (height, var cells) = MeasureLine(i, columns, cellWidth);
                line = _even ? cells : columns;
            }
            var cell = new Vector2(cellWidth, _stretches ? height : HeightOf(child, cellWidth));
            var lower = _centred ? (height - cell.Y) / 2 : 0;
            if (arrange)
                child.Arrange(new(left + ((columns - line) / 2f + (_fromRight ? line - 1 - column : column)) * (cellWidth + _gap.X), top + lower), cell);
            column++;
        }
        return top + height + _padding.Bottom;
    }

    float HeightOf(Node2D cell, float width) => float.IsNaN(_cell.Y) ? cell.Measure(width).Y : _cell.Y;

    (float Height, int Cells) MeasureLine(int first, int columns, float cellWidth)
    {
        var (height, cells) = (0f, 0);
        foreach (var node in ChildSpan[first..])
            if (cells < columns && node is Node2D { Active: true, Free: false } cell)
            {
                height = Math.Max(height, HeightOf(cell, cellWidth));
                cells++;
            }
        return (height, cells);
    }
}
