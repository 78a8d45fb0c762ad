namespace Vistrel;

/// A list of views of one kind. Views that are no longer needed wait, hidden, for their next use.
public class ItemViewPool<TItemView> where TItemView : Node
{
    // The views in use are the first of all views, in the same order.
    // `ReverseOrder` and `InsertItemView` may put spare ones between them: then ask for all with `GetItemViews(count)` before you take a new one.
    readonly List<TItemView> _items = [];
    readonly List<TItemView> _activeItems = [];
    IInstanceListener<TItemView>? _instanceListener;
    bool _initiated;

    public ItemViewPool()
    {
    }

    public ItemViewPool(Node container, Func<TItemView> prefab) => Setup(container, prefab);

    /// Where the views stand. Without one they get a node of their own in the current scene.
    public Node? Container { get; private set; }

    public Func<TItemView>? Prefab { get; set; }

    public void Setup(Node container, Func<TItemView> prefab)
    {
        Container = container;
        Prefab = prefab;
    }

    /// Happens by itself at the first use. Takes over the views that stand in the container already.
    public void Initiate()
    {
        if (_initiated)
            return;
        _initiated = true;
        Container ??= Scene.Current.Add(new Node { Name = typeof(TItemView).FullName! });
        _items.AddRange(Container.Children.OfType<TItemView>());
        foreach (var view in _items.ToArray())
        {
            OnInstanceAdded(view);
            if (view.Active)
                _activeItems.Add(view);
        }
    }

    /// Shows exactly this many views. The list given back is the pool's own, which the next call changes.
    public IReadOnlyList<TItemView> GetItemViews(int count)
    {
        Initiate();
        Provide(count);
        foreach (var view in _activeItems.ToArray())
            OnItemRemoved(view);
        _activeItems.Clear();
        foreach (var view in _items.ToArray())
        {
            var used = _activeItems.Count < count;
            if (used)
            {
                _activeItems.Add(view);
                OnItemAdded(view);
            }
            view.Active = used;
        }
        return _activeItems;
    }

    public IReadOnlyList<TItemView> GetItemViews()
    {
        Initiate();
        return _activeItems;
    }

    /// All views, first those in use.
    public IReadOnlyList<TItemView> GetItemViewInstances()
    {
        Initiate();
        return _items;
    }

    /// One more view, after the others.
    public TItemView GetNewItemView()
    {
        Initiate();
        Provide(_activeItems.Count + 1);
        var view = Take();
        OnItemAdded(view);
        return view;
    }

    /// Shows one view for each item; `itemAction` tells the view what to show.
    public void SetForEach<TItemData>(IEnumerable<TItemData> itemData, Action<TItemData, TItemView> itemAction)
    {
        var items = itemData as IReadOnlyList<TItemData> ?? [.. itemData];
        var views = GetItemViews(items.Count);
        for (var i = 0; i < items.Count && i < views.Count; i++)
            itemAction(items[i], views[i]);
    }

    /// Takes over a view that somebody else made, and leaves it where it is.
    public void InsertItemView(TItemView newItem, int index)
    {
        Initiate();
        _items.Insert(Math.Min(index, _items.Count), newItem);
        _activeItems.Insert(Math.Min(index, _activeItems.Count), newItem);
        OnInstanceAdded(newItem);
        OnItemAdded(newItem);
    }

    /// The view is no longer needed; `hard` destroys it.
    public void GiveBack(TItemView? itemView, bool hard = false)
    {
        if (!itemView.IsAlive())
            return;
        itemView.Active = false;
        _activeItems.Remove(itemView);
        _items.Remove(itemView);
        // Before the first use the container still has all views, and hands them over then.
        if (!hard && _initiated)
            _items.Add(itemView);
        OnItemRemoved(itemView);
        if (hard)
            itemView.Destroy();
        else
            itemView.MoveToIndex(int.MaxValue);
    }

