namespace Engine;

/// Fills line after line with cells of equal width.
public class Grid : Node2D
{
    int _columns = 1;
    Vector2 _gap;
    Vector2 _cell = new(float.NaN);
    Edges _padding;

    public int Columns { get => _columns; set => Change(ref _columns, Math.Max(1, value)); }
    public Vector2 Gap { get => _gap; set => Change(ref _gap, value); }

    /// NaN: the columns share the width, a line is as high as its highest cell.
    public Vector2 Cell { get => _cell; set => Change(ref _cell, value); }
    public Edges Padding { get => _padding; set => Change(ref _padding, value); }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var width = float.IsNaN(_cell.X) ? maxWidth : _columns * (_cell.X + _gap.X) - _gap.X + _padding.Across;
        return new(width, Lay(width, arrange: false));
    }

    protected override void ArrangeChildren() => Lay(Area.Width, arrange: true);

    float Lay(float width, bool arrange)
    {
        var cellWidth = float.IsNaN(_cell.X) ? (width - _padding.Across - (_columns - 1) * _gap.X) / _columns : _cell.X;
        var top = _padding.Top;
        var column = 0;
        var height = 0f;
        foreach (var node in ChildSpan)
        {
            if (node is not Node2D { Active: true } child)
                continue;
            if (child.Free)
            {
                if (arrange)
                    child.PlaceIn(new(Area.Width, Area.Height));
                continue;
            }
            if (column == _columns)
            {
                top += height + _gap.Y;
                column = 0;
                height = 0;
            }
            var cell = new Vector2(cellWidth, float.IsNaN(_cell.Y) ? child.Measure(cellWidth).Y : _cell.Y);
            if (arrange)
                child.Arrange(new(_padding.Left + column * (cellWidth + _gap.X), top), cell);
            height = Math.Max(height, cell.Y);
            column++;
        }
        return top + height + _padding.Bottom;
    }
}
