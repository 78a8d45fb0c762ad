namespace Tallymar;

/// A look that has a picture to lie behind the item.
public interface IItemBackgroundVisualConfig
{
    Picture? Background { get; }
}
