namespace Wendlow;

/// A flag as a badge to choose from.
public sealed class CountryFlagListItemView : TeamBadgeListItemView;
