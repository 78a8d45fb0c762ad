namespace Tallymar;

/// All places where items are shown.
public sealed class EconomyVisuals(params IReadOnlyList<ItemVisualsHandle> itemVisualsHandles)
{
    readonly List<Action> _afterInit = [];
    bool _initialized;

    /// Tells every place how each item type looks there. Of two providers with one name the later one counts.
    public void Init(IEnumerable<IItemVisualConfigProvider> visualConfigProviders)
    {
        foreach (var provider in visualConfigProviders)
            foreach (var handle in itemVisualsHandles)
                handle.AddVisualConfig(provider.TypeName, provider.GetItemVisualConfig(handle.Name));
        _initialized = true;
        _afterInit.ForEach(create => create());
        _afterInit.Clear();
    }

    /// Gives a new item type the looks of a known one, with texts of its own where there are some. Before `Init` it is remembered until then.
    public void CreateNewVisuals(IItemFactory itemFactory, IItemFactory connectedToItemFactory, IReadOnlyList<RemoteVisualConfig>? remoteVisualConfigs)
    {
        if (!_initialized)
        {
            _afterInit.Add(() => CreateNewVisuals(itemFactory, connectedToItemFactory, remoteVisualConfigs));
            return;
        }
        foreach (var handle in itemVisualsHandles)
            if (handle.GetVisualConfig(connectedToItemFactory) is { } look)
            {
                var texts = GetRemoteVisualConfigForHandle(remoteVisualConfigs, look)?.Clone();
                texts?.Init(look);
                handle.AddVisualConfig(itemFactory.TypeName, texts ?? look);
            }
    }

    public static RemoteVisualConfig? GetRemoteVisualConfigForHandle(IReadOnlyList<RemoteVisualConfig?>? remoteVisualConfigs, IItemVisualConfig visualConfig) =>
        remoteVisualConfigs?.FirstOrDefault(texts => texts != null && texts.ContextName == visualConfig.ContextName);
}
