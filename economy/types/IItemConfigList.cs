namespace Tallymar;

/// Brings several item types along, with their looks: a catalogue, an event, an offer.
public interface IItemConfigList
{
    IEnumerable<IItemFactory> GetItems();
    IEnumerable<IItemVisualConfigProvider> GetVisualConfigs();
}
