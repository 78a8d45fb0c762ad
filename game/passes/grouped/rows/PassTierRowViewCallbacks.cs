namespace Wendlow;

/// How the clicks on the cells of a row reach the screen. `OnTierSelected` unlocks the cell's column, and `OnClaim` takes its reward.
/// `OnCellSelected` does whichever of both the cell waits for; today no button calls it.
public readonly record struct PassTierRowViewCallbacks(
    Action<PassTierRowCellView, PassTierCell>? OnTierSelected,
    Action<PassTierRowCellView, PassTierCell>? OnClaim,
    Action<PassTierRowCellView, PassTierCell>? OnCellSelected);
