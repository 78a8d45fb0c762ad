namespace Wendlow;

/// The list of milestones.
public sealed class MilestoneScrollerViewPool(ItemVisualsHandle rewardVisuals)
    : ClickableScrollerViewPool<MilestoneScrollerCellView, MilestoneItemConfig>(() => new(rewardVisuals))
{
    public void OnItemClicked(IClickableItemView itemView)
    {
        if (itemView is MilestoneScrollerCellView cell)
            Guard.CallAll(OnClickAction(), cell);
    }
}
