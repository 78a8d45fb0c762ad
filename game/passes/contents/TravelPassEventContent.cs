namespace Wendlow;

/// The main pass: one line of tiers, each on the free, the gold or the diamond track. Here is its ladder.
public sealed partial class TravelPassEventContent : SeasonPass
{
    /// The type name under which its points are stored and its seasons are scheduled.
    public const string StoredName = "PassEventContent";

    List<PassTierItem>? _tierList;
    bool _hasReadConfig;
    float _scaleFactor = 1;

    // The settings take the place of these four when the ladder is first needed.
    public List<PassTierItem>? TiersTemplate { get; set; }
    public int TiersAmount { get; set; } = 60;
    public int PerLoopIncrement { get; set; } = 5;
    public List<PassTierItem>? LastTiers { get; set; }

    public List<PassTierItem> Tiers
    {
        get
        {
            if (EconomyManager.Current?.GetItemFactoryScale("Cash") is { } scale && scale != _scaleFactor)
            {
                // Nothing in the ladder is scaled, so it comes out the same again: only the line in the log matters.
                Log.Info("Scale factor changed, resetting tier list...");
                _tierList = null;
                _scaleFactor = scale;
            }
            ReadConfig();
            return _tierList is { Count: > 0 } ? _tierList : _tierList = Generate();
        }
    }

    /// All dice on the ladder, as it is written and before any scale.
    public int PassTotalDiceContent =>
        Tiers.SelectMany(tier => tier.Rewards.Items ?? []).Where(line => line.ItemTypeName == DiceItemConfig.TypeName).Sum(line => line.Amount);

    public override List<int> GetTierGoals() => Tiers.ConvertAll(tier => tier.TierGoal);

    public int GetTotalGoal() => Tiers is { Count: > 0 } tiers ? tiers.Sum(tier => tier.TierGoal) : 1;

    public override int MaxAmount() => GetTotalGoal();

    /// The points at which the tier `level` is complete.
    public int MaxAmount(int level) => Tiers.Take(Math.Max(0, Math.Min(level, TiersAmount - 1)) + 1).Sum(tier => tier.TierGoal);

    public override int GetCurrentTier(int ownedAmount) => TierGoals.LastComplete(GetTierGoals(), ownedAmount);

    public override int GetNextTierIndex(int ownedAmount)
    {
        var tiers = Tiers;
        var rest = Math.Max(0, Math.Min(ownedAmount, GetTotalGoal()));
        for (var i = 0; i < tiers.Count; i++)
            if ((rest -= Math.Max(1, tiers[i].TierGoal)) < 0)
                return i;
        return Math.Max(0, tiers.Count - 1);
    }

    public override int GetCurrentAmount(int amount, int currentTier) => amount - Tiers.Take(currentTier).Sum(tier => tier.TierGoal);

    protected override int PointsInTier(int amount) => GetCurrentAmount(amount, GetCurrentTier(amount) + 1);

    void ReadConfig()
    {
        if (_hasReadConfig)
            return;
        _hasReadConfig = true;
        if (PassConfig.GetFromFirebase() is not { } config)
            return;
        TiersTemplate = config.TiersTemplate;
        TiersAmount = (int)config.TiersAmount;
        PerLoopIncrement = (int)config.PerLoopIncrement;
        LastTiers = config.LastTiers;
    }

    List<PassTierItem> Generate()
    {
        var tiers = new List<PassTierItem>();
        var closing = LastTiers ?? [];
        var repeated = TiersAmount - closing.Count;
        var raise = 0;
        if (repeated > 0 && TiersTemplate is not { Count: > 0 })
            return tiers;
        for (var i = 0; i < repeated; i++)
        {
            raise = i / TiersTemplate!.Count * PerLoopIncrement;
            tiers.Add(Raised(TiersTemplate[i % TiersTemplate.Count], raise));
        }
        tiers.AddRange(closing.Take(TiersAmount - tiers.Count).Select(tier => Raised(tier, raise + PerLoopIncrement)));
        return tiers;

        static PassTierItem Raised(PassTierItem tier, int by)
        {
            var copy = tier.Clone();
            copy.TierGoal += by;
            return copy;
        }
    }
}
