namespace Wendlow;

/// The player's piece: a face of card on a round base, which hops from tile to tile.
public sealed class BoardGamePlayer : BaseTileView
{
    static readonly Vector3 SquashScale = new(1.16f, 0.76f, 1.16f), StretchScale = new(0.91f, 1.14f, 0.91f);
    static readonly SKColor Color = Hues.Hex(0xFF5A4A);

    /// From squashed on the ground to stretched in the air.
    static readonly Curve ScaleCurve = new(new(0, 0), new(0.25f, 1), new(0.7f, 0.9f), new(1, 0.55f));

    /// The last hop hangs in the air for a moment.
    static readonly Ease FinalJump = Ease.InOutSine;

    readonly Model _base = new() { Mesh = Pawn(Color) };
    readonly ProfileMeshGenerator _face = Face();
    readonly Shade _shade = new() { Radius = 0.6f };
    Picture? _avatar;

    public BoardGamePlayer()
    {
        var model = new Node3D { Name = "PlayerModel", Scale = new(BoardGameTileView.TileWidth), Children = [_base, _face] };
        JumpTransform.Add(model);
        PlayerModel = model;
        Children = [JumpTransform, _shade];
    }

    /// The part that jumps, squashes and leans.
    public Node3D JumpTransform { get; } = new() { Name = "JumpTransform" };

    public Node3D PlayerModel { get; }

    /// Puts on another face.
    public void Init(Picture avatar)
    {
        if (avatar == _avatar)
            return;
        _avatar = avatar;
        _face.Generate(avatar);
    }

    /// Gets ready to put on a face, beside the main thread.
    public static Task Prepare(Picture avatar) => Face().Prepare(avatar);

    /// Crouches.
    public void StartMove(float duration)
    {
        JumpTransform.ScaleTo(SquashScale, duration);
        JumpTransform.TurnTo(new Vector3(-10, 0, 0), 0.4f);
    }

    public void MoveOneStep(float jumpPower, float duration, bool last, BaseTileView next, BaseTileView? afterNext)
    {
        var ease = last ? FinalJump : default;
        JumpTransform.JumpToPosition(Vector3.Zero, jumpPower, 1, duration, ease);
        Run(token => Stretch(duration, token));
        var surface = next.SurfaceTransform(last).WorldPosition;
        this.PositionTo((Parent as Node3D)?.ToLocal(surface) ?? surface, duration, ease);
        if (last)
            JumpTransform.TurnTo(Vector3.Zero, duration);
        Rotate(next, afterNext, duration);
    }

    /// Turns along the way from one tile to the one after it.
    public Tween? Rotate(BaseTileView? next, BaseTileView? afterNext, float duration)
    {
        if (next == null || afterNext == null)
            return null;
        var way = (afterNext.WorldPosition - next.WorldPosition) with { Y = 0 };
        return way == Vector3.Zero ? null : this.TurnTo(Calc.Looking(way, Vector3.UnitY), duration);
    }

    public void EndMove(float duration)
    {
        JumpTransform.ScaleTo(Vector3.One, duration / 2);
        JumpTransform.JumpToPosition(Vector3.Zero, 0.4f * BoardGameTileView.TileWidth, 1, duration);
    }

    public void ResetPlayerModelPosition() => PlayerModel.JumpToPosition(Vector3.Zero, 0.15f, 1, 0.3f);

    /// A small leap of joy.
    public void Lift() => JumpTransform.JumpToPosition(Vector3.Zero, 0.8f, 1, 0.5f);

    protected override void LateUpdate()
    {
        // The higher the piece, the smaller its shade: that tells the height better than anything else.
        // The face looks at the player, wherever the piece is heading.
        PlayerModel.Angles = new(0, -Angles.Y, 0);
        _shade.Radius = Math.Max(0.1f, 0.6f - 0.4f * JumpTransform.Position.Y) * BoardGameTileView.TileWidth;
    }

    async Task Stretch(float duration, CancellationToken token)
    {
        for (var t = 0f; t < 1;)
        {
            t += Game.Delta / duration;
            JumpTransform.Scale = Vector3.Lerp(SquashScale, StretchScale, Math.Clamp(ScaleCurve.At(t), 0, 1));
            await Game.NextFrame(token);
        }
    }

    static ProfileMeshGenerator Face() => new() { Height = 0.94f, Rim = Color, Position = new(0, 0.26f, 0) };

    static Mesh Pawn(SKColor color) => new MeshBuilder()
        .Turned(36, color.Deep(0.86f), new(0.4f, 0), new(0.43f, 0.03f), new(0.43f, 0.09f))
        .Turned(36, color, new(0.43f, 0.09f), new(0.42f, 0.13f), new(0.385f, 0.16f), new(0.35f, 0.17f))
        .Turned(36, CutoutBuilder.Paper, new(0.35f, 0.17f), new(0.31f, 0.172f))
        .Turned(36, color, new(0.31f, 0.172f), new(0, 0.174f))
        .Add(new MeshBuilder().Slab(Shape.Rounded(0.26f, 0.3f, 0.04f), -0.03f, 0.03f, 0.01f, CutoutBuilder.Paper, CutoutBuilder.Paper).Upright(),
            new Vector3(0, 0.24f, 0.015f), 0, Follow.Card)
        .Build();
}
