/*
 * Sets up the streak's event, rewards, products and screens, and joins them to the rest of the
 * game's assets. Each getter passes the catalogue a function that fills in the object, and such
 * functions reach for other getters, so asking for StreakScreen also brings in its product, its
 * replay screen and the board's controller. The two shop screens share MakeShop for their common
 * wiring. StreakReward feeds both the streak screen and the freeze screen, so a changed tier shows
 * in both.
 */
namespace Wendlow;

partial class Assets
{
    /// <summary>
    /// Built on first use and then kept, with the whole Assets passed in so that the streak can
    /// reach the other groups.
    /// </summary>
    public StreakAssets Streak => field ??= new(_catalogue, this);
}

/// The daily streak: when it runs, what it brings, what it sells, and its screens.
public sealed class StreakAssets(Catalogue assets, Assets all)
{
    const string Payment = StreakTrack.Reason;

    public DailyStreakEventContent DailyStreakEventContent => assets.Get<DailyStreakEventContent>(it =>
    {
        it.TypeName = nameof(DailyStreakEventContent);
        it.Enabled = true;
        it.UnlockRequirementItemConfig = Items.DailyStreakUnlock;
        // Button and event share one TypeName. The button is made inside a function, so
        // StreakScreen is not touched until that function is called.
        all.Hud.AddButton(HUDSide.Left, it.TypeName, () => new DailyStreakHudButtonItemView { ViewController = StreakScreen });
    });

    /// The streak never pauses, and the service does not ask when it runs.
    public TimedFeatureSchedule Schedule => field ??= new(enabled: true, new(2025, 2, 1), new(2099, 1, 1)) { Id = nameof(DailyStreakEventContent) };

    /// <summary>
    /// The first number is the days to reach. MilestoneRewards names these tiers by position, 0 to
    /// 5, so adding, removing or moving one means changing that list too.
    /// </summary>
    public TieredCurrencyItemConfig StreakReward => Items.Item<TieredCurrencyItemConfig>(it => it.Tiers =
    [
        Tier(3, Dice(10)),
        Tier(7, new EconomyItemReward(all.Collectibles.LootBox)),
        Tier(14, Dice(30)),
        Tier(30, new EconomyItemReward(all.Collectibles.PremiumLootCrate)),
        Tier(50, Dice(75)),
        Tier(100, new(all.Collectibles.PremiumLootCrate), Dice(150)),
    ]);

    /// The tiers that the list of all rewards shows.
    public static IReadOnlyList<int> MilestoneRewards => [0, 1, 2, 3, 4, 5];

    public ScaledProductBundleItemConfig StreakFreezeProduct => Items.Item<ScaledProductBundleItemConfig>(it =>
    {
        it.Price = new(2000, Items.Cash);
        // The bundle's size is tied to the longest gap that AutoPopupManager offers to cover, so
        // one purchase keeps pace if that constant changes.
        it.BundleLineItems = [new(AutoPopupManager.LongestGapOffered, Items.StreakFreeze)];
        Items.Looks.SetCell(it, () => new ProductRow(Items, onPaper: true));
    });

    /// <summary>
    /// PlayDayProduct is priced at 1 of this placement, and the placement is set to 2 views a day.
    /// </summary>
    public RewardedAdPlacement PlayDayAd => Items.Item<RewardedAdPlacement>(it => it.Config = new() { DefaultViewsPerDay = 2 });

    /// The product holds nothing: the question is what she gets.
    public ProductBundleItemConfig PlayDayProduct => Items.Item<ProductBundleItemConfig>(it => it.Price = new(1, PlayDayAd));

    public DailyStreakViewController StreakScreen => assets.Get<DailyStreakViewController>(it =>
    {
        // The view is built by a function that the loader holds, so setting up the controller does
        // not build the page.
        it.ViewLoader = ViewLoader.Template(() => new DailyStreakView(Items, StreakReward, MilestoneRewards));
        it.Product = StreakFreezeProduct;
        it.StreakReplayViewController = ReplayScreen;
        it.TeamMembersPopupViewController = all.Teams.TeamMembersPopup;
        it.BoardViewController = all.Board.Controller;
        // Counted back from the date on which this setup runs. It reaches the player's data only
        // through AddMockData.
        it.DevData = SampleStreak(DeviceClock.Local.Date);
        it.PurchaseSuccessViewController = all.Shop.CollectScreen;
        MakeShop(it, Items.Cash, Items.Dice);
    });

    public StreakFreezeViewController FreezeScreen => assets.Get<StreakFreezeViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new StreakFreezeView(Items.CellVisuals));
        it.StreakFreeze = Items.StreakFreeze;
        it.Product = StreakFreezeProduct;
        it.DailyQuestionRewardsConfig = StreakReward;
        // Shows the cash balance alone, while the streak screen shows dice as well.
        MakeShop(it, Items.Cash);
    });

    public StreakReplayViewController ReplayScreen => assets.Get<StreakReplayViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new StreakReplayView(Items.RowVisuals, PlayDayAd, PlayDayProduct)));

    public DevDoor SampleStreakDoor => assets.Get<DevDoor>(it => it.To("Streak: sample days", stack =>
    {
        // Must come before the push, since the view reads the stored streak as it fills. It
        // overwrites the player's own days.
        StreakScreen.AddMockData();
        return stack.Push(StreakScreen);
    }));

    public DevDoor StreakLogDoor => assets.Get<DevDoor>(it => it.To("Streak: log the days", _ =>
    {
        DailyStreakViewController.CheckDailyQuestionData();
        return Task.CompletedTask;
    }));

    EconomyAssets Items => all.Items;

    /// Twelve days up to yesterday, one of them frozen; before them a short streak, a day that was made up for, and one alone.
    public static WendlowDailyStreakData SampleStreak(DateTime today)
    {
        var streak = new WendlowDailyStreakData();
        // Days ago, from oldest to newest. The missing 17, 15 and 13 are the gaps that part 21 to
        // 18, 16 alone, 14 alone, and 12 to 1.
        foreach (var ago in (int[])[21, 20, 19, 18, 16, 14, 12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1])
        {
            var day = today.AddDays(-ago);
            if (ago == 5)
                streak.AddFrozenDay(day);
            else
                streak.AddCompletedDay(day, ago == 14 ? today : day, frozen: false, isRetro: ago == 14);
        }
        return streak;
    }

    /// <summary>
    /// Takes one reward or several: the tier for 100 days holds both a crate and 150 dice.
    /// </summary>
    static TierItem Tier(int days, params List<EconomyItemReward> rewards) => new() { TierGoal = days, TierReward = new() { Rewards = rewards } };

    EconomyItemReward Dice(int amount) => new(Items.Dice, amount);

    /// <summary>
    /// Assigns what both shop screens need and leaves the view and the product to the caller. The
    /// balances appear in the order given.
    /// </summary>
    void MakeShop(ShopViewController screen, params IReadOnlyList<ScriptableObjectItemConfig> balances)
    {
        screen.PurchaseFailedViewController = all.Shop.PurchaseFailedScreen;
        screen.CannotAffordViewController = all.Shop.CannotAffordScreen;
        screen.TopBarCurrencies = balances;
        screen.ActiveHUDFragments = [all.Home.CurrencyHUD];
        screen.PaymentExtraData = Payment;
    }
}
