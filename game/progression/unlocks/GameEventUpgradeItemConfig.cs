namespace Wendlow;

/// A kind of event in which the player can take part from a level on.
public sealed class GameEventUpgradeItemConfig : UpgradeItemConfig;
