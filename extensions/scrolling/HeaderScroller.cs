namespace Olvix;

/// Shrinks a header while the list below it scrolls, and lets the list grow into the room. While it is off, both keep their sizes.
public sealed class HeaderScroller : Node
{
    /// What a list lower than `LongList` gets at its end: room to shrink the header, and more until it has been scrolled to there.
    const float RoomToCollapse = 1000, RoomUntilThere = 2000, LongList = 3000;

    float _initialHeight, _initialViewPortHeight, _initialTop;
    Edges _initialPadding;
    float _contentHeight;
    bool _initialized, _childrenChanged;

    /// Its content is the column whose padding changes.
    public ScrollView? ScrollRect { get; init; }

    /// The header.
    public Node2D? RectToResize { get; init; }

    /// What stretches from the header down: its upper margin follows.
    public Node2D? RectToAdjustTop { get; init; }

    public float MinHeight { get; init; } = 50;

    /// A short list gets no more room than the header needs, so that it cannot be scrolled away.
    public bool KeepsRowsInSight { get; init; }

    Column LayoutGroup => (Column)ScrollRect!.Content;

    public void Initialize()
    {
        if (ScrollRect is not { Content: Column } || RectToResize == null || RectToAdjustTop == null)
        {
            Log.Error("One or more required components are missing!");
            return;
        }
        ScrollRect.LayoutNow();
        ScrollRect.Position = Vector2.One;
        _initialHeight = RectToResize.Area.Height;
        _initialViewPortHeight = ScrollRect.Area.Height;
        _initialTop = RectToAdjustTop.Margins.Top;
        _initialPadding = LayoutGroup.Padding;
        UpdateScrollRect();
        if (_initialized)
            return;
        _initialized = true;
        ScrollRect.Scrolled += () =>
        {
            if (Active)
                OnScrollValueChanged(ScrollRect.Position);
        };
        LayoutGroup.ChildListChanged += () => _childrenChanged = true;
    }

    /// With the padding that the list had at first.
    public float GetItemsContentHeight() => LayoutGroup.Measure(LayoutGroup.Area.Width).Y - LayoutGroup.Padding.Down + _initialPadding.Down;

    public void UpdateScrollRect()
    {
        var height = GetItemsContentHeight();
        var threshold = height - _initialViewPortHeight + RoomToCollapse - MinHeight;
        var reachedBottom = ScrollRect!.Window.Top >= threshold;
        var bottom = _initialPadding.Bottom;
        ScrollRect.Enabled = height > _initialViewPortHeight;
        if (ScrollRect.Enabled && KeepsRowsInSight)
            bottom += Math.Max(0, _initialHeight - (height - _initialViewPortHeight));
        else if (ScrollRect.Enabled && height < LongList)
            bottom = Math.Max(bottom, (int)threshold) + (reachedBottom ? 0 : RoomUntilThere);
        _childrenChanged = false;
        if (bottom != LayoutGroup.Padding.Bottom)
        {
            LayoutGroup.Padding = LayoutGroup.Padding with { Bottom = bottom };
            LayoutGroup.LayoutNow();
        }
        _contentHeight = LayoutGroup.Area.Height;
    }

    /// The header shrinks a little faster than the list moves.
    public void OnScrollValueChanged(Vector2 scrollPosition)
    {
        UpdateScrollRect();
        SetHeight(Math.Max(MinHeight, _initialHeight - (1 - scrollPosition.Y) * LayoutGroup.Area.Height));
    }

    /// Gives the header its full height again, without scrolling the list back.
    public void Reset()
    {
        if (!_initialized || !Active)
            return;
        SetHeight(_initialHeight);
        LayoutGroup.Padding = _initialPadding;
    }

    protected override void Start()
    {
        if (!_initialized)
            Initialize();
    }

    protected override void Update()
    {
        if (_initialized && (_childrenChanged || LayoutGroup.Area.Height != _contentHeight))
            UpdateScrollRect();
    }

    void SetHeight(float height)
    {
        RectToResize!.Height = height;
        RectToAdjustTop!.Margins = RectToAdjustTop.Margins with { Top = _initialTop - (_initialHeight - height) };
    }
}
