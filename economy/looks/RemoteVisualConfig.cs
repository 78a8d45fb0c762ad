using Newtonsoft.Json;

namespace Tallymar;

/// Texts from the service over a look that the game has. Where a text is empty, the game's own shows.
[JsonObject(MemberSerialization.OptIn)]
public sealed class RemoteVisualConfig(string? contextName, string? singularName, string? pluralName, string? description) : IItemVisualConfig
{
    IItemVisualConfig? _visualConfig;

    [JsonProperty] public string? ContextName => contextName;

    public Picture? Icon => _visualConfig?.Icon;
    public Func<Node>? ItemViewPrefab => _visualConfig?.ItemViewPrefab;
    public MoveTargetHandle? MoveTargetHandle => _visualConfig?.MoveTargetHandle;
    public BaseViewController? OnClickViewController => _visualConfig?.OnClickViewController;
    public string Description => string.IsNullOrEmpty(description) ? _visualConfig?.Description ?? "" : description;
    public int MinVisibleAmount => 0;

    [JsonProperty] string? SingularName => singularName;
    [JsonProperty] string? PluralName => pluralName;
    [JsonProperty("Description")] string? OwnDescription => description;

    public void Init(IItemVisualConfig? visualConfig) => _visualConfig = visualConfig;

    /// The same texts, over nothing.
    public RemoteVisualConfig Clone() => new(contextName, singularName, pluralName, description);

    public string GetName(int amount)
    {
        var name = IItemVisualConfig.NameFor(amount, singularName, pluralName);
        return string.IsNullOrEmpty(name) ? _visualConfig?.GetName(amount) ?? "" : name;
    }

    public Task<Picture?> GetIconAsync(CancellationToken token) => _visualConfig?.GetIconAsync(token) ?? IItemVisualConfig.NothingToLoad;
}
