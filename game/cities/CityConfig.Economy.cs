namespace Wendlow;

/// What the city pays and asks for. Cash grows along the journey, everything else stays the same.
partial class CityConfig
{
    CityEconomyConfig _table = null!;

    /// Factors for cash, and for what the locals need. Both are 0 until the home screen has laid out a board here, or anywhere while this was the newest city.
    public float CashScale { get; private set; }
    public float LocalsCashScale { get; private set; }

    /// In the first city of a journey the locals need fewer steps of help.
    public bool IsOnboarding { get; private set; }

    /// With enough cash for some help, she is reminded of it after so many rolls, and after so many the page of the locals may open by itself.
    public int RollsBeforeHelpLocal { get; private set; } = 10;
    public int RollsBeforeOpenLocal { get; private set; } = 10;

    public EconomyItemQuantity RewardPerJump { get; private set; } = null!;
    public QuestionRewardsConfig CityQuestionRewards { get; private set; } = null!;
    public EconomyItemQuantity WorldQuestionReward { get; private set; } = null!;
    public EconomyItemQuantity JobQuestionReward { get; private set; } = null!;
    public EconomyItemQuantity JobCompletionReward { get; private set; } = null!;

    /// One for each checkpoint.
    public IReadOnlyList<EconomyItemQuantity> JobQuestionRewards { get; private set; } = [];
    public IReadOnlyList<EconomyItemQuantity> LandmarkCheckpointRewards { get; private set; } = [];

    public HelpCityCostChain HelpCityCostChain { get; private set; } = new();

    public EconomyItemQuantity RepairCost { get; private set; } = null!;
    public EconomyItemQuantity AttackLossMin { get; private set; } = null!;
    public EconomyItemQuantity AttackLossMax { get; private set; } = null!;
    public EconomyItemQuantity AttackRewardMin { get; private set; } = null!;
    public EconomyItemQuantity AttackRewardMax { get; private set; } = null!;

    /// What a raid brings; one that a shield stops brings only as much as raids take. Drawn anew each time.
    public EconomyItemQuantity RandomAttackReward => Between(AttackRewardMin, AttackRewardMax);
    public EconomyItemQuantity RandomAttackMissReward => Between(AttackLossMin, AttackLossMax);

    /// Prices and rewards follow with the next `InitEconomy`.
    public void Init(float cashScale, float localsCashScale, bool onboarding, int rollsBeforeHelpLocals, int rollsBeforeOpenLocals)
    {
        CashScale = cashScale;
        LocalsCashScale = localsCashScale;
        IsOnboarding = onboarding;
        RollsBeforeHelpLocal = rollsBeforeHelpLocals;
        RollsBeforeOpenLocal = rollsBeforeOpenLocals;
    }

    /// Makes the city's own copy of the table that all cities share.
    public void InitEconomy()
    {
        RewardPerJump = Scaled(_table.RewardPerJump);
        RepairCost = Scaled(_table.RepairCost);
        AttackLossMin = Scaled(_table.AttackLossMin);
        AttackLossMax = Scaled(_table.AttackLossMax);
        AttackRewardMin = Scaled(_table.AttackRewardMin);
        AttackRewardMax = Scaled(_table.AttackRewardMax);
        JobQuestionReward = Scaled(_table.JobQuestionReward);
        JobCompletionReward = Scaled(_table.JobCompletionReward);
        WorldQuestionReward = Scaled(_table.WorldQuestionReward);
        CityQuestionRewards = new(_table.CityQuestionRewards, CashScale);
        JobQuestionRewards = [.. _table.JobCheckpointRewards.Select(Scaled)];
        LandmarkCheckpointRewards = [.. _table.LandmarkCheckpointRewards.Select(Scaled)];
        HelpCityCostChain = new(IsOnboarding ? _table.OnboardingHelpCityCostChain : _table.HelpCityCostChain, LocalsCashScale);
    }

    EconomyItemQuantity Scaled(EconomyItemQuantity line) => new(line, CashScale);

    /// Always of the kind that a raid brings. The upper end is never reached, unless both are the same.
    EconomyItemQuantity Between(EconomyItemQuantity least, EconomyItemQuantity bound) =>
        new(AttackRewardMin.ItemConfig, Game.Chance.Int(least.Amount, bound.Amount));
}
