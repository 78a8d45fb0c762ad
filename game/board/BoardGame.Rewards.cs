namespace Wendlow;

partial class BoardGame
{
    const string JumpReason = "Jump Reward";

    IEconomyItem? _jumpReward;
    PaidWay? _paidWay;

    public void InitReward(IEconomyItem? jumpReward) => _jumpReward = jumpReward;

    /// Pays for the hops of a path before the piece sets out, so that closing the game loses none of them.
    /// The counter follows hop by hop, and shows the balance again after `EndWay`.
    public void PayWay(IEnumerable<TileData> path)
    {
        EndWay();
        var hops = path.Count(Pays);
        _paidWay = hops > 0 ? new(RewardOfHop()!, hops) : null;
    }

    /// `_paidWay` is kept for hops that land late; `Move` drops it.
    public void EndWay() => _paidWay?.Dispose();

    bool Pays(TileData tile) => _jumpReward != null && _boardData.IsInCity(tile);

    IEconomyItem? RewardOfHop() => _jumpReward?.Times(WendlowUserDataManager.GetDiceMultiplier());

    void RewardJump(BoardGameTileView tile)
    {
        if (_paidWay?.TakeHop() is { } paid)
        {
            tile.JumpReward(paid);
            if (!_paidWay.Released)
                _counterVisuals.GetVisualConfig(paid)?.MoveTargetHandle?.TargetScript?.FindAbove<RefreshingEconomyItemView>()
                    ?.TriggerAnimateValueIncrease(paid.Amount);
        }
        else if (RewardOfHop() is { } reward)
        {
            tile.JumpReward(reward);
            Wallet.Earn(reward, JumpReason);
        }
    }

    sealed class PaidWay : IDisposable
    {
        readonly IEconomyItem _each;
        readonly Economy _economy = Wallet.Economy;
        int _hopsLeft;

        public PaidWay(IEconomyItem each, int hops)
        {
            _each = each;
            _hopsLeft = hops;
            _economy.PauseItemUpdatedCallbacks(_economy.GetFactory(each.TypeName));
            Wallet.Earn(each.Times(hops), JumpReason);
        }

        public bool Released { get; private set; }

        /// The reward of the hop that is shown next; none once all that were paid have been shown.
        public IEconomyItem? TakeHop() => _hopsLeft-- > 0 ? _each : null;

        public void Dispose()
        {
            if (!Released)
                _economy.ResumeItemUpdatedCallbacks(_economy.GetFactory(_each.TypeName), withUpdate: true);
            Released = true;
        }
    }
}
