namespace Wendlow;

/// The walk, and what happens on the tiles that the piece comes over.
partial class BoardViewController
{
    const string TeamChest = "TeamChest";

    /// Each hop sounds higher than the one before.
    const float PitchStep = 0.06f;

    readonly ItemViewPool<JumpRewardView> _jumpRewards = new() { Prefab = () => new() };

    /// What each hop of the present way brings, from the moment that it is paid until the piece has landed.
    IEconomyItem? _jumpReward;

    public GiveEventCurrencyMoment PassGoEventCurrencyMoment { get; set; } = null!;

    /// Walks so many tiles, or up to the end of an open path.
    public async Task MovePlayer(CancellationToken token, int distance, bool moveCamera)
    {
        if (distance == 0)
            return;
        if (moveCamera)
            FollowPiece();
        var path = PathFrom(Piece.PosIndex, distance);
        var end = path.LastOrDefault() ?? TileUnderPiece;
        if (path.Count > 0)
            EventsManager.SetScores(WendlowUserDataManager.GetCurrentCityGameEvent(), end.PosIndex, round: 0).Forget();
        if (_jumpReward == null)
            BeginWay(path);
        try
        {
            await BoardGame.Move(Piece, path, _boardData.NextTileForIndex(end.PosIndex), token, (tile, next, isLast) =>
            {
                if (moveCamera)
                    LookAlong(tile);
                return OnPassTile(tile, next, isLast);
            });
            await Game.Delay(Pause, token);
        }
        finally
        {
            EndWay();
        }
    }

    /// After each hop. `lastTile` is the tile behind the one on which the walk ends.
    public async Task OnPassTile(TileData tileData, TileData? lastTile, bool isLastTile)
    {
        // Who walks past the question of the day chases it on.
        if (!isLastTile && tileData.PosIndex == BoardGame.DailyQuestion.CurrentTileData?.PosIndex)
            await RefreshDailyQuestion(lastTile);
        if (BoardGame.IsStarDestinationEnabled())
        {
            AccumulatedScore++;
            WendlowUserDataManager.Data.SDTotalJump++;
            WendlowUserDataManager.SetDirty().Forget();
        }
        if (tileData.Is(BoardGameTileType.Go))
            await PassGo(tileData);
    }

    Task PassGo(TileData tile)
    {
        var points = PassGoEventCurrencyMoment.GetItems(1).ToLookup(item => item.TypeName == TeamChest);
        GiveEventCurrency(points[false], "Pass go", tile, useMultiplier: false);
        _economy.AddItems([.. points[true]]);
        return ScatterPassTokens(tile);
    }

    /// Stores where the way ends and pays for its hops in one stretch, so that closing the game meanwhile costs nothing. Only the city's loop counts.
    void BeginWay(List<TileData> path)
    {
        if (path is [.., var end] && IsInCity(end) && !IsAtStarDestination)
        {
            _boardData.SaveData.PlayerTileIndex = end.PosIndex;
            WendlowUserDataManager.SetDirty().Forget();
        }
        var reward = _jumpReward = CurrentCityConfig.RewardPerJump.GetEconomyItem().Times(WendlowUserDataManager.GetDiceMultiplier());
        // The counter waits for the hops.
        _economy.PauseItemUpdatedCallbacks(_economy.GetFactory(reward.TypeName));
        Wallet.Earn(reward.Times(path.Count(IsInCity)), "Jump Reward");
        var hops = 0;
        BoardGame.InitReward(tile =>
        {
            AudioManager.Instance.PlayAudioClip("Hop", pitch: 1 + PitchStep * hops++);
            var sign = _jumpRewards.GetNewItemView();
            sign.Show(tile.SurfaceTransform(willCollect: false).WorldPosition, reward.Amount, () => _jumpRewards.GiveBack(sign));
            CounterOf(reward)?.TriggerAnimateValueIncrease(reward.Amount);
        });
    }

    void EndWay()
    {
        if (_jumpReward != null)
            _economy.ResumeItemUpdatedCallbacks(_economy.GetFactory(_jumpReward.TypeName), withUpdate: true);
        _jumpReward = null;
    }

    bool IsInCity(TileData tile) => tile.PosIndex < _boardData.MainSection!.Tiles.Count;

    /// The tiles after this one. An open path may end sooner.
    List<TileData> PathFrom(int index, int steps)
    {
        var path = new List<TileData>();
        for (; path.Count < steps && _boardData.NextTileForIndex(index) is { } next; index = next.PosIndex)
            path.Add(next);
        return path;
    }

    RefreshingEconomyItemView? CounterOf(IEconomyItem item) =>
        Items.HudVisuals.GetVisualConfig(item)?.MoveTargetHandle?.TargetScript?.FindAbove<RefreshingEconomyItemView>();
}
