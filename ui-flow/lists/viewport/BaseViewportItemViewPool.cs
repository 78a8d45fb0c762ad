namespace Vistrel;

/// A long list that has views only for the items in a window, which its owner reports. Positions run along the list from its start.
public abstract class BaseViewportItemViewPool<TItemView, TItemData> where TItemView : Node2D, IItemView<TItemData>, IViewportItemView<TItemData>
{
    // From the first item in the window on, with the room that each was given; no view for an item without a template.
    readonly List<(TItemView? View, float Length)> _shown = [];
    Action<TItemView, int>? _onItemInited;
    int _first;
    int _measuredCount;

    // Where the shown items start and end, without the padding. Doubles, so that long scrolling does not shift them.
    double _start, _end;

    /// What gets the length of the list; the container of the views unless set.
    public Node2D? ContentTransform { get; init; }

    /// X lies before the first item, Y after the last.
    public Vector2 Padding { get; init; }

    public bool Horizontal { get; init; }

    /// The list begins at the top or on the right. Otherwise it grows upwards, or to the right.
    public bool Inverse { get; init; }

    /// Items are measured only when the window comes near them, and the content grows meanwhile. For lists that are costly to measure.
    public bool ProgressiveContentSize { get; init; }

    /// With both paddings.
    public float TotalHeight { get; private set; }

    private protected IReadOnlyList<TItemData> ItemData { get; private set; } = [];

    private protected abstract Node? Container { get; }

    /// Where the first item starts for a reported window.
    private protected virtual float WindowOrigin => Padding.X;

    private protected virtual bool Progressive => ProgressiveContentSize && Count > 0;

    int Count => ItemData.Count;

    int End => _first + _shown.Count;

    /// Sizes the content; views come with the next `SetViewport`. The list stays the caller's, who may add and remove at its end.
    public virtual void Init(IReadOnlyList<TItemData> items)
    {
        ItemData = items;
        MeasureAll();
        Rewind();
    }

    /// Tells the list which part of it can be seen: items there get views, and all others give theirs back.
    public void SetViewport(float min, float max)
    {
        FollowChanges();
        // Views are there as far ahead of the window as the paddings are long.
        var start = min - Padding.X - WindowOrigin;
        var end = max + Padding.Y - WindowOrigin;
        Jump(start, end);
        while (_first > 0 && _start > start)
            Show(--_first, atFront: true);
        while (End < Count && _end < end)
            Show(End, atFront: false);
        while (_shown.Count > 1 && _start + _shown[0].Length < start)
        {
            _start += Hide(0);
            _first++;
        }
        while (_shown.Count > 1 && _end - _shown[^1].Length > end)
            _end -= Hide(_shown.Count - 1);
        if (Progressive)
            Grow();
    }

    /// Where the item starts. Beyond the ends of the list, where these lie.
    public virtual float GetItemPosition(int index) => Padding.X + Enumerable.Range(0, Math.Clamp(index, 0, Count)).Sum(Measure);

    /// Beyond the ends of the list, the size of the first or last item.
    public float GetItemHeight(int index) => Count == 0 ? 0 : Measure(Math.Clamp(index, 0, Count - 1));

    public TItemView? GetItemView(int index) => index >= _first && index < End ? _shown[index - _first].View : null;

    /// In the order of their items.
    public abstract IReadOnlyList<TItemView> GetVisibleItemViews();

    /// Called with a view and the index of its item whenever one has been placed.
    public void SetOnItemInited(Action<TItemView, int>? onItemInited) => _onItemInited = onItemInited;

    private protected abstract float Measure(int index);

    /// A view that shows the item, as the first or last of those in use.
    private protected abstract TItemView? Take(TItemData item, bool atFront);

    private protected abstract void GiveBack(TItemView view);

    private protected abstract void ClearViews();

    void MeasureAll()
    {
        _measuredCount = Count;
        SetTotal(Progressive ? TotalHeight : GetItemPosition(Count) + Padding.Y);
    }

    /// The content reaches one item beyond those in view, so that there is always somewhere to scroll to.
    void Grow()
    {
        var known = Padding.X + (float)_end + Padding.Y;
        SetTotal(End == Count ? known : Math.Max(TotalHeight, known + Measure(End)));
    }

    void SetTotal(float total)
    {
        TotalHeight = total;
        if ((ContentTransform ?? Container as Node2D) is { } content)
            SetLength(content, total);
    }

    /// Begins anew when shown items are gone, or when sizes have changed so that the first item no longer lies at the start.
    void FollowChanges()
    {
        var stale = End > Count || (_first == 0 && Math.Abs(_start) > 0.5);
        if (stale || Count != _measuredCount)
            MeasureAll();
        if (stale)
            Rewind();
    }

    void Rewind()
    {
        GiveBackAll();
        _first = 0;
        _start = 0;
        _end = 0;
    }

    /// A window that has left all shown items behind is reached without making views for those in between.
    void Jump(float start, float end)
    {
        if (_start > end)
        {
            GiveBackAll();
            while (_first > 0 && _start > start)
                _start -= Measure(--_first);
            _end = _start;
        }
        else if (_end < start)
        {
            _first = End;
            GiveBackAll();
            while (_first < Count && _end < end)
                _end += Measure(_first++);
            _start = _end;
        }
    }

    void Show(int index, bool atFront)
    {
        var view = Take(ItemData[index], atFront);
        var length = Measure(index);
        var position = atFront ? _start - length : _end;
        if (atFront)
            _start = position;
        else
            _end += length;
        _shown.Insert(atFront ? 0 : _shown.Count, (view, length));
        if (view == null)
            return;
        view.Init(index);
        view.MoveToIndex(atFront ? 0 : int.MaxValue);
        Place(view, Padding.X + (float)position, length);
        _onItemInited?.Invoke(view, index);
    }

    /// Gives the item's view back, and says how much room the item had.
    float Hide(int slot)
    {
        var (view, length) = _shown[slot];
        if (view != null)
            GiveBack(view);
        _shown.RemoveAt(slot);
        return length;
    }

    void GiveBackAll()
    {
        ClearViews();
        _shown.Clear();
    }

    /// The view hangs on the edge at which the list starts; across the list it stays as it is.
    void Place(TItemView view, float start, float length)
    {
        var edge = Inverse ? 1 : 0;
        view.Anchor = new(Along(view.Anchor.Min, edge), Along(view.Anchor.Max, edge));
        SetLength(view, length);
        var pivot = Horizontal ? view.Pivot.X : view.Pivot.Y;
        view.Offset = Along(view.Offset, Inverse ? -(start + length * (1 - pivot)) : start + length * pivot);
    }

    void SetLength(Node2D node, float length) => node.Size = Along(node.Size, length);

    Vector2 Along(Vector2 both, float value) => Horizontal ? both with { X = value } : both with { Y = value };
}
