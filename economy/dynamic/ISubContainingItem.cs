namespace Tallymar;

/// An item that carries another one.
public interface ISubContainingItem
{
    IEconomyItem? SubItem { get; }
}
