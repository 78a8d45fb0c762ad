namespace Engine;

/// A list of any length with cells only for the rows in view. They are used again for other rows, so whoever fills one must set everything.
public class Recycler : ScrollView
{
    readonly Room _room;
    readonly CellStore _store = new();
    // Two lists that take turns, so that scrolling makes no new ones.
    List<Node2D?> _cells = [], _nextCells = [];
    // Where each row begins, and at last where one more would. Those of one line begin at the same place.
    float[] _starts = [0];
    int _lanes = 1;
    bool _filling;
    int _chosenFirst;

    public Recycler()
    {
        Content = _room = new(this);
        Extra = Add(new Node2D());
        Scrolled += Fill;
    }

    public Func<int> Count { get; set; } = () => 0;

    /// The height of a row, or its width in a list that runs across.
    public Func<int, float> SizeOf { get; set; } = _ => 0;

    /// Fills a cell from `Reuse` for this row. Null leaves the row empty.
    public Func<int, Node2D?> CellOf { get; set; } = _ => null;

    /// Free space around the rows and between them; counts from the next `Reload` on.
    public Edges Padding { get; set; }
    public float Gap { get; set; }

    /// Where there is more room than on an upright canvas: as many rows beside each other as can be so wide. 0: always one below the other.
    public float Least { get; set; }

    /// Lies over the rows and does not scroll.
    public Node2D Extra { get; }

    /// The rows in view. While there are none `First` is −1, and `Last` lies before it.
    public int First { get; private set; } = -1;
    public int Last => First + _cells.Count - 1;

    public IReadOnlyList<Node2D> Cells => [.. _cells.OfType<Node2D>()];

    public float ScrollPosition
    {
        get => Horizontal ? Window.Left : Window.Top;
        set => ScrollTo(PointAt(value));
    }

    float ViewLength => Horizontal ? Area.Width : Area.Height;
    float Lead => Horizontal ? Padding.Left : Padding.Top;
    float ContentLength => _starts[^1] - (_starts.Length > 1 ? Gap : 0) + (Horizontal ? Padding.Right : Padding.Bottom);

    /// A cell that `make` made before and that no row needs now, or a new one. Use the same function each time.
    public T Reuse<T>(Func<T> make) where T : Node2D => _store.Take(make);

    /// Begins anew with other rows, from this scroll position.
    public void Reload(float position = 0)
    {
        Halt();
        foreach (var cell in _cells)
            Discard(cell);
        _cells.Clear();
        First = -1;
        MeasureRows();
        // Rows are filled once, where the list comes to stand.
        _filling = true;
        LayoutNow();
        // Only now the list knows its width.
        if (LanesNow != _lanes)
        {
            MeasureRows();
            LayoutNow();
        }
        ScrollPosition = position;
        _filling = false;
        Fill();
    }

    /// Fills the cells in view again, each for the row that it shows.
    public void Refresh()
    {
        for (var i = 0; i < _cells.Count; i++)
        {
            var before = _cells[i];
            if (before != null)
                _store.GiveBack(before);
            _cells[i] = CellFor(First + i);
            if (before != null && before != _cells[i])
                before.Active = false;
        }
        _room.Relayout();
    }

    /// The scroll position at which the row begins at the edge of the view. Before the first row that is the start, after the last one the end.
    public float PositionOf(int index) => index < 0 ? 0 : _starts[Math.Min(index, _starts.Length - 1)];

    /// Brings a point of the row to a point of the view; both are counted from 0 at the beginning to 1 at the end.
    public Task JumpTo(int index, float inView = 0, float inCell = 0, float seconds = 0, CancellationToken token = default, Ease? ease = null)
    {
        LayoutNow();
        var size = index >= 0 && index < _starts.Length - 1 ? _starts[EndOfLine(index)] - _starts[index] - Gap : 0;
        return ScrollTo(PointAt(PositionOf(index) + size * inCell - ViewLength * inView), seconds, token, ease);
    }

    /// Where the row lies in the content, y down.
    protected SKRect PlaceOf(int row)
    {
        var start = PositionOf(row);
        var length = row < _starts.Length - 1 ? _starts[EndOfLine(row)] - start - Gap : 0;
        if (Horizontal)
            return SKRect.Create(start, Padding.Top, length, _room.Area.Height - Padding.Down);
        var width = (_room.Area.Width - Padding.Across - (_lanes - 1) * Gap) / _lanes;
        return SKRect.Create(Padding.Left + row % _lanes * (width + Gap), start, width, length);
    }

