namespace Wendlow;

/// An item type that earlier releases stored under one of two other names.
public interface IRenamedItemConfig : IItemFactory
{
    string MigrationTypeName1 { get; }
    string MigrationTypeName2 { get; }
}
