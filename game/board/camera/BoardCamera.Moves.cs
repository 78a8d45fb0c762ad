namespace Wendlow;

/// Moves that scripts ask for, and waits for a tap on something of the board.
partial class BoardCamera
{
    /// How far the board may slide under a finger that still counts as a tap.
    const float TapSlip = 0.5f;

    /// How near to a tile a tap must be.
    const float TileRadius = 0.4f;

    bool _lockedForAnimation;

    public async Task FocusOn(Vector3 point, float traversalDuration)
    {
        try
        {
            await LockedFocusOn(point, traversalDuration);
        }
        finally
        {
            Locked = false;
        }
    }

    /// The camera stays locked until somebody unlocks it.
    public Task LockedFocusOn(Vector3 point, float traversalDuration)
    {
        Locked = true;
        return this.PositionTo(ClampPosition(point) with { Y = Position.Y }, traversalDuration, Ease.InOutSine).Ended;
    }

    /// Flies to a point, looks at it for a while and comes back.
    public async Task Cinematic(Vector3 pos, float traversalDuration, float lookDuration, float zoom)
    {
        Locked = true;
        try
        {
            var place = Position;
            var size = _orthoSize;
            await Fly(ClampPosition(pos), zoom, traversalDuration);
            await Game.Seconds(lookDuration);
            await Fly(place, size, traversalDuration);
        }
        finally
        {
            Locked = false;
        }
    }

    /// A newcomer sees the whole city first.
    public async Task UnlockCityAnimation()
    {
        const float Length = 2.4f;
        Reset();
        _lockedForAnimation = true;
        try
        {
            this.Play(new Clip("UnlockCity", Length)
                .Track(0, Length, zoom => OrthoSize = zoom, 3.2f, DefaultOrthoSize, Ease.InOutCubic)
                .Track(0, Length, yaw => _container.Angles = new(0, yaw, 0), -24, 0, Ease.InOutCubic)
                .Track(0, Length, pitch => _arm.Angles = new(pitch, 0, 0), 16, Calc.Mix(ZoomedInTilt, ZoomedOutRotation.X, 0.75f), Ease.InOutCubic));
            await Game.Seconds(Length);
        }
        finally
        {
            _lockedForAnimation = false;
        }
    }

    /// The tile that was tapped; null when the wait is cancelled.
    public Task<BoardGameTileView?> WaitForTileClicked(BoardGame board, CancellationToken token) => WaitForTap(
        () => _cam.Through(InputHandler.GetPosition()).OnPlane(board.WorldPosition.Y) is { } point ? GetClosestTile(point, board) : null, token);

    /// The same for whatever stands on the board and may be hit.
    public Task<T?> WaitForClicked<T>(CancellationToken token) where T : Node3D => WaitForTap(() => _cam.Pick(InputHandler.GetPosition()) as T, token);

    public static BoardGameTileView? GetClosestTile(Vector3 point, BoardGame board)
    {
        var closest = default(BoardGameTileView);
        var best = float.MaxValue;
        foreach (var tile in board.TilePool.GetItemViews().OfType<BoardGameTileView>())
        {
            var distance = Vector3.Distance(point, tile.WorldPosition with { Y = board.WorldPosition.Y });
            if (tile.Shown && distance < TileRadius && distance - tile.Position.Y < best)
            {
                closest = tile;
                best = distance - tile.Position.Y;
            }
        }
        return closest;
    }

    Task Fly(Vector3 place, float zoom, float duration)
    {
        _ = new Tween(this, _orthoSize, zoom, duration, value => OrthoSize = value, Ease.InOutSine);
        return this.PositionTo(place, duration, Ease.InOutSine).Ended;
    }

    /// A press, a hold and a release on the same thing, without a button above and without dragging the board.
    async Task<T?> WaitForTap<T>(Func<T?> hit, CancellationToken token) where T : class
    {
        while (true)
        {
            await Game.Until(() => InputHandler.GetInputDown() && !InputHandler.IsPointerOverUi(), token).Quiet();
            if (token.IsCancellationRequested)
                return null;
            if (hit() is not { } found)
                continue;
            var place = WorldPosition;
            await Game.Until(() => !Pointer.Held, token).Quiet();
            if (!token.IsCancellationRequested && Vector3.Distance(place, WorldPosition) < TapSlip && !InputHandler.IsPointerOverUi())
                return found;
        }
    }
}
