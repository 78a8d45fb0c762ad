using static Wendlow.FullscreenSpinWheelItem;

namespace Wendlow;

/// A spin that has been paid for.
partial class FullscreenSpinWheelViewController
{
    /// Seconds: to gather speed, to enjoy the prize, and after it has arrived.
    const float RunUp = 0.25f, Joy = 0.5f, Afterwards = 0.2f;
    const float Flight = 2;

    public float GoldenSpinWheelUpgradeChance { get; set; } = 0.3f;

    // Degrees a second.
    public float IdleSpeed { get; set; } = 400;
    public float TopSpeed { get; set; } = 400;

    public float MinStopTime { get; set; } = 3;
    public float MaxStopTime { get; set; } = 6;

    /// The prize is hers before the wheel moves, so closing the game cannot lose it. The wheel stays while it flies, since a golden spin may follow.
    public async Task Spin(CancellationToken token)
    {
        using var deaf = Flow.HoldBackKey();
        if (SpinItemState == SpinItemState.FREE)
            WendlowUserDataManager.FreeSpinWaits = false;
        await WendlowManager.GiveEconomyRewardsSafely(InFull(_rewardItem), $"Spin Wheel {SpinItemState}", token, duration: Flight, after: ShowSpin());
        var gotGolden = SpinItemState != SpinItemState.GOLDEN && TryActivatingGoldenSpinWheel();
        await Game.Seconds(Afterwards, token);
        if (!gotGolden)
        {
            Close();
            return;
        }
        OfferSpin();
        View.SetAndAnimateGoldenText(Terms.Get("TheGoldenWheel"));
        View.Spinner.SetTargetSpeed(IdleSpeed);
    }

    public bool TryActivatingGoldenSpinWheel()
    {
        if (!Game.Chance.Hit(GoldenSpinWheelUpgradeChance))
            return false;
        SetSpinWheelState(SpinItemState.GOLDEN);
        UpdateUI();
        return true;
    }

    async Task ShowSpin()
    {
        var view = View;
        // The caller pays in this frame, before anything moves.
        await Game.NextFrame(Game.RunToken);
        view.SpinWheelItem.StopMoves();
        view.SpinWheelItem.ScaleTo(0, ButtonGrowing, Ease.InBack);
        view.Spinner.SetTargetSpeed(TopSpeed);
        await Game.Seconds(RunUp, Game.RunToken);
        // All move on until hers is the one at which the wheel will stop: a single one that changed would be noticed.
        var hers = _currentLootTable.GetLootItems().Index().First(it => it.Item == LootItems[WinningSector]).Index;
        view.Spinner.Init(Ring(hers - WinningSector), GoldenColor);
        await view.Spinner.SpinToPosition(WinningSector, Game.Chance.Float(MinStopTime, MaxStopTime));
        if (view.ItemParent.Children.ElementAtOrDefault(WinningSector) is Node2D prize)
            await prize.Punch(0.1f, 0.8f, vibrato: 6).Ended;
        await Game.Seconds(Joy, Game.RunToken);
    }

    /// The prizes in their order, round and round, from this one on.
    IReadOnlyList<SpinWheelLootItem> Ring(int first)
    {
        var prizes = _currentLootTable.GetLootItems();
        return [.. Enumerable.Range(first, Sectors).Select(place => prizes[MathUtils.Mod(place, prizes.Count)])];
    }

    /// Shields for which she has no room come as such without a cap, so that she gets as many as the sector says.
    IReadOnlyList<IEconomyItem> InFull(IEconomyItem prize)
    {
        if (_economy.GetFactory(prize.TypeName) is not CappedItemConfig { CombinedItemConfig: { } uncapped } capped)
            return [prize];
        var fitting = Math.Min(capped.RoomIn(_economy), prize.Amount);
        return [.. new[] { capped.Create(fitting), uncapped.Create(prize.Amount - fitting) }.Where(part => part.Amount > 0)];
    }
}
