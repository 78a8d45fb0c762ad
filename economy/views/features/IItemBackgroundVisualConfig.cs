/*
 * A look with this interface supplies the background itself, even when null.
 */
namespace Tallymar;

public interface IItemBackgroundVisualConfig
{
    Picture? Background { get; }
}
