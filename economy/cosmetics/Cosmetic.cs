namespace Tallymar;

/// A look that the player can own and show: a face, a piece. It is a plain balance under its id, which is stored and never changes.
public sealed class Cosmetic : IItemFactory, IDevMenuCategory
{
    public required string Id { get; init; }
    public string DisplayName { get; init; } = "";
    public Picture? IconSprite { get; init; }
    public Rarity ItemRarity { get; init; }

    /// Makes its model, unless that is loaded through `AddressableGameObject`.
    public Func<Node>? PrefabGameObject { get; init; }

    public AssetReference? AddressableGameObject { get; init; }
    public bool CanPurchase { get; init; } = true;
    public required BundleLineItem Price { get; init; }

    /// What it costs in an offer, if that is something else.
    public BundleLineItem? OfferPrice { get; init; }

    public BaseViewController? OnClickViewController { get; init; }

    public string TypeName => Id;
    public string DevMenuCategory => "Cosmetics";
    public Type ItemTransactorType => typeof(CurrencyUserDataItemTransactor);

    public string ID => Id;
    public Picture? Icon => IconSprite;
    public Rarity Rarity => ItemRarity;
    public bool IsPurchasable => CanPurchase;

    public IEconomyItem Create(int amount) => new CurrencyItem(amount, Id);

    public BundleLineItem GetOfferPrice() => OfferPrice is { ItemType: not null } offer ? offer : Price;

    /// What makes its model; null when it has none.
    public async Task<Func<Node>?> Prefab() =>
        AddressableGameObject.IsNullOrEmptyRef() ? PrefabGameObject : await AddressablesManager.LoadAsset<Func<Node>>(AddressableGameObject);

    public override string ToString() => Id;
}
