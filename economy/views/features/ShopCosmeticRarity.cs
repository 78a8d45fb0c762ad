namespace Tallymar;

/// Colours a picture by the rarity of the cosmetic that a product brings.
public sealed class ShopCosmeticRarity(Image image, CosmeticItemConfigs cosmeticItemConfigs, IReadOnlyList<ShopCosmeticRarity.ItemRarity> rarityColors)
    : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals)
    {
        if (newItem is not IProductItem product || economy.GetFactory(product.ReceivedItem.TypeName) is not { } type)
            return;
        // As among all item types, the later of two with one name counts.
        var cosmetic = cosmeticItemConfigs.CosmeticItems.LastOrDefault(it => it.TypeName == type.TypeName);
        if (rarityColors.FirstOrDefault(it => it.Rarity == cosmetic?.ItemRarity) is { } entry)
            image.Tint = entry.Color;
    }

    public sealed record ItemRarity(Rarity Rarity, SKColor Color);
}
