using System.Globalization;
using static Wendlow.StreakFreezeView;

namespace Wendlow;

/// Settles days that were missed. Freezes are spent, and a lost streak is ended, before she sees the popup; only an offer waits for her.
public sealed class StreakFreezeViewController : WalletShopViewController
{
    FreezePopupStatus _status;
    int _missedDays;
    int _freezesUsed;

    public IItemFactory StreakFreeze { get; set; } = null!;

    /// Holds enough freezes for the longest gap that is offered.
    public ProductBundleItemConfig Product { get; set; } = null!;
    public TieredCurrencyItemConfig DailyQuestionRewardsConfig { get; set; } = null!;

    /// As they stood when the popup was opened.
    public int StreakFreezeCount { get; private set; }
    public int NotSavedDays { get; private set; }

    int Owned => Economy.AmountOf(StreakFreeze);

    public void Init(FreezePopupStatus status, int missedDays, int streakFreezeCount, int notSavedDays, int freezesUsed)
    {
        _status = status;
        _missedDays = missedDays;
        _freezesUsed = freezesUsed;
        StreakFreezeCount = streakFreezeCount;
        NotSavedDays = notSavedDays;
        Init(Wallet.Economy, [Product.Create(1)]);
    }

    public override void InitView(ShopView view)
    {
        base.InitView(view);
        if (_freezesUsed > 0)
            UseFreezes(_freezesUsed, bought: false);
        ((StreakFreezeView)view).Init(_status, Owned, _freezesUsed);
        if (_status == FreezePopupStatus.Lost)
            Lose();
    }

    /// Who has paid for a bundle that holds too few is saved all the same.
    public void UseFreezes(int amount, bool bought)
    {
        var streak = WendlowUserDataManager.GetDailyStreak()!;
        var last = DateTimeExtensions.FromDateInt(streak.LastStreakDate);
        foreach (var day in Enumerable.Range(1, amount).Select(days => last.AddDays(days)))
        {
            Log.Info($"ADDING {day}AS FROZEN");
            WendlowUserDataManager.AddFreezeStreakDate(day);
        }
        Wallet.Spend(StreakFreeze.Create(Math.Min(amount, Owned)), StreakTrack.Reason);
        streak.SetCurrentStreak(WendlowUserDataManager.SizeOfLastStreak());
        Report("Saved_Daily_Streak", ("Freezes_Used", amount), ("Bought", bought ? 1 : 0), ("Streak", streak.CurrentStreak));
    }

    public void ResetAndClose()
    {
        if (_status != FreezePopupStatus.Offer)
            return;
        Reset();
        Close();
    }

    protected override async Task AddActions(ShopView view, FlowStack stack, ForceableFlowActions actions, CancellationToken token)
    {
        await base.AddActions(view, stack, actions, token);
        var popup = (StreakFreezeView)view;
        actions.Add("StartOver", popup.StartOverButton.OnClickAsync, ResetAndClose);
        actions.Add("Continue", popup.ContinueButton.OnClickAsync, Close);
        // At midnight one more day is missed, so the popup closes and the home screen asks anew.
        if (_status == FreezePopupStatus.Offer)
            actions.Add("Midnight", end => Game.Until(() => _missedDays != WendlowUserDataManager.MissedDailyStreakDays(), end), Close);
    }

    /// The freezes go straight into the gap. She keeps those that are left over, but none is shown to arrive.
    protected override Task ShowGoods(BaseShopItemView cell, IEconomyItem item, CancellationToken token) => Task.CompletedTask;

    protected override async Task EndPurchase(bool success, BaseShopItemView cell, IProductItem product)
    {
        if (success)
            UseFreezes(_missedDays, bought: true);
        await base.EndPurchase(success, cell, product);
        if (success)
            Close();
    }

    static void Report(string name, params IEnumerable<(string Key, int Value)> numbers) =>
        KolvaneTrackingController.Instance?.LogEvent(name, numbers.ToDictionary(it => it.Key, string? (it) => it.Value.ToString(CultureInfo.InvariantCulture)));

    void Lose()
    {
        var notSaved = _missedDays - Owned;
        var missed = WendlowUserDataManager.MissedDailyStreakDays();
        if (notSaved < 1 || missed < 1 || WendlowUserDataManager.CompletedTodaysDailyQuestion())
            return;
        // The stored number is 0 by now; the days still tell how long it was.
        Report("Lost_Daily_Streak", ("Streak", WendlowUserDataManager.SizeOfLastStreak()), ("MissedDays", missed), ("NotSavedDays", notSaved));
        Reset();
    }

    void Reset()
    {
        // The track pays what is due first, by the length of the streak.
        new StreakTrack(DailyQuestionRewardsConfig).Reset();
        WendlowUserDataManager.ResetDailyStreak();
    }
}
