/*
 * Carries the player's piece over the board and shakes the tiles it meets. For each hop `Move`
 * starts the piece's jump, schedules `Land` through `After`, waits, bounces the tile with `Impact`
 * and then lets the caller act. `Land` sets off the tile's effect, the hits on opponents and the
 * reward, which draws on what `PayWay` has paid in advance. `PlacePiece` does without all this and
 * only sets the piece down.
 */
namespace Wendlow;

partial class BoardGame
{
    /// <summary>
    /// Serves both as the length of an ordinary hop and as the lead with which `Land` comes before
    /// the end of a longer one.
    /// </summary>
    const float HopTime = 0.15f;

    static readonly Vector3 HopPunch = new(-0.5f, 0.7f, -0.5f);

    /// Hops along the path. `passTile` is called after each hop, and the next one waits for it.
    public async Task Move(TileData player, IReadOnlyList<TileData> path, TileData? nextFinalTile, CancellationToken token,
        Func<TileData, TileData?, bool, Task>? passTile = null)
    {
        // The path must have a last tile, since `path[^1]` is read below.
        if (path.Count == 0 || PlayerItem is not { } piece)
            return;
        var highValue = BoardData.IsOpenSpecialTile(path[^1], IsBrickUnlocked);
        // What was paid for a walk that never ended is not set against this one.
        if (_paidWay is { Released: true })
            _paidWay = null;
        piece.ShowTile(null);
        if (path.Count > 1)
            piece.StartMove(0.2f);
        await Game.Seconds(0.05f, token);
        for (var i = 0; i < path.Count; i++)
        {
            var last = i == path.Count - 1;
            // Only the last hop may differ: a leap onto an open special tile, otherwise a common
            // hop with a harder landing.
            var (impact, duration, power) = !last ? Hop.OnTheWay : highValue ? Hop.Leap : Hop.Last;
            var tile = path[i];
            var view = TileView(tile)!;
            MakeRoomOn(tile.PosIndex);
            piece.MoveOneStep(power, duration, last, view, TileView(last ? nextFinalTile : path[i + 1]));
            // The loop has a single `i` for all its rounds, and `Land` may run after it has moved
            // on. The copy keeps this hop's number.
            var hop = i;
            // An ordinary hop lands after 0.15 - 0.15 = 0 seconds, a leap after 0.5 - 0.15 = 0.35.
            After(duration - HopTime, () => Land(tile, view, hop));
            await Game.Seconds(duration + (last ? 0.05f : 0), token);
            Impact(impact, tile.PosIndex, 0);
            if (last)
            {
                piece.EndMove(0.2f);
                piece.ShowTile((view as BoardGameTileView)?.Sign);
            }
            if (passTile != null)
                await passTile(tile, nextFinalTile, last);
        }
        // Written only once the whole path is done. If the token ends the walk earlier, the index
        // still names the tile it started from.
        player.PosIndex = path[^1].PosIndex;
    }

    /// Without a walk: the piece stands on this tile now, and looks along the way.
    public void PlacePiece(int boardIndex)
    {
        var piece = PlayerItem!;
        piece.GetItem()!.PosIndex = boardIndex;
        // Stopped before the position is set, or a move still running could carry the piece off
        // again.
        piece.StopMoves();
        piece.ShowTile(null);
        piece.WorldPosition = SurfaceOf(boardIndex);
        MakeRoomOn(boardIndex);
        piece.Rotate(TileView(boardIndex), TileView(_boardData.NextTileForIndex(boardIndex)), 0);
    }

    /// Another way to hop: the piece wobbles like rubber. `Move` uses the piece's own `MoveOneStep` instead.
    public void MoveOneStep(float jumpPower, float duration, bool lastTile, BaseTileView next, BaseTileView? afterNext)
    {
        if (PlayerItem is not { } piece)
            return;
        var body = piece.JumpTransform;
        var ease = lastTile ? BoardGamePlayer.FinalJumpCurve : default;
        // The body jumps within the piece while the piece itself glides to the tile, so height and
        // way are animated apart.
        var jump = body.JumpToPosition(Vector3.Zero, jumpPower, 1, duration, ease);
        body.Punch(HopPunch, duration / 2, vibrato: 1);
        piece.MoveTo(next.SurfaceTransform(false).WorldPosition, duration, ease);
        if (lastTile)
        {
            body.TurnTo(Vector3.Zero, 0.4f);
            jump.Then(() =>
            {
                body.ScaleTo(Vector3.One, 0.3f);
                body.JumpToPosition(Vector3.Zero, 1, 1, 0.1f);
            });
        }
        else
            After(duration * 0.8f, () => body.Punch(-HopPunch, duration * 0.3f, vibrato: 1));
        piece.Rotate(next, afterNext, duration);
    }

