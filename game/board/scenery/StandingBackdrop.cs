namespace Wendlow;

/// A picture that the service has put beside a board, cut out of cardboard.
public sealed class StandingBackdrop : Node3D
{
    const float Width = 5.12f;

    /// Points of the print for each unit, and the most that the atlas holds from top to bottom.
    const float Density = 100, TallestPrint = 920;

    readonly Model _model = new();

    public StandingBackdrop() => Add(_model);

    public async Task Generate(LocationBackdropBackendData place, Picture picture)
    {
        var (mesh, texture) = await Game.Outside(Task.Run(() =>
        {
            var atlas = new Atlas(1024, 1024);
            var height = Width * picture.Height / picture.Width;
            var (body, _) = new CutoutBuilder(atlas).CutOut(Drawing.Of(picture), height, density: Math.Min(Density, TallestPrint / height), widest: Width);
            return (body.Build(), atlas.ToTexture());
        }));
        _model.Mesh = mesh;
        _model.Texture = texture;
        Position = place.Position;
        Angles = place.Rotation;
        Scale = place.Scale;
    }

    protected override void Destroyed()
    {
        _model.Texture?.Dispose();
        _model.Mesh?.Dispose();
    }
}
