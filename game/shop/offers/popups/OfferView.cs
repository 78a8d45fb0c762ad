namespace Wendlow;

/// One product in its cell, and no more. Most of the game's offers have an `OfferShopView`.
public sealed class OfferView : AnimationView
{
    readonly BaseShopItemView _shopItemView;

    public OfferView(BaseShopItemView shopItemView) => _shopItemView = Add(shopItemView);

    public void Init(IProductItem productItem, Economy economy)
    {
        _shopItemView.Init(productItem);
        _shopItemView.Init(economy, economy.GetFactory(productItem.TypeName));
    }
}