    public void Impact(float force, int boardIndex, float delay) => Impact(force, boardIndex, delay, rotate: false, direction: 0);

    /// Bounces a tile and whoever stands beside it. A force above 1 ripples on to its neighbours; today no piece lands so hard.
    public void Impact(float force, int boardIndex, float delay, bool rotate, int direction)
    {
        if (_boardData.TileWithIndex(boardIndex) is not { } tile)
            return;
        TileView(tile)?.Impact(force, delay, rotate, direction);
        // The local follows its tile 0.05 seconds later.
        if (tile.Is(BoardGameTileType.Local))
            LocalOf(tile)?.Impact(force, delay + 0.05f, rotate, direction);
        // This ends the ripple. A force of 2 reaches the neighbours as 1.2 and those behind them
        // as 0.72, which shakes them but goes no further.
        if (force <= 1)
            return;
        // A ripple starts both ways with direction 0, then keeps to 1 or -1, so it does not run
        // back to where it came from.
        if (direction is 0 or 1 && _boardData.NextTileForIndex(boardIndex) is { } next)
            Impact(force * 0.6f, next.PosIndex, delay + 0.06f, rotate: true, direction: 1);
        if (direction is 0 or -1 && _boardData.PreviousTileForIndex(boardIndex) is { } previous)
            Impact(force * 0.6f, previous.PosIndex, delay + 0.06f, rotate: true, direction: -1);
    }

    public void RotateToCamera(Node3D toTurn, Node3D toMove, Node3D tile, float sideOffset)
    {
        if (BoardCamera.Instance is not { } rig)
            return;
        var look = Calc.Looking(rig.MainCamera.WorldPosition with { Y = 0 } - toTurn.WorldPosition, Vector3.UnitY);
        // `look` is a rotation in the world; the parent's own rotation is taken out of it to get
        // the turn relative to the parent.
        toTurn.TurnTo(Quaternion.Inverse(toTurn.Parent?.WorldRotation ?? Quaternion.Identity) * look, 0.5f, Ease.InOutCubic);
        var middle = (tile as BaseTileView)?.SurfaceTransform(true) ?? tile;
        // The offset runs along the X axis of the new look, thus sideways as seen from the camera.
        // Its sign picks the side, and 0 means the middle of the tile.
        toMove.MoveTo(middle.WorldPosition + Vector3.Transform(Vector3.UnitX, look) * sideOffset, 0.5f, Ease.InOutCubic);
    }

    /// Called even if the move has been cancelled meanwhile: the piece lands all the same.
    void Land(TileData tile, BaseTileView view, int hop)
    {
        if (view is not BoardGameTileView landed)
            return;
        landed.LandEffect(hop);
        HitOpponentsOn(tile.PosIndex);
        // The same test by which `PayWay` counts its hops. Both must agree, or the hops shown
        // would not match those paid.
        if (Pays(tile))
            After(0.075f, () => RewardJump(landed));
    }

    /// <summary>
    /// A tween that changes nothing serves as the timer. It takes no token, so cancelling a move
    /// does not stop it.
    /// </summary>
    void After(float seconds, Action call) => _ = new Tween(this, 0, 1, seconds, _ => { }).Then(call);

    readonly record struct Hop(float Impact, float Duration, float Power)
    {
        public static readonly Hop OnTheWay = new(Impact: 0.3f, HopTime, Power: 0.25f);
        /// <summary>
        /// Has to stand below `OnTheWay`, because static fields are filled in the order in which
        /// they are written.
        /// </summary>
        public static readonly Hop Last = OnTheWay with { Impact = 0.6f };
        public static readonly Hop Leap = new(Impact: 0.8f, Duration: 0.5f, Power: 1);
    }
}
