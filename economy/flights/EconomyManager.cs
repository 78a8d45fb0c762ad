namespace Tallymar;

/// Where screens find the economy, and what shows how items come and go. Balances change at once; their counters wait for what flies to them.
public sealed class EconomyManager : MonoPersistentSingleton<EconomyManager>
{
    Economy? _economy;
    ItemVisualsHandle? _collectVisualsHandle;
    ItemVisualsHandle? _costVisualsHandle;

    public Economy Economy => _economy ?? throw new InvalidOperationException("EconomyManager not initialized");

    /// What things cost.
    public ScriptableObjectItemConfig? MainCurrencyConfig { get; private set; }

    /// Its amount says how far the player has come.
    public ScriptableObjectItemConfig? ProgressionCurrencyConfig { get; private set; }

    public int MainCurrencyAmount => _economy?.AmountOf(MainCurrencyConfig) ?? 0;
    public int ProgressionCurrencyAmount => _economy?.AmountOf(ProgressionCurrencyConfig) ?? 0;

    public bool Initialized
    {
        get
        {
            if (_economy == null)
                Log.Error("EconomyManager not initialized");
            return _economy != null;
        }
    }

    /// The looks for the last two places make the views that show how something comes, and how it goes.
    public void Init(Economy economy, ScriptableObjectItemConfig mainCurrency, ScriptableObjectItemConfig progressionCurrency,
        ItemVisualsHandle collectVisualsHandle, ItemVisualsHandle costVisualsHandle)
    {
        _economy = economy;
        MainCurrencyConfig = mainCurrency;
        ProgressionCurrencyConfig = progressionCurrency;
        _collectVisualsHandle = collectVisualsHandle;
        _costVisualsHandle = costVisualsHandle;
    }

    // The views are made below `spawn`, or over everything without one: in its middle, or at `spawnPosition` unless that is zero.

    /// Gives the item and shows how it arrives.
    public Task AnimateCollectionAndAddItem(IEconomyItem? item, Node? spawn, Vector3 spawnPosition, CancellationToken token,
        float duration = 1, ItemVisualsHandle? overrideVisualHandle = null) =>
        item?.Amount == 0 ? Task.CompletedTask
            : Animate(item, it => Economy.AddItem(it), overrideVisualHandle ?? _collectVisualsHandle, spawn, spawnPosition, duration, token);

    /// Shows how something arrives that the player has already. Lets its counter go in the end, for whoever held it back.
    public Task AnimateCollection(IEconomyItem? item, Node? spawn, Vector3 spawnPosition, CancellationToken token,
        float duration = 1, ItemVisualsHandle? overrideVisualHandle = null) =>
        Animate(item, null, overrideVisualHandle ?? _collectVisualsHandle, spawn, spawnPosition, duration, token);

    /// The same for a view that somebody has made and filled, and who lets the counter go herself.
    public Task AnimateCollection(ICollectableItemView? itemView, CancellationToken token, float duration = 1) => Play(itemView, null, duration, token);

    /// Takes the item, also one below zero, and shows how it leaves.
    public Task AnimateRemovalAndRemoveItem(IEconomyItem? item, Node? spawn, CancellationToken token, float duration = 1,
        ItemVisualsHandle? overrideVisualHandle = null) =>
        Animate(item, Take, overrideVisualHandle ?? _costVisualsHandle, spawn, default, duration, token);

    /// Shows how something leaves that was taken already. Lets its counter go in the end, for whoever held it back.
    public Task AnimateRemoval(IEconomyItem? item, Node? spawn, CancellationToken token, float duration = 1, ItemVisualsHandle? overrideVisualHandle = null) =>
        Animate(item, null, overrideVisualHandle ?? _costVisualsHandle, spawn, default, duration, token);

    /// A view that does not show the item yet. Null when the item has none.
    public ICollectableItemView? GetCollectableItemView(IEconomyItem? item, Node? spawn, Vector3 spawnPosition, ItemVisualsHandle? overrideVisualHandle = null)
    {
        if (item == null || (overrideVisualHandle ?? _collectVisualsHandle)?.GetPrefab(item)?.Invoke() is not { } made)
            return null;
        if (made is not ICollectableItemView view)
        {
            Log.Error($"What should show {item.TypeName} is a {made.GetType().Name}, which cannot be collected.");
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

    async Task Animate(IEconomyItem? item, Action<IEconomyItem>? change, ItemVisualsHandle? looks, Node? spawn, Vector3 spawnPosition,
        float duration, CancellationToken token)
    {
        if (!Initialized || item == null)
            return;
        var factory = Economy.GetFactory(item.TypeName);
        if (change != null)
            Economy.PauseItemUpdatedCallbacks(factory);
        try
        {
            change?.Invoke(item);
            await Play(GetCollectableItemView(item, spawn, spawnPosition, looks), item, duration, token);
        }
        finally
        {
            Economy.ResumeItemUpdatedCallbacks(factory, withUpdate: true);
        }
    }

    static async Task Play(ICollectableItemView? view, IEconomyItem? item, float duration, CancellationToken token)
    {
        if (view == null)
            return;
        try
        {
            if (item != null)
                view.Init(item);
            await view.Collect(duration, token);
        }
        catch
        {
            // Nobody else would clear it away.
            (view as Node)?.Destroy();
            throw;
        }
    }

    void Take(IEconomyItem item)
    {
        if (item.Amount < 0)
            Economy.AddItem(item);
        else
            Economy.RemoveItem(item);
    }
}
