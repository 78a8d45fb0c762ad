namespace Wendlow;

/// A face of card on a round base. It is small enough to let its tile and the next one be seen.
public sealed class Pawn : Node3D
{
    /// From the base to the top of the head, in the board's units.
    public const float Height = (FaceHeight + Neck) * BoardGamePlayer.ModelScale;

    const float FaceHeight = 0.94f, Neck = 0.26f;

    /// Where a piece can be clicked.
    public static readonly HitShape Reach = new(new(-0.3f, 0, -0.1f), new(0.3f, Height, 0.1f));

    static readonly SKColor PlayersRed = Hues.Hex(0xFF5A4A);

    readonly Model _base;

    /// Without a colour it is the player's own.
    public Pawn(Picture? face, SKColor? color = null)
    {
        _base = new() { Mesh = Base(color ?? PlayersRed) };
        Children = [_base];
        Portrait = Add(Face(color ?? PlayersRed));
        Portrait.Generate(face);
    }

    public ProfileMeshGenerator Portrait { get; }

    /// The face on a pawn, unless `make` gives a solid model.
    public static Node3D Unless(Func<Node>? make, Picture? face, SKColor? color = null)
    {
        var model = make?.Invoke();
        if (model is Node2D flat)
            flat.DestroyNow();
        return model as Node3D ?? new Pawn(face, color);
    }

    public static Task Prepare(Picture face, SKColor? color = null) => Face(color ?? PlayersRed).Prepare(face);

    /// The face looks at the player, wherever the piece is heading.
    protected override void LateUpdate() => Angles = new(0, -Calc.Angles(Parent!.WorldRotation).Y, 0);

    protected override void Destroyed() => _base.Mesh?.Dispose();

    static ProfileMeshGenerator Face(SKColor color) => new() { Height = FaceHeight, Rim = color, Position = new(0, Neck, 0) };

    static Mesh Base(SKColor color) => new(() => new MeshBuilder()
        .Turned(36, color.Deep(0.86f), new(0.33f, 0), new(0.36f, 0.03f), new(0.36f, 0.09f))
        .Turned(36, color, new(0.36f, 0.09f), new(0.35f, 0.13f), new(0.315f, 0.16f), new(0.28f, 0.17f))
        .Turned(36, CutoutBuilder.Paper, new(0.28f, 0.17f), new(0.24f, 0.172f))
        .Turned(36, color, new(0.24f, 0.172f), new(0, 0.174f))
        .Add(new MeshBuilder().Slab(Shape.Rounded(0.26f, 0.21f, 0.04f), -0.03f, 0.03f, 0.01f, CutoutBuilder.Paper, CutoutBuilder.Paper).Upright(),
            new Vector3(0, 0.195f, 0.015f), 0, Follow.Card));
}
