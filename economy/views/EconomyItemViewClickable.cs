namespace Tallymar;

/// An item that leads somewhere when it is tapped. The shop that shows it starts the `ClickAction`, and goes on meanwhile.
public class EconomyItemViewClickable : EconomyItemView, IEconomyDependentItemView
{
    public BaseViewController? OnClickViewController { get; set; }
    protected Economy? Economy { get; private set; }
    protected IItemFactory? Factory { get; private set; }

    /// Called after the item has been set.
    public virtual void Init(Economy economy, IItemFactory itemFactory)
    {
        Economy = economy;
        Factory = itemFactory;
        OnClickViewController = VisualConfig?.OnClickViewController;
    }

    public virtual Task ClickAction(FlowStack stack, CancellationToken token) => Task.CompletedTask;
}
