namespace Wendlow;

/// The list of milestones.
public sealed class MilestoneScrollerViewPool(ItemVisualsHandle rewardVisuals)
    : ClickableScrollerViewPool<MilestoneScrollerCellView, MilestoneItemConfig>(() => new(rewardVisuals));
