namespace Vistrel;

/// Something whose kind can be named anew.
public interface ITypedItem : ITypedObject
{
    void SetTypeName(string typeName);
}
