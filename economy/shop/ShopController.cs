/*
 * Turns taps on shop cells into purchases. `Init` has to come before `InitView`, which fills the
 * cells from the stored items and economy. `AddActions` routes each tap, and the buying button
 * leads to `ProcessShopItemClicked`, which checks the choices and the optional wrap and then hands
 * its stages to a `PurchaseFlow` as callbacks. The flow decides when they run; counters stay
 * paused from `BeginPurchase` to `EndPurchase`.
 */
namespace Tallymar;

/// A shop as a page of a tabbed screen, which does the closing and minds what lies over it.
public class ShopController : TabController<ShopView>
{
    IEnumerable<IEconomyItem> _shopItems = [];
    Func<BaseShopItemView, int, Task>? _onOtherButtonClicked;
    Func<BaseShopItemView, IProductItem, Task<bool>>? _buyActionWrap;
    Action<IEconomyItem, bool>? _onPurchaseResult;

    public BaseViewController? PurchaseSuccessViewController { get; set; }
    public BaseViewController? PurchaseFailedViewController { get; set; }
    public BaseViewController? CannotAffordViewController { get; set; }

    public Economy Economy { get; private set; } = null!;

    public void Init(Economy economy, IEnumerable<IEconomyItem> items)
    {
        Economy = economy;
        _shopItems = items;
    }

    /// Called after each purchase that she could afford, with the goods and whether she got them.
    public void SetOnPurchaseResult(Action<IEconomyItem, bool>? callback) => _onPurchaseResult = callback;

    /// For the further buttons of a cell, counted from 1.
    public void SetExtraButtonCallback(Func<BaseShopItemView, int, Task>? callback) => _onOtherButtonClicked = callback;

    /// Asked before each purchase; false stops it.
    public void SetBuyActionWrap(Func<BaseShopItemView, IProductItem, Task<bool>>? function) => _buyActionWrap = function;

    public override void InitView(ShopView view) => view.Init(_shopItems, Economy);

    /// <summary>
    /// Button 0 buys what the cell holds; button 2, say, goes to the extra callback as 2, and does
    /// nothing while none is set.
    /// </summary>
    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token) =>
        actions.Add(View.ShopItemCells.OnMultiButtonTypeItemClickedAsync, tap => tap.Button == 0
            ? ProcessShopItemClicked(stack, tap.View, tap.View.GetItem(), token)
            : _onOtherButtonClicked?.Invoke(tap.View, tap.Button) ?? Task.CompletedTask);

    public async Task ProcessShopItemClicked(FlowStack stack, BaseShopItemView cell, IEconomyItem? item, CancellationToken token)
    {
        // The wrap comes last, so it sees the product with her choices in it and is not asked
        // about a cell that cannot be sold. It runs before the price is checked against her
        // balance.
        if (!cell.HasAllChoices() || (item as IProductItem)?.WithChoices() is not { } product || _buyActionWrap != null && !await _buyActionWrap(cell, product))
            return;
        await new PurchaseFlow(Economy, stack, product)
        {
            CannotAffordViewController = CannotAffordViewController,
            PurchaseFailedViewController = PurchaseFailedViewController,
            Begin = () => BeginPurchase(cell, product),
            ShowLoading = ShowLoading,
            HideLoading = HideLoading,
            OnPurchaseResult = _onPurchaseResult,
            Collect = () =>
            {
                cell.Init(Economy, Economy.GetFactory(product.TypeName));
                // For cells that draw something as soon as they are bound.
                cell.Init(product);
                View.RefreshPrices(Economy);
                return CollectItem(cell, product, token);
            },
            End = _ =>
            {
                // The flow ends this way after a failed or cancelled payment too; otherwise the
                // counters paused in `BeginPurchase` would stay still.
                EndPurchase(cell, product);
                return Task.CompletedTask;
            },
        }.Run(token);
    }

    /// <summary>
    /// An override of this or of `EndPurchase` should call the base, as each pause needs its resume
    /// for the same product.
    /// </summary>
    protected virtual void BeginPurchase(BaseShopItemView cell, IProductItem product) => Economy.PauseCallbacksFor(product);

    protected virtual void EndPurchase(BaseShopItemView cell, IProductItem product) => Economy.ResumeCallbacksFor(product);

    protected virtual void ShowLoading() => View.LoadingContent?.Active = true;

    /// <summary>
    /// Also called without `ShowLoading` before it, when she cannot afford the product.
    /// </summary>
    protected virtual void HideLoading() => View.LoadingContent?.Active = false;

    /// <summary>
    /// Goods that are no bundle pass an empty one, so a success screen that takes bundles is set
    /// anew and does not keep the contents of an earlier purchase.
    /// </summary>
    protected virtual Task CollectItem(BaseShopItemView cell, IEconomyItem item, CancellationToken token) =>
        PurchaseFlow.Tell(Stack, PurchaseSuccessViewController, item,
            item is IProductItem product ? product.ReceivedItem as IBundleItem ?? new BundleItem(0, "", []) : null);
}
