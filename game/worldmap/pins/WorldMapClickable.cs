namespace Wendlow;

/// What a tap on the map of the world can hit.
public abstract class WorldMapClickable : Node3D;
