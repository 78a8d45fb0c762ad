namespace Wendlow;

/// What the city pays and asks for. Cash grows along the journey, everything else stays the same.
partial class CityConfig
{
    public required CityEconomyConfig Table { private get; init; }

    /// What cash is worth here, and what the locals need. They are 0 until the player's journey says where the city lies on it.
    public float CashScale { get; private set; }
    public float LocalsCashScale { get; private set; }

    public IEconomyItem RewardPerJump => Scaled(Table.RewardPerJump);
    public IEconomyItem WorldQuestionReward => Scaled(Table.WorldQuestionReward);
    public IReadOnlyList<IEconomyItem> JobQuestionRewards => [.. Table.JobCheckpointRewards.Select(Scaled)];
    public IEconomyItem JobCompletionReward => Scaled(Table.JobCompletionReward);
    public IReadOnlyList<IEconomyItem> LandmarkCheckpointRewards => [.. Table.LandmarkCheckpointRewards.Select(Scaled)];
    public IEconomyItem RepairCost => Scaled(Table.RepairCost);

    /// The price of each step of help, the same for all locals.
    public IReadOnlyList<IEconomyItem> HelpCityCostChain =>
        [.. (IsOnboarding ? Table.OnboardingHelpCityCosts : Table.HelpCityCosts).Select(line => Item(line, LocalsCashScale))];

    /// Where journeys begin, everything is cheap and quick.
    public bool IsOnboarding { get; init; }

    public void SetScales(float cashScale, float localsCashScale)
    {
        CashScale = cashScale;
        LocalsCashScale = localsCashScale;
    }

    /// What a right answer brings.
    public IReadOnlyList<IEconomyItem> GetQuestionReward(WendlowCityQuestionDifficulty difficulty) => difficulty switch
    {
        WendlowCityQuestionDifficulty.Easy or WendlowCityQuestionDifficulty.Onboarding => [Scaled(Table.CityQuestionRewardEasy)],
        WendlowCityQuestionDifficulty.Medium => [Scaled(Table.CityQuestionRewardMedium)],
        WendlowCityQuestionDifficulty.Hard => [Scaled(Table.CityQuestionRewardHard)],
        _ => [],
    };

    IEconomyItem Scaled(RemoteJsonBundleLineItem line) => Item(line, CashScale);

    IEconomyItem Item(RemoteJsonBundleLineItem line, float scale)
    {
        var type = _economy.GetFactory(line.ItemTypeName) ?? throw new KeyNotFoundException($"There is no item type \"{line.ItemTypeName}\".");
        return type.Create(line.ItemTypeName == "Cash" ? (int)MathF.Round(line.Amount * scale) : line.Amount);
    }
}
