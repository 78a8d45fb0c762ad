namespace Wendlow;

/// Says what is missing for a product.
public sealed class CannotAffordViewController : ManagedViewController<PurchaseFailedView>, IDependentViewController<IEconomyItem>
{
    IEconomyItem _price = null!;

    public CannotAffordViewController() => ViewLoader = ViewLoader.Template(() => new PurchaseFailedView());

    public CurrencyItemConfig? Cash { get; set; }

    public void Init(IEconomyItem input) => _price = ((IProductItem)input).Price;

    public override void InitView(PurchaseFailedView view) => view.Init(Terms.Get("CannotAfford/Title"), Reason());

    public override Task InternalPush(FlowStack stack, PurchaseFailedView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));

    string Reason()
    {
        var type = _price.TypeName.GetItemFactory();
        var price = _price.Amount.GetPrettyNumber();
        var owned = Math.Max(0, Wallet.Economy.AmountOf(type)).GetPrettyNumber();
        var name = (type as IItemVisualConfigProvider)?.ItemVisualConfigs.FirstOrDefault()?.GetName(_price.Amount) ?? "";
        return type switch
        {
            RewardedAdPlacement => Terms.Get("CannotAfford/Film"),
            CurrencyItemConfig when type == Cash => Terms.Format("CannotAfford/Cash", price, owned),
            HasCashForLocalsController => Terms.Format("CannotAfford/SurplusCash", price, owned),
            _ => Terms.Format("CannotAfford/Items", price, Terms.OrText(name), owned),
        };
    }
}
