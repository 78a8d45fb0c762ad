namespace Wendlow;

/// Lets the tile on which its parent stands grow into a blob. The parent's place counts in tiles.
public sealed class BlobTileEffect(string layerId) : Node
{
    const float Growing = 0.4f;

    protected override void Start() => Run(async token =>
    {
        for (var t = 0f; t < 1;)
        {
            t += Game.Delta / Growing;
            var place = Parent is Node2D flat ? flat.Offset : (Parent as Node3D)?.Position.AsVector2() ?? default;
            BlobTileLayer.GetLayer(layerId)?.SetTileAlpha((int)MathF.Round(place.X), (int)MathF.Round(place.Y), t);
            await Game.NextFrame(token);
        }
    });
}
