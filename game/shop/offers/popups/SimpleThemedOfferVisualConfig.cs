/*
 * Holds the look that `SimpleThemedShopView.Init` reads: background, icon, title, description and
 * header graphic. `SetName` and `SetDescription` overwrite the constructor's own parameters, so
 * later reads give the new text, while a popup on show keeps the old one until it is initialised
 * again.
 */
namespace Wendlow;

/// How an offer dresses its popup.
public sealed class SimpleThemedOfferVisualConfig(string name, string description) : IItemVisualConfig
{
    public ItemVisualsHandle? VisualsHandle { get; init; }
    public Picture? Icon { get; init; }
    public Picture? Background { get; init; }
    public MoveTargetHandle? MoveTargetHandle { get; init; }
    public BaseViewController? OnClickViewController { get; init; }
    public VertexGradient Gradient { get; init; }
    public BigHeaderTextGraphic BigHeaderGraphic { get; init; } = BigHeaderText.White;

    public string Name => Terms.OrText(name);
    public string Description => Terms.OrText(description);

    public string? ContextName => VisualsHandle?.Name;
    public Func<Node>? ItemViewPrefab => null;
    public int MinVisibleAmount => 0;

    /// A term, as with every look.
    string IItemVisualConfig.Description => description;

    /// <summary>
    /// Gives the raw term whatever the amount, whereas `Name` passes it through `Terms.OrText` at
    /// each read.
    /// </summary>
    public string GetName(int amount) => name;

    public string GetDescription() => description;

    /// An offer has no plural.
    public void SetName(string singularName, string pluralName) => name = singularName;

    public void SetDescription(string newDescription) => description = newDescription;

    public Task<Picture?> GetIconAsync(CancellationToken token) => IItemVisualConfig.NothingToLoad;
}
