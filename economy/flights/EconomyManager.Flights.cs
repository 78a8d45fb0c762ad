namespace Tallymar;

/// How items come and go. Balances change at once; their counters wait for what flies to them.
/// A view is made below `spawn`, or below the manager without one: in its middle, or at `spawnPosition` unless that is zero.
public partial class EconomyManager
{
    public virtual Task AnimateCollectionAndAddItem(IEconomyItem? item, Node? spawn, Vector3 spawnPosition, CancellationToken token,
        float duration = 1, Action? onStart = null, Action? onComplete = null, ItemVisualsHandle? overrideVisualHandle = null) =>
        !Initialized || item?.Amount == 0 ? Task.CompletedTask
            : Animate(item, it => Economy.AddItem(it), it => GetCollectableItemView(it, spawn, spawnPosition, overrideVisualHandle),
                new(duration, onStart, onComplete, token));

    /// Shows how something arrives that the player has already. Lets its counter go in the end, for whoever held it back.
    public virtual Task AnimateCollection(IEconomyItem? item, Node? spawn, Vector3 spawnPosition, CancellationToken token,
        float duration = 1, Action? onStart = null, Action? onComplete = null, ItemVisualsHandle? overrideVisualHandle = null) =>
        Animate(item, null, it => GetCollectableItemView(it, spawn, spawnPosition, overrideVisualHandle), new(duration, onStart, onComplete, token));

    /// The same for a view that the caller has made and filled. It does not let the counter go: that is left to the caller, too.
    public virtual Task AnimateCollection(ICollectableItemView? itemView, CancellationToken token,
        float duration = 1, Action? onStart = null, Action? onComplete = null) =>
        Initialized && itemView != null ? Play(itemView, null, new(duration, onStart, onComplete, token)) : Task.CompletedTask;

    /// Takes the item, be its amount written with a minus or without, and shows how it leaves. With a `spawn` it always leaves from there.
    public virtual Task AnimateRemovalAndRemoveItem(IEconomyItem? item, Node? spawn, Vector3 spawnPosition, CancellationToken token,
        float duration = 1, Action? onStart = null, Action? onComplete = null, ItemVisualsHandle? overrideVisualHandle = null) =>
        Animate(item, Take, it => SpawnCost(it, spawn, spawnPosition, overrideVisualHandle), new(duration, onStart, onComplete, token));

    /// Shows how something leaves that was taken already. Lets its counter go in the end, for whoever held it back.
    public virtual Task AnimateRemoval(IEconomyItem? item, Node? spawn, Vector3 spawnPosition, CancellationToken token,
        float duration = 1, Action? onStart = null, Action? onComplete = null, ItemVisualsHandle? overrideVisualHandle = null) =>
        Animate(item, null, it => SpawnCost(it, spawn, spawnPosition, overrideVisualHandle), new(duration, onStart, onComplete, token));

    /// A view that does not show the item yet. Null when the item has none.
    public ICollectableItemView? GetCollectableItemView(
        IEconomyItem? item, Node? spawn, Vector3 spawnPosition, ItemVisualsHandle? overrideVisualHandle = null) =>
        Initialized && item != null ? Spawn(item, overrideVisualHandle ?? _collectVisualsHandle, spawn, spawnPosition) : null;

    ICollectableItemView? SpawnCost(IEconomyItem item, Node? spawn, Vector3 spawnPosition, ItemVisualsHandle? visuals) =>
        Spawn(item, visuals ?? _costVisualsHandle, spawn, spawn == null ? spawnPosition : default);

    ICollectableItemView? Spawn(IEconomyItem item, ItemVisualsHandle? visuals, Node? spawn, Vector3 spawnPosition)
    {
        if (visuals?.GetPrefab(item)?.Invoke() is not { } made)
            return null;
        if (made is not ICollectableItemView view)
        {
            Log.Warning($"What should show {item.TypeName} is a {made.GetType().Name}, which cannot be collected.");
            return null;
        }
        (spawn ?? this).Add(made);
        if (made is Node2D flat)
        {
            flat.Free = true;
            flat.Layer = Layers.Prizes;
            flat.LayoutNow();
        }
        if (spawnPosition != default)
            made.WorldPosition = spawnPosition;
        return view;
    }

    async Task Animate(IEconomyItem? item, Action<IEconomyItem>? change, Func<IEconomyItem, ICollectableItemView?> makeView, Performance performance)
    {
        if (!Initialized || item == null)
            return;
        var factory = Economy.GetFactory(item.TypeName);
        if (change != null)
            Economy.PauseItemUpdatedCallbacks(factory);
        try
        {
            change?.Invoke(item);
            await Play(makeView(item), item, performance);
        }
        finally
        {
            Economy.ResumeItemUpdatedCallbacks(factory, withUpdate: true);
        }
    }

    /// Without a view nothing flies, but the caller hears of beginning and end all the same.
    static async Task Play(ICollectableItemView? view, IEconomyItem? item, Performance performance)
    {
        try
        {
            performance.OnStart?.Invoke();
            if (item != null)
                view?.Init(item);
            if (view != null)
                await view.Collect(performance.Duration, performance.Token);
        }
        catch
        {
            // Nobody else would clear it away.
            (view as Node)?.Destroy();
            throw;
        }
        performance.OnComplete?.Invoke();
    }

    void Take(IEconomyItem item)
    {
        if (item.Amount < 0)
            Economy.AddItem(item);
        else
            Economy.RemoveItem(item);
    }

    readonly record struct Performance(float Duration, Action? OnStart, Action? OnComplete, CancellationToken Token);
}
