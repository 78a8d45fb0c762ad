namespace Tallymar;

/// One line of a reward as services and settings write it: so many of an item type.
public sealed class RemoteJsonBundleLineItem
{
    /// Stands where an entry gives nothing.
    public const string Empty = "Empty";

    public RemoteJsonBundleLineItem()
    {
    }

    public RemoteJsonBundleLineItem(string itemTypeName, int amount)
    {
        ItemTypeName = itemTypeName;
        Amount = amount;
    }

    [ItemConfigPopup] public string ItemTypeName { get; set; } = "";
    public int Amount { get; set; }

    public bool IsValid(ItemConfigList list) => list.ContainsItem(ItemTypeName) && Amount > 0;

    /// With the type of its name, if there is one among these.
    public RemoteBundleLineItem Resolve(IReadOnlyDictionary<string, IItemFactory> items)
    {
        var type = items.GetValueOrDefault(ItemTypeName ?? "");
        if (type == null && ItemTypeName != Empty)
            Log.Warning($"There is no item type {ItemTypeName}, so {Amount} of it are left out.");
        return new(Amount, type);
    }
}
