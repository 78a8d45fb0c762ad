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
        _velocity = Vector3.Zero;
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

    /// For an arrival: from near the board's middle the camera turns and steps back, until it stands as usual.
    public async Task UnlockCityAnimation()
    {
        const float Length = 2.4f;
        _container.Position = Vector3.Zero;
        Reset();
        _depthOfFieldFollowTarget = _container;
        _lockedForAnimation = true;
        try
        {
            PlayClip(new Clip("UnlockCity", Length)
                .Track(0, Length, zoom => OrthoSize = zoom, 3.2f, DefaultOrthoSize, Ease.InOutCubic)
                .Track(0, Length, yaw => _container.Angles = new(0, Heading + yaw, 0), -24, 0, Ease.InOutCubic)
                .Track(0, Length, pitch => _arm.Angles = new(pitch, 0, 0), 16, Calc.Mix(ZoomedInTilt, ZoomedOutRotation.X, 0.75f), Ease.InOutCubic));
            await Game.Seconds(Length);
        }
        finally
        {
            _depthOfFieldFollowTarget = null;
            _lockedForAnimation = false;
        }
    }

    /// Before a duel the picture tips to one side and to the other, as if it sized up the two.
    public Task VSAnimation()
    {
        const float Length = 1.5f;
        Action<float> tip = roll => _mount.Angles = new(0, 0, roll);
        PlayClip(new Clip("VS", Length)
            .Track(0, 0.3f, tip, 0, 6, Ease.OutBack)
            .Track(0.55f, 0.85f, tip, 6, -6, Ease.OutBack)
            .Track(1.1f, Length, tip, -6, 0, Ease.InOutCubic));
        return Game.Seconds(Length);
    }

    /// The tile that was tapped, or on which the tapped piece stands; null when the wait is cancelled.
    public Task<BoardGameTileView?> WaitForTileClicked(CancellationToken token, BoardGame board) => WaitForTap(() =>
    {
        var pointer = InputHandler.GetPosition();
        var place = _cam.Pick(pointer) switch
        {
            BoardGameOpponent traveller => traveller.CurrentTileData,
            BoardGamePlayer player => player.GetItem(),
            BoardGameDailyQuestion question => question.CurrentTileData,
            _ => null,
        };
        return place != null ? board.TileView(place.PosIndex) as BoardGameTileView
            : _cam.Through(pointer).OnPlane(board.WorldPosition.Y) is { } point ? GetClosestTile(point, board) : null;
    }, token);

    /// The same for whatever stands on the board and may be hit. Here a press that has begun counts, even if the wait is cancelled during it.
    public Task<T?> WaitForClicked<T>(CancellationToken token) where T : Node3D =>
        WaitForTap(() => _cam.Pick(InputHandler.GetPosition()) as T, token, pressOutlastsToken: true);

    public Task<LocalSight?> WaitForLocalSightClicked(CancellationToken token) => WaitForClicked<LocalSight>(token);

    public Task<BriefcaseAnimatedParticleController?> WaitForChestClicked(CancellationToken token) =>
        WaitForClicked<BriefcaseAnimatedParticleController>(token);

    public Task<SpinWheelItem?> WaitForSpinWheelClicked(CancellationToken token) => WaitForClicked<SpinWheelItem>(token);

    public static BoardGameTileView? GetClosestTile(Vector3 point, BoardGame board)
    {
        var closest = default(BoardGameTileView);
        var best = float.MaxValue;
        foreach (var tile in board.TilePool.GetItemViews().OfType<BoardGameTileView>())
        {
            var distance = Vector3.Distance(point, tile.WorldPosition with { Y = board.WorldPosition.Y });
            // A raised tile wins against a lower one beside it.
            if (tile.Shown && distance < TileRadius && distance - tile.Position.Y < best)
            {
                closest = tile;
                best = distance;
            }
        }
        return closest;
    }

    void PlayClip(Clip clip)
    {
        _mount.Angles = Vector3.Zero;
        this.Play(clip);
    }

    Task Fly(Vector3 place, float zoom, float duration)
    {
        ZoomTo(zoom, duration, Ease.InOutSine);
        return this.PositionTo(place, duration, Ease.InOutSine).Ended;
    }

    /// A press on a thing and its release, without a button above and without dragging the board.
    async Task<T?> WaitForTap<T>(Func<T?> hit, CancellationToken token, bool pressOutlastsToken = false) where T : class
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
            if (token.IsCancellationRequested && !pressOutlastsToken)
                return null;
            if (Vector3.Distance(place, WorldPosition) < TapSlip && !InputHandler.IsPointerOverUi())
                return found;
        }
    }
}
