namespace Tallymar;

/// A product of the service, with the item types that its names stand for.
public sealed class RemoteProductBundleItemConfig(IReadOnlyDictionary<string, IItemFactory> items, RemoteJsonProductBundleItemConfig jsonConfig)
{
    public RemoteBundleLineItem Price { get; } = jsonConfig.Price.Resolve(items);
    public IReadOnlyList<RemoteBundleLineItem> ReceivedItems { get; } = [.. jsonConfig.ReceivedItems.Select(line => line.Resolve(items))];

    /// Fails when the price or the goods are missing.
    public static RemoteProductBundleItemConfig Read(IReadOnlyDictionary<string, IItemFactory> items, string json) =>
        new(items, Json.Read<RemoteJsonProductBundleItemConfig>(json));
}
