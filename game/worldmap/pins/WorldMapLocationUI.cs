namespace Wendlow;

/// A name that lies flat over the map, at the same size from any height. Only the gallery shows it: the pins carry their names themselves.
public sealed class WorldMapLocationUI : Node2D
{
    public WorldMapLocationUI() => Children = [LocationText];

    public Label LocationText { get; } = new() { Style = Fonts.Label.In(SKColors.White, Hues.Ink), Align = Align.Center };
    public Camera? Camera { get; private set; }

    public void Init(CityConfig cityConfig, Camera camera, bool unlocked, float appearZoomLevel, Vector3 targetWorldPosition) => Camera = camera;

    /// Nothing to do: the name looks the same at every zoom.
    public void UpdateZoomLevel(float zoom) { }
}
