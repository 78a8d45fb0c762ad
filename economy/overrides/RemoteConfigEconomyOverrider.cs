namespace Tallymar;

/// Changes item types as the service says, before the economy is put together. A record that fails is logged and holds up no other.
public sealed class RemoteConfigEconomyOverrider
{
    /// New products are added to `items`. They come first, so that the changes can name them.
    public void Init(OrderedDictionary<string, IItemFactory> items, EconomyVisuals economyVisuals, IEnumerable<RemoteItemConfig?> remoteConfigItems)
    {
        var changes = new List<RemoteItemConfig>();
        foreach (var record in remoteConfigItems)
        {
            if (record?.ItemTypeName is not { } name)
                continue;
            if (!items.ContainsKey(name) && items.GetValueOrDefault(record.MoldTypeName ?? "") is ProductBundleItemConfig mold)
                Try(name, () => items[name] = NewProduct(name, record, mold, items, economyVisuals));
            else
                changes.Add(record);
        }
        foreach (var record in changes)
            if (items.GetValueOrDefault(record.ItemTypeName!) is IOverridableItemFactory factory)
                Try(factory.TypeName, () => factory.OverrideConfig(items, record.Config ?? ""));
            else
                Log.Warning($"{record.ItemTypeName} is left out: nothing of this name can be overridden, nor made after \"{record.MoldTypeName}\".");
    }

    static RemoteProductBundleItemFactory NewProduct(
        string name, RemoteItemConfig record, IItemFactory mold, IReadOnlyDictionary<string, IItemFactory> items, EconomyVisuals economyVisuals)
    {
        var product = new RemoteProductBundleItemFactory(name, RemoteProductBundleItemConfig.Read(items, record.Config ?? ""))
        {
            MoldTypeName = mold.TypeName,
        };
        var texts = string.IsNullOrEmpty(record.VisualConfig) ? null : Json.Read<List<RemoteVisualConfig>>(record.VisualConfig);
        economyVisuals.CreateNewVisuals(product, mold, texts);
        return product;
    }

    static void Try(string typeName, Action change)
    {
        try
        {
            change();
        }
        catch (Exception e)
        {
            Log.Error($"The override of {typeName} is left out.", e);
        }
    }
}
