/*
 * Keeps her points on the travel pass in step with its goals, and starts and ends its seasons.
 * `Init` compares the goals saved in `PassGoals` with those of the ladder, moves her points to
 * match when they differ, and saves the new goals for the next time. `Activate` raises `PassId`
 * and resets; `Deactivate` resets and stores `PassId` as text, which `InitCollect` reads for the
 * popup.
 */
using System.Globalization;

namespace Wendlow;

/// Her points and tracks, and how a season begins and ends.
partial class TravelPassEventContent
{
    const string SeenSeasonKey = "SeenPassSeason";

    TieredCurrencyItem? _passCurrencyItem;

    public PassViewController? EventViewController { get; set; }
    public PassExpireViewController CollectViewController { get; set; } = null!;
    public RechargableItemConfig DiceItemConfig { get; set; } = null!;
    public CurrencyItemConfig GoldConfig { get; set; } = null!;
    public CurrencyItemConfig DiamondConfig { get; set; } = null!;
    public CurrencyItemConfig GoldToDiamondConfig { get; set; } = null!;

    public IReadOnlyList<CurrencyItemConfig> TrackItems => [GoldConfig, DiamondConfig, GoldToDiamondConfig];

    public override Type ItemTransactorType => typeof(TieredCurrencyUserDataItemTransactor);

    public static bool IsSeasonSeen => Preferences.Player.Int(SeenSeasonKey, -1) == WendlowUserDataManager.PassId;

    /// How many dice the holder of a diamond pass can carry.
    public int PassDiceCapIncrease => PassDice.Limit(DiceItemConfig, PassTierType.Tier2);

    public string StockDiceText => PassDice.StockText(PassDiceCapIncrease);

    TieredCurrencyItem? Stored => Wallet.Economy.GetItem(this) as TieredCurrencyItem;

    public static void SeeSeason() => Preferences.Player.Set(SeenSeasonKey, WendlowUserDataManager.PassId);

    public override IEconomyItem Create(int amount)
    {
        // `TiersAmount` holds its default until the settings are read, and the item would be made
        // for the wrong number of tiers.
        ReadConfig();
        return new TieredCurrencyItem(Math.Max(0, TiersAmount), amount, TypeName, perTierClaim: true);
    }

    public override BaseViewController GetViewController() => EventViewController ?? base.GetViewController();

    /// Fits her points to the goals, which may have changed since she last looked.
    public void Init(Economy economy, TieredCurrencyItem passCurrencyItem)
    {
        _passCurrencyItem = passCurrencyItem;
        var goals = GetTierGoals();
        var total = Math.Max(0, goals.Sum());
        // The goals as the last `Init` left them. When none are saved the present ones stand in,
        // so nothing is remapped.
        var old = TierGoals.Read(WendlowUserDataManager.PassGoals) ?? goals;
        var amount = Math.Clamp(passCurrencyItem.Amount, 0, old.Sum() < 1 ? total : old.Sum());
        // With goals of 10 and 10 that become 20 and 20, 15 points are one full tier and half of
        // the next, and turn into 20 + 10 = 30.
        if (!old.SequenceEqual(goals))
            amount = TierGoals.Remap(amount, old, goals);
        amount = Math.Clamp(amount, 0, total);
        passCurrencyItem.KeepMarksFor(goals.Count);
        if (amount != passCurrencyItem.Amount)
        {
            passCurrencyItem.Amount = amount;
            economy.UpdateItem(passCurrencyItem);
        }
        // Must come after the comparison: saved earlier, the old goals would be lost and her
        // points never remapped.
        WendlowUserDataManager.PassGoals = string.Join(',', goals);
    }

    public bool AnyPremiumUnlocked() => WendlowUserDataManager.GetPassTierType() != PassTierType.Free;

    public override int GetNotificationCount()
    {
        if (Stored is not { } points)
            return 0;
        var track = WendlowUserDataManager.GetPassTierType();
        // Before the first tier `GetCurrentTier` gives -1 and nothing is taken. The tiers are
        // taken from the start, so `index` is also the place of the claim mark. Comparing tracks
        // relies on the order of `PassTierType`: a higher track includes those below it.
        return Tiers.Take(GetCurrentTier(points.Amount) + 1).Where((tier, index) => tier.TierType <= track && !points.IsTierClaimed(index)).Count();
    }

    public override void Activate(IFeature feature)
    {
        // The new number no longer matches the one that `SeeSeason` stored, so `IsSeasonSeen`
        // turns false.
        WendlowUserDataManager.PassId++;
        ResetEvent();
    }

    /// A season that she never saw ends without a word.
    public override void Deactivate(long timestamp)
    {
        ResetEvent();
        if (IsUnlocked)
            Preferences.Player.Set(ExpiryKey(), WendlowUserDataManager.PassId.ToString(CultureInfo.InvariantCulture));
    }

    /// A track that she has bought lasts one season.
    public void ResetEvent()
    {
        var economy = Wallet.Economy;
        // Otherwise the next `Init` would measure the new season's points by the goals of the last
        // one.
        WendlowUserDataManager.PassGoals = "";
        // The ladder is generated again from the same properties, as `ReadConfig` reads the
        // settings only once.
        _tierList = null;
        if (Stored is { } points)
        {
            points.Amount = 0;
            points.ResetClaimedTiers();
            points.KeepMarksFor(Tiers.Count);
            economy.UpdateItem(points);
        }
        LastUnlockedTier.Set(TypeName, -1);
        foreach (var pass in economy.GetItems(TrackItems))
        {
            pass.Amount = 0;
            economy.UpdateItem(pass);
        }
        // Anything added after this is skipped for a player without a dice item.
        if (economy.GetItem(DiceItemConfig) is not { } dice)
            return;
        (dice as IUpgradeableItem)?.Upgrade = 0;
        economy.UpdateItem(dice);
    }

    public override string ExpiryKey() => "PassToExpire";

    public override IViewController GetCollectViewController() => CollectViewController;

    public override void InitCollect()
    {
        // `TryParse` also covers the case that no season waits: without a number the popup is not
        // set up.
        if (IsUnlocked && int.TryParse(Preferences.Player.Text(ExpiryKey()), out var passId))
            CollectViewController.Init(passId);
    }

    /// For developers: which tiers she has claimed.
    public void TestCurrencyItemList()
    {
        // Prefers the item that `Init` was given and falls back to the stored one before that.
        var points = _passCurrencyItem ?? Stored;
        for (var tier = 0; tier < Tiers.Count; tier++)
            Log.Info($"{tier + 1}  {points?.IsTierClaimed(tier)}");
    }
}
