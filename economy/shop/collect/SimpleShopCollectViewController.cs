namespace Tallymar;

/// Shows how the things of a bundle arrive or leave, one after the other, and closes. The balances have changed before.
public class SimpleShopCollectViewController : ManagedViewController<SimpleShopCollectView>, IDependentViewController<IBundleItem>
{
    IBundleItem? _bundle;
    Economy? _economy;
    Node? _fromTransform;
    CurrencyHUDController? _currencyHUDController;

    /// Forgets where the last bundle came from.
    public virtual void Init(IBundleItem input)
    {
        _bundle = input;
        _fromTransform = null;
    }

    /// Where the things come from; say it after the bundle.
    public void Init(Node fromTransform) => _fromTransform = fromTransform;

    public void InitHUD(CurrencyHUDController? currencyHUDController, Economy economy)
    {
        _currencyHUDController = currencyHUDController;
        _economy = economy;
    }

    public override void InitView(SimpleShopCollectView view) { }

    public override async Task InternalPush(FlowStack stack, SimpleShopCollectView view, CancellationToken token)
    {
        if (_bundle?.ChildItems is not { } items)
            return;
        _currencyHUDController?.SetVisibleCurrencies(items.Select(item => _economy!.GetFactory(item.TypeName)).OfType<IItemFactory>());
        foreach (var item in items)
            await view.CollectItem(item, token, _fromTransform);
        Close();
    }
}
