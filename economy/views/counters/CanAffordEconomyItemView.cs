/*
 * Measures the balance against a cost: SetCostItem stores it as the limit and redraws text, bar
 * and full state.
 */
namespace Tallymar;

/// What the player has of what something costs.
public class CanAffordEconomyItemView : LimitedEconomyItemView
{
    IEconomyItem? _costItem;

    public BaseEconomyItemView? CostItemView { get; init; }

    /// <summary>
    /// Until a cost is set, a balance of 1 counts as full.
    /// </summary>
    public override int MaxAmount => _costItem?.Amount ?? 1;

    public void SetCostItem(IEconomyItem cost)
    {
        _costItem = cost;
        CostItemView?.Init(cost);
        ShowBalance();
    }

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        IsFullStateChanger?.SetStateAnimated(amount >= MaxAmount, this);
    }
}
