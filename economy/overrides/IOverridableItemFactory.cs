namespace Tallymar;

/// An item type whose settings the service can change at the start of a run.
public interface IOverridableItemFactory : IItemFactory
{
    /// `items` are all types by their names. A text that cannot be read fails.
    void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json);
}
