namespace Wendlow;

/// Stock: faces the camera of the map, also while another one draws.
public sealed class WorldMapLookAtCamera : LookAtCamera
{
    protected override void Start() => Camera = Scene.First<WorldMapCamera>(hidden: true)?.Find<Camera>();
}
