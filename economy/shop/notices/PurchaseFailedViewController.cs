namespace Tallymar;

/// Shown after a purchase that did not go through. Only its button ends it.
public class PurchaseFailedViewController : ManagedViewController<PurchaseFailedView>, IDependentViewController<IEconomyItem>
{
    IEconomyItem? _item;

    public PurchaseFailedViewController() => ViewLoader = ViewLoader.Template(() => new PurchaseFailedView());

    /// Its looks name the product.
    public ItemVisualsHandle? ItemVisualsHandle { get; set; }

    public string TitleTerm { get; set; } = "PurchaseFailed/Title";

    /// The usual message, in spite of the property's name: {0} is the product's name.
    public string MessageTermWithoutProduct { get; set; } = "PurchaseFailed/Message";

    /// For a product without a name, also if nothing was cancelled.
    public string CancelMessageTermWithoutProduct { get; set; } = "PurchaseFailed/Cancelled";

    public virtual void Init(IEconomyItem input) => _item = input;

    public override void InitView(PurchaseFailedView view) =>
        view.Init(Terms.Get(TitleTerm), GetMessageText(_item, MessageTermWithoutProduct, CancelMessageTermWithoutProduct));

    /// The second text is for a product without a name.
    public string GetMessageText(IEconomyItem? item, string messageTerm, string messageTermWithoutProduct)
    {
        var name = Terms.OrText(ItemVisualsHandle?.GetVisualConfig(item)?.GetName(item!.Amount) ?? "");
        return name == "" || messageTerm == "" ? Terms.Get(messageTermWithoutProduct) : Terms.Format(messageTerm, name);
    }

    public override async Task InternalPush(FlowStack stack, PurchaseFailedView view, CancellationToken token)
    {
        // Unlike `RunActions` it obeys no tutorial, which might lock the only way out.
        while (!IsClosing)
        {
            using var actions = new FlowActions(token, backEnabled: false);
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            await actions.OnInvokeAsync();
        }
    }
}
