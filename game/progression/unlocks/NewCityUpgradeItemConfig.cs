namespace Wendlow;

/// A city that opens at a level. There is none today: every city is reached by a ticket.
public sealed class NewCityUpgradeItemConfig : UpgradeItemConfig;
