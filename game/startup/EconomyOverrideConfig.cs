namespace Wendlow;

/// The remote setting that changes item types and adds products.
public sealed class EconomyOverrideConfig
{
    public const string Key = "EconomyOverride";

    public List<RemoteItemConfig>? Items { get; set; }

    public List<RemoteItemConfig>? NewItems { get; set; }
}
