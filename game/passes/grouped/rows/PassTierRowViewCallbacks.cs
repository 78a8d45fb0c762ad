namespace Wendlow;

/// How the clicks on the cells of a row reach the screen.
public readonly record struct PassTierRowViewCallbacks(
    Action<PassTierRowCellView, PassTierCell>? OnTierSelected,
    Action<PassTierRowCellView, PassTierCell>? OnClaim,
    Action<PassTierRowCellView, PassTierCell>? OnCellSelected);
