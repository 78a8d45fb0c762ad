namespace Wendlow;

/// A body that owns its mesh and what is printed on it.
public sealed class PrintedSheet : Node3D
{
    readonly Model _model;
    bool _turns;

    public PrintedSheet(string name, MeshBuilder body, SceneTexture? print, SKColor? tint = null)
    {
        Name = name;
        _model = Add(new Model { Mesh = body.Build(), Texture = print, Casts = false, Tint = tint ?? SKColors.White });
    }

    public void Print(SceneTexture? print)
    {
        _model.Texture?.Dispose();
        _model.Texture = print;
    }

    /// Covers the table or the soil with a picture that comes again every few tiles.
    public static PrintedSheet Spread(string name, Shape outline, float height, SceneTexture? print)
    {
        // Places on a print are never negative.
        var sheet = new MeshBuilder().Slab(outline, height, height + 0.004f, 0, SKColors.White, SKColors.White,
            print: place => new Vector2(place.X, -place.Y) / 3 + new Vector2(20), foot: false);
        return new(name, sheet, print);
    }

    /// It lies as the player sits, at the board's short side or at its long one.
    public static PrintedSheet OverTable(string name, SceneTexture? print)
    {
        var cloth = Spread(name, Shape.Rounded(70, 70, 1), BoardPlan.Table, print);
        cloth._turns = true;
        return cloth;
    }

    protected override void LateUpdate()
    {
        if (_turns)
            Angles = new(0, BoardCamera.Heading, 0);
    }

    protected override void Destroyed()
    {
        _model.Texture?.Dispose();
        _model.Mesh?.Dispose();
    }
}
