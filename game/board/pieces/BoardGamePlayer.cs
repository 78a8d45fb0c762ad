namespace Wendlow;

/// The player's piece, which wears her face and hops from tile to tile.
public sealed class BoardGamePlayer : BaseTileView
{
    public const float ModelScale = 0.76f * BoardGameTileView.TileWidth;

    static readonly Vector3 SquashScale = new(1.16f, 0.76f, 1.16f), StretchScale = new(0.91f, 1.14f, 0.91f);

    /// From squashed on the ground to stretched in the air.
    static readonly Curve ScaleCurve = new(new(0, 0), new(0.25f, 1), new(0.7f, 0.9f), new(1, 0.55f));

    /// The last hop hangs in the air for a moment.
    internal static readonly Ease FinalJumpCurve = Ease.InOutSine;

    readonly Shade _shade = new();
    readonly PieceSign _sign = new() { Position = new(0, Pawn.Height + 0.26f, 0) };
    Node? _modelInstance;
    Cosmetic? _currentItem;
    Routine? _stretching;
    Tween? _leaning;

    public BoardGamePlayer()
    {
        Hit = Pawn.Reach;
        JumpTransform.Add(PlayerModel).Add(_sign);
        Children = [JumpTransform, _shade];
        PlayerJumpFromBus = Leaps.FromBus(JumpTransform);
        PlayerJumpIntoBus = Leaps.IntoBus(JumpTransform);
    }

    /// The part that jumps, squashes and leans.
    public Node3D JumpTransform { get; } = new() { Name = "JumpTransform" };

    public Node3D PlayerModel { get; } = new() { Name = "PlayerModel" };

    /// In a high arc out of nothing, and back into it.
    public Clip PlayerJumpFromBus { get; }
    public Clip PlayerJumpIntoBus { get; }

    public void Init(Cosmetic? cosmetic)
    {
        if (cosmetic == _currentItem)
            return;
        _currentItem = cosmetic;
        LoadCosmetic().Forget();
    }

    /// A piece that comes to a new board stands upright, whatever it was doing on the last.
    public override void Init(TileData item)
    {
        base.Init(item);
        this.Sample(PlayerJumpFromBus, PlayerJumpFromBus.Length);
        foreach (var part in new[] { this, JumpTransform, PlayerModel })
            part.StopMoves();
        JumpTransform.Angles = Vector3.Zero;
        PlayerModel.Position = Vector3.Zero;
        _sign.Hide();
    }

    /// A cosmetic without a solid model of its own is its picture on a pawn.
    public async Task LoadCosmetic()
    {
        _modelInstance?.Destroy();
        _modelInstance = null;
        if (_currentItem is not { } cosmetic)
            return;
        var make = await cosmetic.Prefab();
        if (cosmetic != _currentItem || _modelInstance != null || !Alive)
            return;
        var figure = Pawn.Unless(make, cosmetic.IconSprite);
        figure.Scale = new(ModelScale);
        _modelInstance = PlayerModel.Add(figure);
    }

    /// Crouches.
    public void StartMove(float duration)
    {
        JumpTransform.ScaleTo(SquashScale, duration);
        _leaning = JumpTransform.TurnTo(new Vector3(-10, 0, 0), 0.4f);
    }

    public void MoveOneStep(float jumpPower, float duration, bool last, BaseTileView next, BaseTileView? afterNext)
    {
        var ease = last ? FinalJumpCurve : default;
        JumpTransform.JumpToPosition(Vector3.Zero, jumpPower, 1, duration, ease);
        _stretching?.Stop();
        _stretching = Run(token => Stretch(duration, token));
        var surface = next.SurfaceTransform(last).WorldPosition;
        this.PositionTo((Parent as Node3D)?.ToLocal(surface) ?? surface, duration, ease);
        if (last)
        {
            _leaning?.Stop();
            JumpTransform.TurnTo(Vector3.Zero, duration);
        }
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
        _stretching?.Stop();
        JumpTransform.ScaleTo(Vector3.One, duration / 2);
        JumpTransform.JumpToPosition(Vector3.Zero, 0.4f, 1, duration);
    }

    public void ResetPlayerModelPosition() => PlayerModel.JumpToPosition(Vector3.Zero, 0.15f, 1, 0.3f);

    /// A leap on the spot, so that its tile can turn over.
    public void Lift() => JumpTransform.JumpToPosition(Vector3.Zero, 0.8f, 1, 0.5f);

    /// Holds up the picture of the tile that it covers; none takes it down.
    public void ShowTile(Picture? sign)
    {
        if (sign == null)
            _sign.Hide();
        else
            _sign.Show(sign);
    }

    public void PlayResultAnimation(bool correct) => _sign.ShowResult(correct);

    public void TriggerRewardArriveEffect() => PlayerModel.Punch(new(0.25f), 0.3f, vibrato: 4);

    /// The higher the piece, the smaller its shade: that tells the height better than anything else.
    protected override void LateUpdate() => _shade.Radius = Math.Max(0.1f, 0.45f - 0.3f * JumpTransform.Position.Y) * BoardGameTileView.TileWidth;

    async Task Stretch(float duration, CancellationToken token)
    {
        for (var t = 0f; t < 1;)
        {
            t += Game.Delta / duration;
            JumpTransform.Scale = Vector3.Lerp(SquashScale, StretchScale, Math.Clamp(ScaleCurve.At(t), 0, 1));
            await Game.NextFrame(token);
        }
    }
}
