namespace Tallymar;

/// Base of the lists of item types that a catalogue holds.
public abstract class BaseItemConfigList : IItemConfigList
{
    public abstract IEnumerable<IItemFactory> GetItems();
    public abstract IEnumerable<IItemVisualConfigProvider> GetVisualConfigs();
}
