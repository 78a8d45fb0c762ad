/*
 * Holds the names, pictures and colours with which a product is drawn as a banner.
 * `ShopBundleOfferItemView` reads the header graphic and the background colour from it.
 */
namespace Wendlow;

/// How a product stands as a banner.
public sealed class BannerOfferVisualConfig(string singularName, string pluralName, string description) : IItemVisualConfig, IItemBackgroundVisualConfig
{
    static readonly Picture Plain = Picture.Drawn(2, 2, canvas => canvas.Clear(SKColors.White));

    public ItemVisualsHandle? VisualsHandle { get; init; }
    public Picture? Icon { get; init; }
    public Func<Node>? ItemViewPrefab { get; init; }
    public MoveTargetHandle? MoveTargetHandle { get; init; }
    public BaseViewController? OnClickViewController { get; init; }
    public BigHeaderTextGraphic BigHeaderGraphic { get; init; } = BigHeaderText.White;
    public string Description { get; set; } = description;
    /// <summary>
    /// A colour that was not set reads as white, and so does one set to the default value, whose
    /// channels are all 0. A white tint leaves the white background as it is.
    /// </summary>
    public SKColor BackgroundColor { get => field == default ? SKColors.White : field; init; }

    /// Plain white, so that it can be tinted with `BackgroundColor`.
    public Picture Background => Plain;

    public string? ContextName => VisualsHandle?.Name;
    public int MinVisibleAmount => 0;

    public string GetName(int amount) => IItemVisualConfig.NameFor(amount, singularName, pluralName);

    /// <summary>
    /// Overwrites the constructor's parameters, which live on as state, so the next `GetName` uses
    /// the new names.
    /// </summary>
    public void SetName(string singular, string plural)
    {
        singularName = singular;
        pluralName = plural;
    }

    public Task<Picture?> GetIconAsync(CancellationToken token) => IItemVisualConfig.NothingToLoad;
}
