namespace Tallymar;

/// Tells everybody who follows a balance, unless its counter waits for something that still flies.
public sealed partial class Economy
{
    readonly Dictionary<string, Action<IEconomyItem, IItemFactory>> _onItemUpdatedTyped = [];
    readonly HashSet<string> _paused = [];
    Action<IEconomyItem?, IItemFactory, int>? _onItemUpdated;

    /// Hears of every change: the balance after it, its type, and what was added to it. That is 0 when counters that were held
    /// back catch up, and after an update with the balance's own item.
    public void RegisterItemUpdatedCallback(Action<IEconomyItem?, IItemFactory, int> callback) => _onItemUpdated += callback;

    public void UnregisterItemUpdatedCallback(Action<IEconomyItem?, IItemFactory, int> callback) => _onItemUpdated -= callback;

    /// Hears of the changes of one type, except while they are held back: this is for what shows the balance.
    public void RegisterTypedItemUpdatedCallback(IItemFactory? itemFactory, Action<IEconomyItem, IItemFactory> callback)
    {
        if (itemFactory != null)
            _onItemUpdatedTyped[itemFactory.TypeName] = _onItemUpdatedTyped.GetValueOrDefault(itemFactory.TypeName) + callback;
    }

    public void UnregisterTypedItemUpdatedCallback(IItemFactory? itemFactory, Action<IEconomyItem, IItemFactory> callback)
    {
        if (itemFactory == null)
            return;
        var left = _onItemUpdatedTyped.GetValueOrDefault(itemFactory.TypeName) - callback;
        if (left == null)
            _onItemUpdatedTyped.Remove(itemFactory.TypeName);
        else
            _onItemUpdatedTyped[itemFactory.TypeName] = left;
    }

    /// Holds the counters of a type back while something flies there. Whoever does it lets them go in `finally`; that frees them for all.
    public void PauseItemUpdatedCallbacks(IItemFactory? itemFactory)
    {
        if (itemFactory != null)
            _paused.Add(itemFactory.TypeName);
    }

    public bool IsHeldBack(IItemFactory itemFactory) => _paused.Contains(itemFactory.TypeName);

    /// With an update the counters catch up with the balance.
    public void ResumeItemUpdatedCallbacks(IItemFactory? itemFactory, bool withUpdate)
    {
        if (itemFactory != null && _paused.Remove(itemFactory.TypeName) && withUpdate)
            Tell(GetItem(itemFactory), itemFactory, 0);
    }

    void Tell(IEconomyItem? item, IItemFactory itemFactory, int amountChange)
    {
        Guard.CallAll(_onItemUpdated, item, itemFactory, amountChange);
        if (item != null && !_paused.Contains(itemFactory.TypeName))
            Guard.CallAll(_onItemUpdatedTyped.GetValueOrDefault(itemFactory.TypeName), item, itemFactory);
    }
}
