namespace Wendlow;

/// How something of a city looks. A picture that the game does not have itself is there once somebody has asked for it.
public sealed class ItemVisualURLConfig : IItemVisualConfig
{
    Task<Picture?>? _load;

    public string? ContextName { get; init; }
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string? ImageURL { get; init; }

    public Picture? Icon => field ??= Picture.ShippedAt(ImageURL) ?? WendlowManager.StoredImageCache.GetSprite(ImageURL);
    public Func<Node>? ItemViewPrefab => null;
    public MoveTargetHandle? MoveTargetHandle => null;
    public BaseViewController? OnClickViewController => null;
    public int MinVisibleAmount => 0;

    public string GetName(int amount) => Name;

    public Task<Picture?> GetIconAsync(CancellationToken token) => (_load ??= WendlowManager.StoredImageCache.LoadImage(ImageURL)).WaitAsync(token);
}
