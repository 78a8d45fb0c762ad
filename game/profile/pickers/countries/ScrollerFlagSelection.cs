namespace Wendlow;

/// A long list of countries.
public sealed class ScrollerFlagSelection() : ClickableScrollerViewPool<ScrollerFlagSelectionCellView, CountryData>(() => new());
