namespace Tallymar;

/// How a card or its pack looks. A picture from an address is there once somebody has asked for it.
public sealed class CollectibleItemVisualConfig : IItemVisualConfig
{
    Task<Picture?>? _load;

    /// The place; without a handle `ContextName` may name it.
    public ItemVisualsHandle? VisualsHandle { get; init; }

    public string? ContextName
    {
        get => VisualsHandle?.Name ?? field;
        init;
    }

    public string SingularName { get; init; } = "";
    public string PluralName { get; init; } = "";
    public string PackName { get; init; } = "";
    public string Description { get; set; } = "";
    public SKColor Color { get; init; } = SKColors.White;
    public string? ImageURL { get; init; }
    public BackgroundImageCache? ImageCache { get; init; }

    public Picture? Icon
    {
        get => field ?? Picture.ShippedAt(ImageURL) ?? ImageCache?.GetSprite(ImageURL);
        init;
    }

    public Func<Node>? ItemViewPrefab { get; init; }
    public MoveTargetHandle? MoveTargetHandle { get; init; }
    public BaseViewController? OnClickViewController { get; init; }
    public int MinVisibleAmount => 0;

    public string GetName(int amount) => IItemVisualConfig.NameFor(amount, SingularName, PluralName);

    /// None also when the picture is at hand: then it is the `Icon`.
    public async Task<Picture?> GetIconAsync(CancellationToken token)
    {
        if (Icon != null || ImageCache == null)
            return null;
        var picture = await (_load ??= ImageCache.LoadImage(ImageURL)).WaitAsync(token);
        // The next one who asks tries again.
        if (picture == null && _load != null)
        {
            _load = null;
            ImageCache.UnloadImage(ImageURL);
        }
        return picture;
    }

    internal static CollectibleItemVisualConfig[] ForEach(IEnumerable<ItemVisualConfig> templates,
        string name, string packName, string description, string? imageURL, SKColor color, BackgroundImageCache? cache) =>
    [
        .. templates.Select(template => new CollectibleItemVisualConfig
        {
            ContextName = template.ContextName,
            SingularName = name,
            PluralName = name,
            PackName = packName,
            Description = description,
            ImageURL = imageURL,
            Color = color,
            ItemViewPrefab = template.ItemViewPrefab,
            MoveTargetHandle = template.MoveTargetHandle,
            ImageCache = cache,
        }),
    ];
}
