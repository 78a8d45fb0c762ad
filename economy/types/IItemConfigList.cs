namespace Tallymar;

/// Brings several item types along, with their looks: a catalogue, the list of all events or of all offers.
public interface IItemConfigList
{
    IEnumerable<IItemFactory> GetItems();
    IEnumerable<IItemVisualConfigProvider> GetVisualConfigs();
}
