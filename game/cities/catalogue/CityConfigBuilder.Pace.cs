namespace Wendlow;

/// The numbers that set the pace from city to city. An unlock order says how many cities the player had reached before.
partial class CityConfigBuilder
{
    /// Levels are laid out for so many times the points that all cities are thought to bring.
    const int LevelsAhead = 4;

    // Both hold only where the service names no scale. Those of the shipped world stand in `content/settings/cities.json`.
    static readonly int[] UsualCashScale =
        [4, 3, 2, 3, 5, .. Through(7, 15), .. Through(15, 25), 25, .. Through(25, 38), .. Through(38, 60), 60, .. Through(60, 117)];

    static readonly int[] UsualLocalsCashScale =
    [
        1, 1, 2, 3, 5, 7, .. Through(9, 62), 64, 66, 68, 70, 72, 73, 74, 76, 77, 79, 80, 82, 83, 85, 86, 88, 89, 91, 92, 94, 95, 97, 98, 100, 101, 103,
        104, 106, 107, 109, 110, 112, 113, 115, 116, 118, 119, 121, 122, 124, 125, 127, 128, 130, 131, 133, 134, 136, 137, 139, 140, 142,
        200, 203, 205, 208, 210, 213, 215, 218, 220, 223,
    ];

    IReadOnlyList<int>? _cashScale, _localsCashScale;

    public TieredCurrencyItemConfig ExperienceLevelConfig { get; set; } = null!;

    /// By unlock order; neither may be empty.
    public IReadOnlyList<int> HelpReminders { get; set; } = [10];
    public IReadOnlyList<int> OpenReminders { get; set; } = [10];

    public int CashScale(int unlockOrder) => Nearest(Scale(ref _cashScale, "CashScale") ?? UsualCashScale, unlockOrder);

    public int LocalsCashScale(int unlockOrder) => Nearest(Scale(ref _localsCashScale, "LocalsCashScale") ?? UsualLocalsCashScale, unlockOrder);

    public int RollsBeforeHelpLocals(int unlockOrder) => Nearest(HelpReminders, unlockOrder);

    public int RollsBeforeOpenLocals(int unlockOrder) => Nearest(OpenReminders, unlockOrder);

    /// Levels that the service names take the place of the game's own, and others repeat behind them.
    public void BuildExperience(IReadOnlyList<LocationBackendData> datas)
    {
        var levels = EconomySettings.Read<List<ExperienceLevelFirebaseItem>>("ExperienceV2");
        var repeating = FirebaseManager.GetRemoteConfigValue<RepeatingExperienceLevelsFirebaseConfig>("ExperienceRepeatingConfig");
        if (levels is not { Count: > 0 })
            return;
        ExperienceLevelConfig.ClearTiers();
        levels.ForEach(AddExperienceLevel);

        var round = repeating.RepeatingLevelItems ?? [];
        var cycles = MathF.Ceiling((float)(LevelsAhead * datas.Count * repeating.EstimatedCityXP) / (round.Count * repeating.ItemXPPadding));
        if (!float.IsFinite(cycles))
            return;
        for (var i = 0; i < cycles * round.Count; i++)
            AddExperienceLevel(new(repeating.StartXP + i * repeating.ItemXPPadding, round[i % round.Count].Rewards));
    }

    /// A level that would bring nothing is left out.
    public void AddExperienceLevel(ExperienceLevelFirebaseItem item)
    {
        var tier = new TierItem { TierGoal = item.XPAmount, TierReward = new() };
        foreach (var reward in item.Rewards ?? [])
            if (PossibleRewardItems.GetItem(reward.ItemConfigName) is { } type)
                tier.TierReward.AddReward(new(type, reward.Amount, reward.UpgradeNumber));
            else
                Log.Error($"Item not found: {reward.ItemConfigName}");
        if (tier.TierReward.Rewards.Count > 0)
            ExperienceLevelConfig.AddTier(tier);
    }

    void ReadScales()
    {
        _cashScale = EconomySettings.Read<List<int>>("CashScale");
        _localsCashScale = EconomySettings.Read<List<int>>("LocalsCashScale");
    }

    /// As long as the service has none, it is asked again.
    static IReadOnlyList<int>? Scale(ref IReadOnlyList<int>? known, string key)
    {
        if (known is not { Count: > 0 })
            known = EconomySettings.Read<List<int>>(key);
        return known is { Count: > 0 } ? known : null;
    }

    static T Nearest<T>(IReadOnlyList<T> table, int index) => table[Math.Clamp(index, 0, table.Count - 1)];

    static IEnumerable<int> Through(int first, int last) => Enumerable.Range(first, last - first + 1);
}

/// A level as the remote values name it.
public sealed record ExperienceLevelFirebaseItem(int XPAmount, List<ExperienceLevelFirebaseRewardItem>? Rewards);

/// `UpgradeNumber` says which of the levels that bring this type it is.
public sealed record ExperienceLevelFirebaseRewardItem(string? ItemConfigName, int UpgradeNumber, int Amount);

/// From where on levels repeat, how far apart they are, how many points a city is thought to bring, and what the levels bring in turn.
public readonly record struct RepeatingExperienceLevelsFirebaseConfig(
    int StartXP, int ItemXPPadding, int EstimatedCityXP, List<ExperienceLevelFirebaseItem>? RepeatingLevelItems);
