using Newtonsoft.Json;

namespace Tallymar;

/// A product as the service writes it.
public sealed class RemoteJsonProductBundleItemConfig
{
    [JsonProperty(Required = Required.Always)] public RemoteJsonBundleLineItem Price { get; set; } = new();
    [JsonProperty(Required = Required.Always)] public List<RemoteJsonBundleLineItem> ReceivedItems { get; set; } = [];
}
