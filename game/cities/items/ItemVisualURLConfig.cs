namespace Wendlow;

/// A look for any item type whose picture comes from an address. Its name is also the place for which it is found.
public sealed class ItemVisualURLConfig : IItemVisualConfig
{
    public ItemVisualsHandle? VisualsHandle { get; init; }
    public string? ImageURL { get; init; }
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public Func<Node>? Prefab { get; init; }
    public MoveTargetHandle? MoveTargetHandle { get; init; }
    public BaseViewController? OnClickViewController { get; init; }
    public int MinVisibleAmount { get; init; }

    public string ContextName => Name;
    public Func<Node>? ItemViewPrefab => Prefab;

    /// The picture is only to be had by waiting.
    public Picture? Icon => null;

    public string GetName(int amount = 1) => Name;

    /// It stays until the run ends.
    public Task<Picture?> GetIconAsync(CancellationToken token) => ImageLoader.Instance.RegisterConsumerAndLoad(this, ImageURL);
}