    /// The view may have another size now.
    protected override void Arranged() => Fill();

    /// With another number of rows side by side all places change, but the first row in view stays the first.
    protected override void Resized()
    {
        if (LanesNow == _lanes || _filling)
            return;
        // Who has come to the end stays there.
        if (LanesIn(Chosen.View.X) == _lanes)
            _chosenFirst = First > 0 && Chosen.At.Y > Chosen.Reach.Y - 1 ? _starts.Length - 1 : First;
        Halt();
        MeasureRows();
    }

    private protected override float TopNow() =>
        LanesIn(Chosen.View.X) == _lanes ? base.TopNow() : _chosenFirst > 0 ? PositionOf(_chosenFirst) : 0;

    Vector2 PointAt(float position) => Horizontal ? new(position, 0) : new(0, position);

    void MeasureRows()
    {
        _lanes = LanesNow;
        _starts = new float[Count() + 1];
        _starts[0] = Lead;
        var length = 0f;
        for (var i = 1; i < _starts.Length; i++)
        {
            length = Math.Max(length, SizeOf(i - 1));
            var ends = i % _lanes == 0 || i == _starts.Length - 1;
            _starts[i] = _starts[i - 1] + (ends ? length + Gap : 0);
            length = ends ? 0 : length;
        }
        _room.Relayout();
    }

    int LanesNow => LanesIn(Area.Width);

    int LanesIn(float width) => Horizontal ? 1 : Canvas.Fitting(width - Padding.Across, Least, Gap, 1);

    int EndOfLine(int row) => Math.Min((row / _lanes + 1) * _lanes, _starts.Length - 1);

    void Fill()
    {
        var (first, last) = RowsInView();
        if (_filling || first == First && last == Last)
            return;
        _filling = true;
        for (var i = 0; i < _cells.Count; i++)
            if (First + i < first || First + i > last)
                Discard(_cells[i]);
        _nextCells.Clear();
        for (var row = first; row <= last && row >= 0; row++)
            _nextCells.Add(First >= 0 && row >= First && row < First + _cells.Count ? _cells[row - First] : CellFor(row));
        (_cells, _nextCells, First) = (_nextCells, _cells, first);
        _room.Relayout();
        _filling = false;
    }

    (int First, int Last) RowsInView()
    {
        var top = ScrollPosition;
        var bottom = ScrollPosition + ViewLength;
        if (_starts.Length < 2 || ViewLength <= 0)
            return (-1, -2);
        var first = Math.Clamp(RowAt(top), 0, _starts.Length - 2) / _lanes * _lanes;
        var last = first;
        while (last + 1 < _starts.Length - 1 && _starts[last + 1] < bottom)
            last++;
        return (first, last);
    }

    /// The last row that begins at or before this place.
    int RowAt(float position)
    {
        var found = Array.BinarySearch(_starts, position);
        return found >= 0 ? found : ~found - 1;
    }

    Node2D? CellFor(int row)
    {
        try
        {
            var cell = CellOf(row);
            if (cell == null)
                return null;
            if (cell.Parent != _room)
                _room.Add(cell);
            cell.Active = true;
            return cell;
        }
        catch (Exception e)
        {
            Log.Error($"Row {row} of {this} stays empty.", e);
            return null;
        }
    }

    void Discard(Node2D? cell)
    {
        if (cell == null)
            return;
        cell.Active = false;
        _store.GiveBack(cell);
    }

    /// As long as all rows together, with the cells where their rows are.
    sealed class Room(Recycler list) : Node2D
    {
        protected override Vector2 MeasureContent(float maxWidth) =>
            list.Horizontal ? new(list.ContentLength, 0) : new(float.IsFinite(maxWidth) ? maxWidth : 0, list.ContentLength);

        protected override void ArrangeChildren()
        {
            for (var i = 0; i < list._cells.Count; i++)
            {
                var place = list.PlaceOf(list.First + i);
                list._cells[i]?.Arrange(new(place.Left, place.Top), new(place.Width, place.Height));
            }
        }
    }
}
