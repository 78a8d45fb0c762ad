namespace Wendlow;

/// The landmarks that the player has been through.
public sealed class SightsItemTransactor() : RenamingItemTransactor<SightItem>("sight_");
