/*
 * Joins a cosmetic with one place where it is shown, being both the provider and the look it
 * provides. `CosmeticItemConfigs` makes one for the default place and one for each additional
 * place, and groups them under the cosmetic's id.
 */
namespace Tallymar;

/// How one cosmetic looks in one place.
public sealed class CosmeticVisualConfigProvider(
    Cosmetic cosmetic, MoveTargetHandle? moveTargetHandle, ItemVisualsHandle visualsHandle, Func<Node>? prefab = null)
    : IItemVisualConfigProvider, IItemVisualConfig, IItemOfferVisualConfig
{
    public string TypeName => cosmetic.Id;
    public IReadOnlyList<IItemVisualConfig> ItemVisualConfigs => [this];

    public string? ContextName { get; } = visualsHandle.Name;
    public Picture? Icon => cosmetic.IconSprite;
    public Func<Node>? ItemViewPrefab => prefab;
    public MoveTargetHandle? MoveTargetHandle => moveTargetHandle;
    public string Description => cosmetic.Id;
    public BaseViewController? OnClickViewController => cosmetic.OnClickViewController;

    /// A single one needs no number.
    public int MinVisibleAmount => 2;

    /// <summary>
    /// The offer price is tested first: free there gives "FREE", whatever the normal price is. Only
    /// then does a free normal price suppress the label.
    /// </summary>
    public string OfferDiscountText => IsFree(cosmetic.GetOfferPrice()) ? "FREE" : IsFree(cosmetic.Price) ? "" : "SALE";

    /// <summary>
    /// The context is ignored, since an instance knows a single place.
    /// </summary>
    public IItemVisualConfig GetItemVisualConfig(string? contextName) => this;

    public string GetName(int amount) => cosmetic.DisplayName;

    public Task<Picture?> GetIconAsync(CancellationToken token) => IItemVisualConfig.NothingToLoad;

    /// <summary>
    /// Goes by the type's name alone; the amount plays no part.
    /// </summary>
    static bool IsFree(BundleLineItem price) => price.ItemType.TypeName == nameof(FreeItemConfig);
}
