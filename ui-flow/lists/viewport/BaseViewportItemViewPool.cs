namespace Vistrel;

/// A long list that has views only for the items in a window, which its owner reports. Positions run along the list from its start.
public abstract class BaseViewportItemViewPool<TItemView, TItemData> where TItemView : Node2D, IItemView<TItemData>, IViewportItemView<TItemData>
{
    // The views from the first item in the window on; none for an item without a template.
    readonly List<TItemView?> _shown = [];
    Action<TItemView, int>? _onItemInited;
    int _first;

    // Where each item starts, and where the last one ends, without the padding.
    float[] _starts = [0];

    /// What gets the length of the list; the container of the views unless set.
    public Node2D? ContentTransform { get; init; }

    /// X lies before the first item, Y after the last.
    public Vector2 Padding { get; init; }

    public bool Horizontal { get; init; }

    /// The list begins at the top or on the right. Otherwise it grows upwards, or to the right.
    public bool Inverse { get; init; }

    /// With both paddings.
    public float TotalHeight => Padding.X + _starts[^1] + Padding.Y;

    private protected IReadOnlyList<TItemData> ItemData { get; private set; } = [];

    private protected abstract Node? Container { get; }

    /// Where the first item starts for a reported window.
    private protected virtual float WindowOrigin => Padding.X;

    int Count => _starts.Length - 1;

    /// The index after the last item in the window.
    int End => _first + _shown.Count;

    /// Measures the items and sizes the content. Views come with the next `SetViewport`.
    public virtual void Init(IReadOnlyList<TItemData> items)
    {
        ItemData = items;
        _starts = new float[items.Count + 1];
        for (var i = 0; i < items.Count; i++)
            _starts[i + 1] = _starts[i] + Measure(i);
        if ((ContentTransform ?? Container as Node2D) is { } content)
            SetLength(content, TotalHeight);
        GiveBackAll();
        _first = 0;
    }

    public void SetViewport(float min, float max)
    {
        var start = min - Padding.X - WindowOrigin;
        var end = max + Padding.Y - WindowOrigin;
        Jump(start, end);
        while (_first > 0 && _starts[_first] > start)
            Show(--_first, atFront: true);
        while (End < Count && _starts[End] < end)
            Show(End, atFront: false);
        while (_shown.Count > 1 && _starts[_first + 1] < start)
        {
            Hide(0);
            _first++;
        }
        while (_shown.Count > 1 && _starts[End - 1] > end)
            Hide(_shown.Count - 1);
    }

    /// Where the item starts. Beyond the ends of the list, where these lie.
    public virtual float GetItemPosition(int index) => Padding.X + _starts[Math.Clamp(index, 0, Count)];

    /// Beyond the ends of the list, the size of the first or last item.
    public float GetItemHeight(int index) => Count == 0 ? 0 : Length(Math.Clamp(index, 0, Count - 1));

    /// None outside the window.
    public TItemView? GetItemView(int index) => index >= _first && index < End ? _shown[index - _first] : null;

    /// In the order of their items.
    public abstract IReadOnlyList<TItemView> GetVisibleItemViews();

    /// Called with a view and the index of its item whenever one has been placed.
    public void SetOnItemInited(Action<TItemView, int>? onItemInited) => _onItemInited = onItemInited;

    private protected abstract float Measure(int index);

    /// A view that shows the item, as the first or last of those in use.
    private protected abstract TItemView? Take(TItemData item, bool atFront);

    private protected abstract void GiveBack(TItemView view);

    private protected abstract void ClearViews();

    /// A window that has left all shown items behind is reached without making views for those in between.
    void Jump(float start, float end)
    {
        if (_starts[_first] > end)
        {
            GiveBackAll();
            while (_first > 0 && _starts[_first] > start)
                _first--;
        }
        else if (_starts[End] < start)
        {
            _first = End;
            GiveBackAll();
            while (_first < Count && _starts[_first] < end)
                _first++;
        }
    }

    void Show(int index, bool atFront)
    {
        var view = Take(ItemData[index], atFront);
        _shown.Insert(atFront ? 0 : _shown.Count, view);
        if (view == null)
            return;
        view.Init(index);
        view.MoveToIndex(atFront ? 0 : int.MaxValue);
        Place(view, Padding.X + _starts[index], Length(index));
        _onItemInited?.Invoke(view, index);
    }

    void Hide(int slot)
    {
        if (_shown[slot] is { } view)
            GiveBack(view);
        _shown.RemoveAt(slot);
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

    float Length(int index) => _starts[index + 1] - _starts[index];

    void SetLength(Node2D node, float length) => node.Size = Along(node.Size, length);

    Vector2 Along(Vector2 both, float value) => Horizontal ? both with { X = value } : both with { Y = value };
}
