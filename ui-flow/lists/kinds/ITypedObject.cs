namespace Vistrel;

/// Something that names its kind.
public interface ITypedObject
{
    string TypeName { get; }
}
