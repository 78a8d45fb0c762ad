namespace Vistrel;

/// A long list whose items need different views. An item without a template takes no room.
public class MultiTypeViewportItemViewPool<TItemView, TItemData> : BaseViewportItemViewPool<TItemView, TItemData>
    where TItemView : Node2D, IItemView<TItemData>, ITypedItemView<TItemData>, IViewportItemView<TItemData>
    where TItemData : ITypedObject
{
    // For each template a view that is never shown. It measures the items.
    readonly Dictionary<Func<Node>, TItemView?> _prefabs = [];
    Func<ITypedObject, Func<Node>?>? _prefabProvider;

    public MultiTypeViewportItemViewPool(Node container, PrefabSource? prefabSource = null)
    {
        ItemViewPool = new(container);
        if (prefabSource != null)
            SetPrefabSource(prefabSource);
    }

    public MultiTypeItemViewPool<TItemView, TItemData> ItemViewPool { get; }

    private protected override Node? Container => ItemViewPool.GetContainer();

    /// Its windows are counted from the first item, without the padding before it.
    private protected override float WindowOrigin => 0;

    public void SetPrefabSource(PrefabSource prefabSource) => SetPrefabProvider(prefabSource.GetPrefab);

    public void SetPrefabProvider(Func<ITypedObject, Func<Node>?> provider)
    {
        _prefabProvider = provider;
        ItemViewPool.SetPrefabProvider(provider);
    }

    public override IReadOnlyList<TItemView> GetVisibleItemViews() => ItemViewPool.GetItemViews();

    private protected override float Measure(int index)
    {
        if (_prefabProvider?.Invoke(ItemData[index]) is not { } make)
            return 0;
        if (!_prefabs.TryGetValue(make, out var prefab))
            _prefabs[make] = prefab = make() as TItemView;
        return prefab?.GetHeight(ItemData[index], index) ?? 0;
    }

    private protected override TItemView? Take(TItemData item, bool atFront)
    {
        var view = ItemViewPool.GetNewItemView(item);
        if (view != null && atFront)
        {
            ItemViewPool.RemoveFromPool(view);
            ItemViewPool.InsertItemView(view, 0);
        }
        return view;
    }

    private protected override void GiveBack(TItemView view) => ItemViewPool.GiveBack(view);

    private protected override void ClearViews() => ItemViewPool.Clear();
}
