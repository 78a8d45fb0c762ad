namespace Vistrel;

/// A list whose items need different views. Each item names its kind, and each kind has its template.
public class MultiTypeItemViewPool<TItemViewBase, TTypedItem>
    where TItemViewBase : Node, IItemView<TTypedItem>, ITypedItemView<TTypedItem>
    where TTypedItem : ITypedObject
{
    readonly List<TItemViewBase> _activeItems = [];
    readonly Dictionary<string, ItemTypeConfig<TItemViewBase>> _configs = [];
    Node? _container;
    Func<ITypedObject, Func<Node>?>? _prefabProvider;
    IInstanceListener<TItemViewBase>? _instanceListener;
    int _untrackedItems;
    bool _initiated;

    public MultiTypeItemViewPool()
    {
    }

    public MultiTypeItemViewPool(Node container, PrefabSource? prefabSource = null)
    {
        _container = container;
        PrefabSource = prefabSource;
    }

    /// Asked for the templates of all kinds that are not among the `ItemTypes`.
    public PrefabSource? PrefabSource { get; init; }

    public IReadOnlyList<ItemTypeConfig<TItemViewBase>> ItemTypes { get; init; } = [];

    Node Container => _container ??= Scene.Current.Add(new Node { Name = typeof(TItemViewBase).FullName! });

    public void SetContainer(Node container) => _container = container;

    public Node? GetContainer() => _container;

    /// Takes the place of the `PrefabSource`, until null is set.
    public void SetPrefabProvider(Func<ITypedObject, Func<Node>?>? provider) => _prefabProvider = provider;

    /// Happens by itself at the first use. Takes over the views that stand in the container already; other things there stay before the list.
    public void Initiate()
    {
        if (_initiated)
            return;
        _initiated = true;
        // Kinds with the same template share their views, which wait with the first of them.
        foreach (var config in ItemTypes)
            _configs[config.TypeName] = ItemTypes.First(other => other.Prefab == config.Prefab);
        var views = Container.Children.OfType<TItemViewBase>().ToArray();
        _untrackedItems = Container.Children.Count - views.Length;
        foreach (var view in views)
            if (ConfigOf(view) != null)
                RegisterItemViewInstance(view);
            else
                view.Active = false;
    }

    /// Shows one view for each item, in their order. Items of an unknown kind are left out.
    public IReadOnlyList<TItemViewBase> GetItemViews(IEnumerable<TTypedItem> items)
    {
        // They may come from the very views that are given back now.
        var wanted = items.ToArray();
        Clear();
        foreach (var item in wanted)
            GetNewItemView(item);
        return _activeItems;
    }

    public IReadOnlyList<TItemViewBase> GetItemViews() => _activeItems;

    /// One more view, which shows this item; null for an unknown kind.
    public TItemViewBase? GetNewItemView(TTypedItem item)
    {
        Initiate();
        TryAddConfigFromProvider(item);
        if (!_configs.TryGetValue(item.TypeName, out var config))
            return null;
        var view = config.GetInstance();
        if (view == null)
        {
            view = config.GetNewInstance(Container);
            if (view == null)
                return null;
            OnInstanceAdded(view);
        }
        view.Init(item);
        view.MoveToIndex(_untrackedItems + _activeItems.Count);
        _activeItems.Add(view);
        OnItemAdded(view);
        return view;
    }

    public IReadOnlyList<TItemViewBase> SetForEach(IEnumerable<TTypedItem> itemData, Action<TTypedItem, TItemViewBase> itemAction)
    {
        foreach (var view in GetItemViews(itemData).ToArray())
            itemAction(view.GetItem()!, view);
        return _activeItems;
    }

    /// Takes over a view that somebody else made, as the last one.
    public void AddItemView(TItemViewBase newItem)
    {
        Initiate();
        newItem.MoveTo(Container, keepPlace: true);
        _activeItems.Add(newItem);
        OnInstanceAdded(newItem);
        OnItemAdded(newItem);
    }

    /// In the container the index counts everything that stands there, also what comes before the list.
    public void InsertItemView(TItemViewBase newItem, int index)
    {
        Initiate();
        if (index < _activeItems.Count && newItem.Parent == _container)
            newItem.MoveToIndex(index);
        _activeItems.Insert(Math.Min(index, _activeItems.Count), newItem);
        OnInstanceAdded(newItem);
        OnItemAdded(newItem);
    }

    /// The view is no longer needed; `hard` destroys it.
    public void GiveBack(TItemViewBase itemView, bool hard = false)
    {
        Initiate();
        if (!_activeItems.Remove(itemView))
            return;
        OnItemRemoved(itemView);
        Release(itemView, hard);
        // The next view takes its place behind those in use, so none may hide among them.
        if (!hard)
            itemView.MoveToIndex(int.MaxValue);
    }

    /// The view stays as it is, but no longer belongs to the list.
    public void RemoveFromPool(TItemViewBase itemView)
    {
        Initiate();
        _activeItems.Remove(itemView);
        OnItemRemoved(itemView);
        OnInstanceRemoved(itemView);
    }

    public void Clear() => Clear(hard: false);

    /// Destroys the views in use; those that wait stay.
    public void HardClear() => Clear(hard: true);

    /// Takes over a view that stands in the container.
    public void RegisterItemViewInstance(TItemViewBase existingItemView)
    {
        if (existingItemView.Active)
        {
            _activeItems.Add(existingItemView);
            OnItemAdded(existingItemView);
        }
        else
            Release(existingItemView, hard: false);
        OnInstanceAdded(existingItemView);
    }

    /// Whether a view can be made for the item.
    public bool HasTypeConfig(ITypedObject item)
    {
        Initiate();
        return _configs.ContainsKey(item.TypeName) || PrefabFor(item) != null;
    }

    /// Asks for the template of the item's kind unless it is known.
    public void TryAddConfigFromProvider(ITypedObject item)
    {
        Initiate();
        if (!_configs.ContainsKey(item.TypeName))
            AddConfigFromProvider(item);
    }

    /// Takes the template that the item's kind has now, if there is one. If no other kind has it, the views of this kind in the container are taken, too.
    public void AddConfigFromProvider(ITypedObject item)
    {
        Initiate();
        if (PrefabFor(item) is not { } prefab)
            return;
        if (_configs.Values.FirstOrDefault(config => config.Prefab == prefab) is { } shared)
        {
            _configs[item.TypeName] = shared;
            return;
        }
        _configs[item.TypeName] = new(item.TypeName, prefab);
        foreach (var view in Container.FindAll<TItemViewBase>().ToArray())
            if (view.TypeName == item.TypeName && !_activeItems.Contains(view))
                RegisterItemViewInstance(view);
    }

    /// Hears at once of the views of the `ItemTypes` that wait.
    public void SetInstanceListener(IInstanceListener<TItemViewBase>? instanceListener)
    {
        _instanceListener = instanceListener;
        foreach (var view in ItemTypes.SelectMany(config => config.Instances).ToArray())
            instanceListener?.OnInstanceAdded(view);
    }

    /// Where the taps on the views go; lists that nobody taps have none.
    private protected virtual ClickSlot<TItemViewBase>? Clicks => null;

    /// The list has one more view, in use or not.
    protected virtual void OnInstanceAdded(TItemViewBase view)
    {
        _instanceListener?.OnInstanceAdded(view);
        Clicks?.Wire(view);
    }

    /// The view left the list, but was not destroyed.
    protected virtual void OnInstanceRemoved(TItemViewBase view)
    {
        _instanceListener?.OnInstanceRemoved(view);
        Clicks?.Unwire(view);
    }

    /// The view has come into use.
    protected virtual void OnItemAdded(TItemViewBase view) { }

    protected virtual void OnItemRemoved(TItemViewBase view) { }

    void Clear(bool hard)
    {
        Initiate();
        var views = _activeItems.ToArray();
        _activeItems.Clear();
        foreach (var view in views)
        {
            OnItemRemoved(view);
            Release(view, hard);
        }
    }

    void Release(TItemViewBase view, bool hard)
    {
        if (ConfigOf(view) is { } config)
            config.GiveBackInstance(view, hard);
        else if (hard)
            view.Destroy();
        else
            view.Active = false;
    }

    ItemTypeConfig<TItemViewBase>? ConfigOf(TItemViewBase view) => _configs.GetValueOrDefault(view.TypeName ?? "");

    Func<Node>? PrefabFor(ITypedObject item) => _prefabProvider != null ? _prefabProvider(item) : PrefabSource?.GetPrefab(item);
}
