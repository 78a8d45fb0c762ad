namespace Engine;

/// Lines up its children one after the other: what rows and columns have in common.
public abstract class Line : Node2D
{
    readonly bool _down;
    float _gap;
    Edges _padding;
    Align _align;
    Align _justify = Align.Start;
    bool _enabled = true;

    private protected Line(bool down, float gap, Align align)
    {
        _down = down;
        _gap = gap;
        _align = align;
    }

    public float Gap { get => _gap; set => Change(ref _gap, value); }
    public Edges Padding { get => _padding; set => Change(ref _padding, value); }

    /// Across the line.
    public Align Align { get => _align; set => Change(ref _align, value); }

    /// Along the line, when nobody grows into the room that is left.
    public Align Justify { get => _justify; set => Change(ref _justify, value); }

    /// Off: the children stay where they are, whatever comes and goes.
    public bool Enabled { get => _enabled; set => Change(ref _enabled, value); }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var width = maxWidth - _padding.Across;
        var unit = _down ? 0 : Divide(new(width, 0)).Unit;
        var along = 0f;
        var across = 0f;
        var count = 0;
        foreach (var node in ChildSpan)
            if (node is Node2D { Active: true, Free: false } child)
            {
                var size = Wanted(child, width, unit);
                along += Along(size);
                across = Math.Max(across, Across(size));
                count++;
            }
        along += Math.Max(0, count - 1) * _gap;
        return Turned(along, across) + new Vector2(_padding.Across, _padding.Down);
    }

    protected override void ArrangeChildren()
    {
        var inside = new Vector2(Area.Width - _padding.Across, Area.Height - _padding.Down);
        var (unit, spare) = Divide(inside);
        var corner = new Vector2(_padding.Left, _padding.Top);
        var at = Along(corner) + spare * Share(_justify);
        foreach (var node in ChildSpan)
        {
            if (node is not Node2D { Active: true } child)
                continue;
            if (child.Free)
            {
                child.PlaceIn(new(Area.Width, Area.Height));
                continue;
            }
            var size = Wanted(child, inside.X, unit);
            if (!_enabled)
            {
                child.Arrange(child.Corner, size);
                continue;
            }
            var length = child.Grow > 0 ? Math.Max(Along(new(child.MinWidth, child.MinHeight)), child.Grow * unit) : Along(size);
            var room = Across(inside);
            var breadth = Stretches(child) ? room : Math.Min(Across(size), room);
            child.Arrange(Turned(at, Across(corner) + (room - breadth) * Share(_align)), Turned(length, breadth));
            at += length + _gap;
        }
    }

    bool Stretches(Node2D child) => child.GrowAcross || _align == Align.Stretch && !child.Snug && float.IsNaN(Across(child.Size));

    Vector2 Wanted(Node2D child, float width, float unit) =>
        child.Measure(!_down && child.Grow > 0 ? Math.Max(child.MinWidth, child.Grow * unit) : width);

    /// What each unit of `Grow` gets of the room that the others leave, and what is spare when nobody grows.
    (float Unit, float Spare) Divide(Vector2 inside)
    {
        var taken = 0f;
        var grow = 0f;
        var count = 0;
        foreach (var node in ChildSpan)
            if (node is Node2D { Active: true, Free: false } child)
            {
                grow += child.Grow;
                taken += child.Grow > 0 ? 0 : Along(child.Measure(inside.X));
                count++;
            }
        var left = Math.Max(0, Along(inside) - taken - Math.Max(0, count - 1) * _gap);
        return grow > 0 ? (left / grow, 0) : (0, left);
    }

    private protected static float Share(Align align) => align switch { Align.Start => 0, Align.End => 1, _ => 0.5f };

    float Along(Vector2 size) => _down ? size.Y : size.X;

    float Across(Vector2 size) => _down ? size.X : size.Y;

    Vector2 Turned(float along, float across) => _down ? new(across, along) : new(along, across);
}
