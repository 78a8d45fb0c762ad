namespace Vistrel;

/// A view for one kind of item.
public interface ITypedItemView<TItem>
{
    /// The kind of the item that it shows.
    string TypeName { get; }
}
