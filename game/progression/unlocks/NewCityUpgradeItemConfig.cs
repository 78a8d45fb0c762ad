namespace Wendlow;

/// A city that opens at a level, for which whoever makes one gives it the city's looks. So far every city is reached by a ticket.
public sealed class NewCityUpgradeItemConfig : UpgradeItemConfig;
