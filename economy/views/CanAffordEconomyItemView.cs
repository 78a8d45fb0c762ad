namespace Tallymar;

/// What the player has of what something costs.
public sealed class CanAffordEconomyItemView : LimitedEconomyItemView
{
    IEconomyItem? _costItem;

    public BaseEconomyItemView? CostItemView { get; init; }

    public override int MaxAmount => _costItem?.Amount ?? 1;

    public void SetCostItem(IEconomyItem cost)
    {
        _costItem = cost;
        CostItemView?.Init(cost);
        ShowBalance();
    }
}
