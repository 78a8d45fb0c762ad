namespace Wendlow;

/// The frame for a popup of one product. It sells nothing itself, and answers at once. Most of the game's offers have an `OfferShopViewController`.
public class OfferViewController : ResultViewController<bool>
{
    protected IProductItem? ProductItem { get; private set; }
    protected Economy? Economy { get; private set; }

    public void Init(IProductItem productItem, Economy economy)
    {
        ProductItem = productItem;
        Economy = economy;
    }

    public override Task<bool> Push(FlowStack stack, CancellationToken token) => Task.FromResult(false);
}
