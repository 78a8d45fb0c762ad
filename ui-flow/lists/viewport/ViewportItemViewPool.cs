namespace Vistrel;

/// A long list of one kind of view in a scroll area, of which only the rows in view exist.
public class ViewportItemViewPool<TItemView, TItemData, TItemViewPoolType>(TItemViewPoolType itemViewPool) : BaseViewportItemViewPool<TItemView, TItemData>
    where TItemView : Node2D, IItemView<TItemData>, IViewportItemView<TItemData>
    where TItemViewPoolType : ItemViewPool<TItemView>
{
    public TItemViewPoolType ItemViewPool => itemViewPool;

    public ScrollView? ScrollRect { get; init; }

    /// All items are as large as the first, which alone is measured.
    public bool ConstantItemSize { get; init; }

    private protected override Node? Container => itemViewPool.Container;

    /// A view that is never shown. It measures the items.
    TItemView Prefab => field ??= itemViewPool.Prefab!();

    float _itemHeight;

    public override void Init(IReadOnlyList<TItemData> items)
    {
        _itemHeight = ConstantItemSize && items.Count > 0 ? Prefab.GetHeight(items[0], 0) : 0;
        base.Init(items);
        ScrollRect?.LayoutNow();
    }

    /// For what the scroll area shows now; without one, for a screenful from the start.
    public void SetViewport()
    {
        if (ScrollRect is not { Window: var window, Content.Area: var content })
            SetViewport(0, Canvas.Size.Y);
        else if (Horizontal)
            SetViewport(Inverse ? content.Width - window.Right : window.Left, Inverse ? content.Width - window.Left : window.Right);
        else
            SetViewport(Inverse ? window.Top : content.Height - window.Bottom, Inverse ? window.Bottom : content.Height - window.Top);
    }

    public override float GetItemPosition(int index) => ConstantItemSize ? Padding.X + _itemHeight * index : base.GetItemPosition(index);

    public float GetPrefabPivot() => Horizontal ? Prefab.Pivot.X : Prefab.Pivot.Y;

    public override IReadOnlyList<TItemView> GetVisibleItemViews() => itemViewPool.GetItemViews();

    private protected override float Measure(int index) => ConstantItemSize ? _itemHeight : Prefab.GetHeight(ItemData[index], index);

    private protected override TItemView Take(TItemData item, bool atFront)
    {
        var view = itemViewPool.GetNewItemView();
        view.Init(item);
        if (atFront)
        {
            itemViewPool.RemoveFromPool(view);
            itemViewPool.InsertItemView(view, 0);
        }
        return view;
    }

    private protected override void GiveBack(TItemView view) => itemViewPool.GiveBack(view);

    private protected override void ClearViews() => itemViewPool.Clear();
}

/// The same over a plain pool.
public class ViewportItemViewPool<TItemView, TItemData>(Node container, Func<TItemView> prefab)
    : ViewportItemViewPool<TItemView, TItemData, ItemViewPool<TItemView>>(new(container, prefab))
    where TItemView : Node2D, IItemView<TItemData>, IViewportItemView<TItemData>;
