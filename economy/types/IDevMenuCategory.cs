namespace Tallymar;

public interface IDevMenuCategory
{
    /// Empty for no group of its own.
    string DevMenuCategory { get; }
}
