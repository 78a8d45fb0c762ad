using Newtonsoft.Json;

namespace Tallymar;

/// What the service says about one item type: other settings for a known one, or a new product.
public sealed class RemoteItemConfig
{
    [ItemConfigPopup] public string? ItemTypeName { get; set; }

    /// For a new product: the known one whose looks it gets.
    [ItemConfigPopup] public string? MoldTypeName { get; set; }

    /// JSON, of a shape that each kind of item type knows for itself.
    [JsonConverter(typeof(RawConverter))] public string? Config { get; set; }

    /// For a new product: a JSON list of `RemoteVisualConfig`.
    [JsonConverter(typeof(RawConverter))] public string? VisualConfig { get; set; }
}
