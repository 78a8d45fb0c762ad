/*
 * Turns the avatars, colours and badge pictures of the game into the configs and references that
 * other screens read. ProfileCosmeticConfig wraps Avatars, which builds each item through
 * ToCosmetic and prices it from AvatarPrices by rarity.
 */
namespace Wendlow;

partial class Assets
{
    public CosmeticAssets Cosmetics => field ??= new(_catalogue, this);
}

/// The looks that a player can own.
public sealed class CosmeticAssets(Catalogue assets, Assets all)
{
    /// In cash, from the common to the legendary.
    static readonly int[] AvatarPrices = [1000, 2500, 5000, 10_000, 20_000];

    /// Teams store positions in this list: only ever append.
    static readonly string[] BadgePictures =
    [
        "anchor", "compass", "sailboat", "mountain", "volcano", "palm-tree", "airplane", "bicycle",
        "locomotive", "rocket", "eagle", "dolphin", "bear", "lion", "star", "globe-showing-europe-africa",
    ];

    public TrailmoorProfileCosmeticConfig ProfileCosmeticConfig => assets.Get<TrailmoorProfileCosmeticConfig>(it =>
    {
        it.ProfileIconsCosmetics = Avatars;
        it.ProfileColors = [.. all.Content.Cosmetics.Colors.Select(ground => SKColor.Parse(ground.Color))];
    });

    public CosmeticItemConfigs Avatars => assets.Get<CosmeticItemConfigs>(it =>
    {
        it.CosmeticItems = [.. all.Content.Cosmetics.Avatars.Select(ToCosmetic)];
        it.DefaultVisualHandle = all.Items.RowVisuals;
        it.AdditionalVisualConfigs = all.Items.Looks.OfCosmetics();
        var product = new ItemVisualConfig { SingularName = "Cosmetic/Product", Icon = Picture.Shipped("wrapped-gift"), MinVisibleAmount = 2 };
        it.ProductVisualConfigs = [product, product with { VisualsHandle = all.Items.CollectVisuals, ItemViewPrefab = () => new CollectCosmeticItemView() }];
    });

    /// <summary>
    /// The name comes from the position: `anchor` at 0 is badge-01, and the last of the 16 is
    /// badge-16. A picture is fetched only when the lambda of its reference is called.
    /// </summary>
    public static IEnumerable<AssetReference> TeamBadges() =>
        BadgePictures.Select((picture, i) => new AssetReference($"badge-{i + 1:00}", () => Task.FromResult<object?>(Picture.Shipped(picture))));

    /// <summary>
    /// Rarity serves as the index into AvatarPrices, so an avatar that is not free needs one from 0
    /// to 4; 5 would throw. The offer takes a fifth off in whole numbers: 2500 * 4 / 5 is 2000.
    /// </summary>
    Cosmetic ToCosmetic(Content.Avatar avatar) => new()
    {
        Id = avatar.Id,
        DisplayName = all.Content.Translate(avatar, avatar.Name),
        IconSprite = Picture.Shipped(avatar.Picture),
        ItemRarity = (Rarity)avatar.Rarity,
        CanPurchase = !avatar.Free,
        Price = avatar.Free ? new(1, all.Items.FreeItemConfig) : new(AvatarPrices[avatar.Rarity], all.Items.Cash),
        OfferPrice = avatar.Free ? null : new(AvatarPrices[avatar.Rarity] * 4 / 5, all.Items.Cash),
    };
}