    /// The view stays as it is, but no longer belongs to the list.
    public void RemoveFromPool(TItemView itemView)
    {
        Initiate();
        _activeItems.Remove(itemView);
        _items.Remove(itemView);
        OnItemRemoved(itemView);
        OnInstanceRemoved(itemView);
    }

    /// Shows nothing; `hard` destroys the views in use and forgets the others.
    public void Clear(bool hard = false)
    {
        if (!hard)
        {
            GetItemViews(0);
            return;
        }
        Initiate();
        foreach (var view in _activeItems.ToArray())
            GiveBack(view, hard: true);
        _items.Clear();
        _activeItems.Clear();
    }

    /// Hears at once of the views that are there.
    public void SetInstanceListener(IInstanceListener<TItemView>? instanceListener)
    {
        _instanceListener = instanceListener;
        foreach (var view in _items.ToArray())
            instanceListener?.OnInstanceAdded(view);
    }

    /// The same seed gives the same order.
    public void ShuffleActive(bool reorderHierarchy = true, bool rebuildLayout = true, int? seed = null)
    {
        Initiate();
        if (_activeItems.Count < 2)
            return;
        var unused = _items.Except(_activeItems).ToArray();
        Shuffle(_activeItems, seed);
        _items.Clear();
        _items.AddRange(_activeItems);
        _items.AddRange(unused);
        Reorder(reorderHierarchy, rebuildLayout);
    }

    /// Unused views are mixed in; which views are seen changes with the next `GetItemViews`.
    public void ShuffleAllInstances(bool reorderHierarchy = true, bool rebuildLayout = true, int? seed = null)
    {
        Initiate();
        if (_items.Count < 2)
            return;
        Shuffle(_items, seed);
        var used = _activeItems.Count;
        _activeItems.Clear();
        _activeItems.AddRange(_items.Take(used));
        Reorder(reorderHierarchy, rebuildLayout);
    }

    public void ReverseOrder(bool reorderHierarchy = true, bool rebuildLayout = true)
    {
        Initiate();
        if (_items.Count < 2)
            return;
        _items.Reverse();
        _activeItems.Reverse();
        Reorder(reorderHierarchy, rebuildLayout);
    }

    /// The list has one more view, in use or not.
    protected virtual void OnInstanceAdded(TItemView view) => _instanceListener?.OnInstanceAdded(view);

    /// The view left the list, but was not destroyed.
    protected virtual void OnInstanceRemoved(TItemView view) => _instanceListener?.OnInstanceRemoved(view);

    /// The view has come into use.
    protected virtual void OnItemAdded(TItemView view) { }

    protected virtual void OnItemRemoved(TItemView view) { }

    /// Makes views until there are this many; `bind` tells each new one what to show.
    private protected void Provide(int count, Action<TItemView>? bind = null)
    {
        // Somebody else may have destroyed a view.
        if (_items.RemoveAll(view => !view.Alive) > 0)
            _activeItems.RemoveAll(view => !view.Alive);
        while (_items.Count < count)
        {
            var make = Prefab ?? throw new InvalidOperationException($"A list of {typeof(TItemView).Name} does not know how to make one.");
            var view = Container!.Add(make());
            bind?.Invoke(view);
            _items.Add(view);
            OnInstanceAdded(view);
        }
    }

    /// Brings the first unused view into use.
    private protected TItemView Take()
    {
        var view = _items[_activeItems.Count];
        _activeItems.Add(view);
        view.Active = true;
        return view;
    }

    static void Shuffle(List<TItemView> views, int? seed) => (seed is { } given ? new Chance((uint)given) : Game.Chance).Shuffle(views);

    void Reorder(bool hierarchy, bool layout)
    {
        if (hierarchy)
            for (var i = 0; i < _items.Count; i++)
                _items[i].MoveToIndex(i);
        if (layout)
            (Container as Node2D)?.LayoutNow();
    }
}
