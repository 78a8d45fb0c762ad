using Newtonsoft.Json;

namespace Tallymar;

/// Texts from the service over a look that the game has.
[JsonObject(MemberSerialization.OptIn)]
public sealed class RemoteVisualConfig : IItemVisualConfig
{
    IItemVisualConfig? _visualConfig;

    [JsonProperty] public string? ContextName { get; set; }
    [JsonProperty] public string? SingularName { get; set; }
    [JsonProperty] public string? PluralName { get; set; }
    [JsonProperty("Description")] public string? OwnDescription { get; set; }

    public Picture? Icon => _visualConfig?.Icon;
    public Func<Node>? ItemViewPrefab => _visualConfig?.ItemViewPrefab;
    public MoveTargetHandle? MoveTargetHandle => _visualConfig?.MoveTargetHandle;
    public BaseViewController? OnClickViewController => _visualConfig?.OnClickViewController;
    public string Description => string.IsNullOrEmpty(OwnDescription) ? _visualConfig?.Description ?? "" : OwnDescription;
    public int MinVisibleAmount => 0;

    /// The same texts over another look.
    public RemoteVisualConfig Over(IItemVisualConfig visualConfig)
    {
        var over = (RemoteVisualConfig)MemberwiseClone();
        over._visualConfig = visualConfig;
        return over;
    }

    public string GetName(int amount)
    {
        var name = amount == 1 || string.IsNullOrEmpty(PluralName) ? SingularName : PluralName;
        return string.IsNullOrEmpty(name) ? _visualConfig?.GetName(amount) ?? "" : name;
    }

    public Task LoadIcon(CancellationToken token) => _visualConfig?.LoadIcon(token) ?? Task.CompletedTask;
}
