namespace Wendlow;

/// The pass that the player holds, and the limits that passes and levels raise.
partial class WendlowUserDataManager
{
    const string PassGoalsKey = "CurrentPassTierGoals", PassTotalKey = "CurrentPassTotal";

    /// Unix seconds; 0 or past without a pass.
    public static long PurchasedPassExpiresAt
    {
        get => Data.PurchasedPassExpiresAt;
        set => Change(it => it.PurchasedPassExpiresAt = value);
    }

    public static bool HasPass => PurchasedPassExpiresAt > Now;

    /// The season of the travel pass, counted from 1. `GetPassSeason` has that of the others.
    public static int PassId
    {
        get => Data.PassId;
        set => Change(it => it.PassId = value);
    }

    /// The goals by which her points in the travel pass were reckoned last; empty before that.
    /// Older versions kept them on the device.
    internal static string PassGoals
    {
        get => Pages.GetData<string?>(PassGoalsKey) ?? Preferences.Player.Text(PassGoalsKey) ?? "";
        set
        {
            Preferences.Player.Remove(PassGoalsKey);
            Preferences.Player.Remove(PassTotalKey);
            Pages.SetData(value, PassGoalsKey);
        }
    }

    public static PassTierType GetPassTierType() =>
        Economy.AmountOf(Items.DiamondPass) > 0 || Economy.AmountOf(Items.GoldToDiamondPass) > 0 ? PassTierType.Tier2
        : Economy.AmountOf(Items.GoldPass) > 0 ? PassTierType.Tier1
        : PassTierType.Free;

    /// How many seasons of this kind of pass have begun.
    public static int GetPassSeason(string passType) => Data.PassSeasons?.GetValueOrDefault(passType) ?? 0;

    public static void IncreasePassSeason(string passType) => ChangeIfLoaded(it => (it.PassSeasons ??= [])[passType] = GetPassSeason(passType) + 1);

    /// Works the limits out from nothing, so it may be called any number of times.
    public static void RefreshUpgradeables()
    {
        Log.Info("RefreshUpgradeables");
        foreach (var raised in LevelUpgrades().GroupBy(upgrade => upgrade.Config.ItemConfigToUpgrade))
            raised.First().Config.SetUpgradeItemConfig(Economy, raised.Sum(upgrade => upgrade.Amount));

        var moreDice = PassDice.Increase(GetPassTierType());
        Items.Dice.SetUpgrade(moreDice);
        if (Economy.GetItem(Items.Dice) is not { } dice)
            return;
        (dice as IUpgradeableItem)?.Upgrade = moreDice;
        Economy.UpdateItem(dice);
    }

    /// The hours in which her dice were full must not count once a pass raises the limit: setting the balance while it is full lets its time begin now.
    static void PassChanged()
    {
        if (Economy.GetItem(Items.Dice) is IUpgradeableItem held and IEconomyItem dice && PassDice.Increase(GetPassTierType()) > held.Upgrade)
        {
            Items.Dice.SetUpgrade(held.Upgrade);
            Economy.UpdateItem(Items.Dice.Create(dice.Amount));
        }
        RefreshUpgradeables();
    }

    static IEnumerable<(UpgradeItemConfig Config, int Amount)> LevelUpgrades()
    {
        var experience = Economy.AmountOf(Items.ProgressionCurrency);
        var reached = ((Items.ProgressionCurrency as TieredCurrencyItemConfig)?.Tiers ?? []).Where(level => level.TierGoal <= experience);
        foreach (var reward in reached.SelectMany(level => level.TierReward.Rewards))
            if (reward.ItemConfig is UpgradeItemConfig upgrade)
                yield return (upgrade, reward.Amount);
    }
}
