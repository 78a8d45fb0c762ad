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
        Economy.PauseItemUpdatedCallbacks(Economy.GetFactory(roll.JumpReward.TypeName));
        Pay(roll.JumpReward, roll.Path.Count, "Jump Reward");
        Pay(roll.JumpReward, roll.Path.Count(IsStart) * StartWorth, "Pass go");
    }

    void Pay(IEconomyItem reward, int times, string reason)
    {
        var item = Times(reward, times);
        Economy.AddItem(item);
        if (item.Amount > 0)
            CurrencyTracker.Instance?.CurrencyGot(item.TypeName, item.Amount, reason);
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
                EconomyManager.Instance.AnimateCollection(Times(reward, StartWorth), null, PlaceOf(tile), Token).Forget();
            return Task.CompletedTask;
        });
        await Game.Delay(Pause, token);
    }

    Vector3 PlaceOf(TileData tile) => Camera.PlaceOf(_boardGame.TileView(tile)!);

    RefreshingEconomyItemView? CounterOf(IEconomyItem item) =>
        Items.HudVisuals.GetVisualConfig(item)?.MoveTargetHandle?.TargetScript?.FindAbove<RefreshingEconomyItemView>();

    IEconomyItem Times(IEconomyItem item, int times) => Economy.GetFactory(item.TypeName)!.Create((int)Math.Min((long)item.Amount * times, int.MaxValue));

    static bool IsStart(TileData tile) => tile.Is(BoardGameTileType.Go);
}
