namespace Wendlow;

/// Base of the sections that sell whole products, as often as she likes.
public abstract class ProductSectionFragmentViewController : OfferwallSectionFragmentViewController, IPurchaseResult
{
    Node? _loadingContent;
    Action? _onPurchaseStart;
    Action<IEconomyItem, bool>? _onPurchaseComplete;

    public virtual void SetLoadingContent(Node? loadingContent) => _loadingContent = loadingContent;

    public virtual void SetOnPurchaseStart(Action? callback) => _onPurchaseStart = callback;

    public virtual void SetOnPurchaseResult(Action<IEconomyItem, bool>? callback) => _onPurchaseComplete = callback;

    protected abstract PaymentExtraData PaymentContext(IEconomyItem reward, IEconomyItem purchaseItem);

    protected void Show(IEnumerable<ProductBundleItemConfig> products) => View.SetProducts(products.Select(OfferwallProduct.Of), VisualsPrefab);

    protected override Task Choose(OfferwallSectionProductItemView view, FlowStack stack, CancellationToken token)
    {
        var entry = view.GetItem();
        var product = entry.GetPurchaseItem();
        _onPurchaseStart?.Invoke();
        return Buy(product, PaymentContext(entry.Item, product), view, stack, token, _loadingContent, async () =>
        {
            foreach (var item in entry.Goods.Parts())
                await EconomyManager.Instance.AnimateCollection(item, Scene.Tagged(WendlowManager.RewardView), view.WorldPosition, token);
            _onPurchaseComplete?.Invoke(entry.Item, true);
        });
    }
}
