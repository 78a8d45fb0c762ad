namespace Tallymar;

/// One line of a reward as services and settings write it: so many of an item type.
public sealed class RemoteJsonBundleLineItem
{
    /// Stands where an entry gives nothing.
    public const string Empty = "Empty";

    public string ItemTypeName { get; set; } = "";
    public int Amount { get; set; }
}
