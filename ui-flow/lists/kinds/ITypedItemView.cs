namespace Vistrel;

/// A view for one kind of item.
public interface ITypedItemView<TItem>
{
    string TypeName { get; }
}
