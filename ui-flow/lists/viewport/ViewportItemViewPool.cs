namespace Vistrel;

/// A long list of one kind of view, of which only the rows in view exist. Its owner calls `SetViewport` at each move; a `ScrollerViewPool` needs no call.
public class ViewportItemViewPool<TItemView, TItemData, TItemViewPoolType>(TItemViewPoolType itemViewPool) : BaseViewportItemViewPool<TItemView, TItemData>
    where TItemView : Node2D, IItemView<TItemData>, IViewportItemView<TItemData>
    where TItemViewPoolType : ItemViewPool<TItemView>
{
    float? _itemHeight;

    public TItemViewPoolType ItemViewPool => itemViewPool;

    public ScrollView? ScrollRect { get; init; }

    /// All items are as large as the first, which alone is measured.
    public bool ConstantItemSize { get; init; }

    private protected override Node? Container => itemViewPool.Container;

    private protected override bool Progressive => base.Progressive && !ConstantItemSize;

    /// A view that is never shown. It measures the items.
    TItemView Prefab => field ??= itemViewPool.Prefab!();

    /// Of every item, with a constant size.
    float ItemHeight => ItemData.Count == 0 ? 0 : _itemHeight ??= Prefab.GetHeight(ItemData[0], 0);

    public override void Init(IReadOnlyList<TItemData> items)
    {
        _itemHeight = null;
        base.Init(items);
        ScrollRect?.LayoutNow();
    }

    /// For what the scroll area shows now; without one, for a screenful from the start.
    public void SetViewport()
    {
        if (ScrollRect is not { Window: var window, Content.Area: var content } list)
        {
            SetViewport(0, Canvas.Size.Y);
            return;
        }
        var min = Horizontal ? Inverse ? content.Width - window.Right : window.Left : Inverse ? window.Top : content.Height - window.Bottom;
        var length = Horizontal ? window.Width : window.Height;
        var total = TotalHeight;
        SetViewport(min, min + length);
        // A scroll area holds on to its upper left corner, which for these lists is the end that has just moved.
        if (Horizontal != Inverse || TotalHeight == total || TotalHeight <= length)
            return;
        list.LayoutNow();
        var share = Math.Clamp(min / (TotalHeight - length), 0, 1);
        list.Position = Horizontal ? list.Position with { X = 1 - share } : list.Position with { Y = share };
    }

    /// With a constant size it counts on beyond the ends, as if there were more items.
    public override float GetItemPosition(int index) => ConstantItemSize ? Padding.X + ItemHeight * index : base.GetItemPosition(index);

    public float GetPrefabPivot() => Horizontal ? Prefab.Pivot.X : Prefab.Pivot.Y;

    public override IReadOnlyList<TItemView> GetVisibleItemViews() => itemViewPool.GetItemViews();

    private protected override float Measure(int index) => ConstantItemSize ? ItemHeight : Prefab.GetHeight(ItemData[index], index);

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
