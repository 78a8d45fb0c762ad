namespace Wendlow;

/// What the way brings. It is paid together with the throw; the hops show it bit by bit.
partial class BoardViewController
{
    /// Coming past the start is worth as much as so many hops.
    const int StartWorth = 10;

    /// Each hop sounds higher than the one before.
    const float PitchStep = 0.06f;

    readonly ItemViewPool<JumpRewardView> _jumpRewards = new() { Prefab = () => new() };

    /// The counter waits for the hops.
    void PayWay(Throw roll)
    {
        Wallet.Economy.PauseItemUpdatedCallbacks(Wallet.Economy.GetFactory(roll.JumpReward.TypeName));
        Wallet.Earn(roll.JumpReward.Times(roll.Path.Count), "Jump Reward");
        Wallet.Earn(roll.JumpReward.Times(roll.Path.Count(IsStart) * StartWorth), "Pass go");
    }

    async Task Walk(Throw roll, CancellationToken token)
    {
        var reward = roll.JumpReward;
        var hops = 0;
        _boardGame.InitReward(tile =>
        {
            AudioManager.Instance.PlayAudioClip("Hop", pitch: 1 + PitchStep * hops++);
            var sign = _jumpRewards.GetNewItemView();
            sign.Show(tile.SurfaceTransform(willCollect: false).WorldPosition, reward.Amount, () => _jumpRewards.GiveBack(sign));
            CounterOf(reward)?.TriggerAnimateValueIncrease(reward.Amount);
        });
        await _boardGame.Move(_boardData.PlayerData!, roll.Path, _boardData.NextTileForIndex(roll.Path[^1].PosIndex), token, (tile, _, _) =>
        {
            LookAlong(tile);
            if (IsStart(tile))
                EconomyManager.Instance.AnimateCollection(reward.Times(StartWorth), null, PlaceOf(tile), Token).Forget();
            return Task.CompletedTask;
        });
        await Game.Delay(Pause, token);
    }

    Vector3 PlaceOf(TileData tile) => Camera.PlaceOf(_boardGame.TileView(tile)!);

    RefreshingEconomyItemView? CounterOf(IEconomyItem item) =>
        Items.HudVisuals.GetVisualConfig(item)?.MoveTargetHandle?.TargetScript?.FindAbove<RefreshingEconomyItemView>();

    static bool IsStart(TileData tile) => tile.Is(BoardGameTileType.Go);
}
