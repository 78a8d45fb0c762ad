namespace Wendlow;

/// One product in its cell, and no more. The popups of the game's offers are each an `OfferShopView`.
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
