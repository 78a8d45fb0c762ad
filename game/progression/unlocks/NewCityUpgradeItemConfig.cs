namespace Wendlow;

/// A city that opens at a level. Its looks are replaced by those of the city that it stands for.
public sealed class NewCityUpgradeItemConfig : UpgradeItemConfig;
