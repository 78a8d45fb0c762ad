namespace Engine;

/// A node of the interface: a rectangle that is placed by its parent, drawn, and touched.
/// Units are those of the canvas, which is 1080 wide; y runs up. `Arrange` and `Draw` count from the upper left corner, with y down.
public partial class Node2D : Node
{
    Anchor _anchor = Anchor.Fill;
    Vector2? _pivot;
    Vector2 _offset;
    Edges _margins;
    float _width = float.NaN, _height = float.NaN, _minWidth, _minHeight, _grow;
    float _maxWidth = float.PositiveInfinity;
    bool _growAcross, _free;

    Vector2 _place;
    Vector2 _area;
    Vector2 _measured;
    float _measuredFor = float.NaN;
    bool _unsettled = true;

    /// Where the node hangs in a parent that does not line up its children.
    public Anchor Anchor { get => _anchor; set => Change(ref _anchor, value); }

    /// The point that lies on the anchor and round which the node turns and grows. Unless set: on the anchor's side, turning round the middle.
    public Vector2 Pivot { get => _pivot ?? _anchor.Middle; set => Change(ref _pivot, value); }

    public Vector2 Offset
    {
        get => _offset;
        set
        {
            // At once, so that whoever asks for the place before the next layout gets the right one.
            _place += new Vector2(value.X - _offset.X, _offset.Y - value.Y);
            Change(ref _offset, value);
        }
    }

    /// Distance from the corners between which the node stretches.
    public Edges Margins { get => _margins; set => Change(ref _margins, value); }

    /// The size wanted; NaN means as large as the content. `Area` has the size that came out of it.
    public float Width { get => _width; set => Change(ref _width, value); }
    public float Height { get => _height; set => Change(ref _height, value); }
    public float MinWidth { get => _minWidth; set => Change(ref _minWidth, value); }
    public float MinHeight { get => _minHeight; set => Change(ref _minHeight, value); }

    /// What its anchor stretches across more room than this stands in the middle of it. Rows, columns and grids do not look at it.
    public float MaxWidth { get => _maxWidth; set => Change(ref _maxWidth, value); }

    public Vector2 Size
    {
        get => new(_width, _height);
        set
        {
            Width = value.X;
            Height = value.Y;
        }
    }

    /// In a row or column: the share of the room that the others leave.
    public float Grow { get => _grow; set => Change(ref _grow, value); }

    /// As high as the row in which it stands, or as wide as the column.
    public bool GrowAcross { get => _growAcross; set => Change(ref _growAcross, value); }

    /// Not lined up by a row, column or grid, but placed by its anchor.
    public bool Free { get => _free; set => Change(ref _free, value); }

    /// The node's own rectangle, as `Draw` sees it.
    public SKRect Area => new(0, 0, _area.X, _area.Y);

    internal Vector2 Corner => _place;

    /// The size that the node would like to have when it may be `maxWidth` wide. Answers at once, for hidden nodes too.
    public Vector2 Measure(float maxWidth)
    {
        if (!float.IsNaN(_measuredFor) && _measuredFor.Equals(maxWidth))
            return _measured;
        var inside = float.IsNaN(_width) ? maxWidth : _width;
        var content = float.IsNaN(_width) || float.IsNaN(_height) ? MeasureContent(inside) : default;
        _measured = new(
            Math.Max(_minWidth, float.IsNaN(_width) ? content.X : _width),
            Math.Max(_minHeight, float.IsNaN(_height) ? content.Y : _height));
        _measuredFor = maxWidth;
        return _measured;
    }

    /// Settles this node and all below it inside the frame, also when it is hidden.
    public void LayoutNow()
    {
        var top = this;
        var hidden = !Active;
        while (top.Parent is Node2D above)
        {
            top = above;
            hidden |= !above.Active;
        }
        top.PlaceIn(Canvas.Size);
        if (hidden && Parent is Node2D parent)
            PlaceIn(parent._area);
    }

    /// Something that the size or the places below depend on has changed.
    public void Relayout()
    {
        Redraw();
        for (var node = this; node != null && !(node._unsettled && float.IsNaN(node._measuredFor)); node = node.Parent as Node2D)
        {
            node._unsettled = true;
            node._measuredFor = float.NaN;
        }
    }

    protected virtual Vector2 MeasureContent(float maxWidth)
    {
        var size = Vector2.Zero;
        foreach (var node in ChildSpan)
            if (node is Node2D { Active: true, Free: false } child)
            {
                var room = new Vector2(child._margins.Across, child._margins.Down);
                var wanted = child.Measure(maxWidth - room.X);
                size = Vector2.Max(size, wanted + room);
            }
        return size;
    }

    /// Gives every child its place. `Area` is known by now.
    protected virtual void ArrangeChildren()
    {
        foreach (var node in ChildSpan)
            if (node is Node2D { Active: true } child)
                child.PlaceIn(_area);
    }

    /// A column or row that stretches its children leaves this one as wide as its content.
    protected internal virtual bool Snug => false;

    protected virtual void Resized() { }

    private protected override void ActiveChanged() => RelayoutParent();

    private protected override void Attached()
    {
        RelayoutParent();
        if (Shown)
            GameLoop.Current.Interface.RootsChanged();
    }

    private protected override void ShownChanged()
    {
        var all = GameLoop.Current.Interface;
        if (Parent is not Node2D)
            all.RootsChanged();
        if (_layer != 0)
            all.Raise(this, Shown);
    }

    /// Places and pictures were made for the old size.
    private protected override void WindowChanged() => Relayout();

    private protected override void ChildReleased(Node child) => Relayout();

    /// Takes the place that the node's own anchor says, in a parent of this size.
    internal void PlaceIn(Vector2 room)
    {
        var min = _anchor.Min * room;
        var max = _anchor.Max * room;
        var across = _anchor.StretchesAcross;
        var down = _anchor.StretchesDown;
        var stretched = max - min - new Vector2(_margins.Across, _margins.Down);
        var spare = across ? Math.Max(0, stretched.X - _maxWidth) : 0;
        stretched.X -= spare;
        var wanted = across && down ? stretched : Measure(across ? stretched.X : room.X);
        var size = new Vector2(across ? stretched.X : wanted.X, down ? stretched.Y : wanted.Y);
        var left = across ? min.X + _margins.Left + spare / 2 : min.X - Pivot.X * size.X;
        var bottom = down ? min.Y + _margins.Bottom : min.Y - Pivot.Y * size.Y;
        Arrange(new(left + _offset.X, room.Y - bottom - size.Y - _offset.Y), size);
    }

    /// Takes a place in the parent, measured from its upper left corner, y down.
    internal void Arrange(Vector2 place, Vector2 size)
    {
        size = Vector2.Max(size, Vector2.Zero);
        if (place != _place)
        {
            _place = place;
            Moved();
        }
        var resized = size != _area;
        if (!resized && !_unsettled)
            return;
        _area = size;
        _unsettled = false;
        Redraw();
        if (resized)
            Resized();
        ArrangeChildren();
    }

    void RelayoutParent() => (Parent as Node2D)?.Relayout();

    /// Sets a field on which sizes or places depend.
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Relayout();
        RelayoutParent();
    }

    /// Sets a field that only `Draw` reads.
    protected void Paint<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Redraw();
    }
}
