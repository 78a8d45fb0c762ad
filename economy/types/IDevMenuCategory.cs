namespace Tallymar;

/// An item type that says where the developer menu lists it.
public interface IDevMenuCategory
{
    /// Empty for no group of its own.
    string DevMenuCategory { get; }
}
