namespace Wendlow;

/// A body that owns its mesh and the picture printed on it.
public sealed class PrintedSheet : Node3D
{
    readonly Model _model;
    readonly bool _repeats;

    public PrintedSheet(string name, MeshBuilder body, Picture? print, bool repeats = false, SKColor? tint = null)
    {
        Name = name;
        _repeats = repeats;
        _model = Add(new Model { Mesh = body.Build(), Casts = false, Tint = tint ?? SKColors.White });
        Print(print);
    }

    public void Print(Picture? picture)
    {
        _model.Texture?.Dispose();
        _model.Texture = picture == null ? null : SceneTexture.Of(picture, _repeats);
    }

    /// Covers the table or the lawn with a picture that comes again every few tiles.
    public static PrintedSheet Spread(string name, Shape outline, float height, Picture? print)
    {
        // Places on a print are never negative.
        var sheet = new MeshBuilder().Slab(outline, height, height + 0.004f, 0, SKColors.White, SKColors.White,
            print: place => new Vector2(place.X, -place.Y) / 3 + new Vector2(20), foot: false);
        return new(name, sheet, print, repeats: true);
    }

    public static PrintedSheet OverTable(string name, Picture? print) => Spread(name, Shape.Rounded(70, 70, 1), BoardPlan.Table, print);

    protected override void Destroyed()
    {
        _model.Texture?.Dispose();
        _model.Mesh?.Dispose();
    }
}
