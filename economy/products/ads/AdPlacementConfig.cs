using Newtonsoft.Json;

namespace Tallymar;

/// Which advertisement is shown, and how often. The names are those of the service's settings.
public sealed record AdPlacementConfig
{
    /// Unless set, the name of the item type serves. An override without it changes nothing.
    public string? PlacementName { get; init; }

    /// 0 sets no limit.
    public int DefaultViewsPerDay { get; init; }

    /// The limit is the remote setting `FirebaseKey`.
    public bool FetchFromFirebase { get; init; }

    public string? FirebaseKey { get; init; }

    /// A setting that nobody serves reads as −1, which must not lift the limit.
    [JsonIgnore]
    public int ViewsPerDay => FetchFromFirebase && EconomyFirebase.GetInt(FirebaseKey ?? "", DefaultViewsPerDay) is >= 0 and var views
        ? views
        : DefaultViewsPerDay;
}
