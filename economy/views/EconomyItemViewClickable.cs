namespace Tallymar;

/// An item that leads somewhere when it is tapped. The screen that shows it awaits the `ClickAction`.
public class EconomyItemViewClickable : EconomyItemView, IEconomyDependentItemView
{
    /// What the item's look names for this place.
    public BaseViewController? OnClickViewController { get; set; }

    protected Economy? Economy { get; private set; }
    protected IItemFactory? Factory { get; private set; }

    /// Comes after the item is known.
    public virtual void Init(Economy economy, IItemFactory itemFactory)
    {
        Economy = economy;
        Factory = itemFactory;
        OnClickViewController = VisualConfig?.OnClickViewController;
    }

    public virtual Task ClickAction(FlowStack stack, CancellationToken token) => Task.CompletedTask;
}
