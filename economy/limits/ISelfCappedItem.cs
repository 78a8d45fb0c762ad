namespace Tallymar;

/// An item that knows its own maximum, whatever its type says.
public interface ISelfCappedItem
{
    int MaxAmount { get; set; }
}
