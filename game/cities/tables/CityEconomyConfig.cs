using System.Runtime.CompilerServices;

namespace Wendlow;

/// What cities pay and ask for, before it is scaled for each of them.
public sealed class CityEconomyConfig
{
    public const string Key = "CityEconomy";

    /// For each hop onto a tile of the city.
    public EconomyItemQuantity RewardPerJump { get; private set; } = new();

    public EconomyItemQuantity RepairCost { get; private set; } = new();

    /// What a raid takes, and what it brings. One that a shield stops brings only as much as raids take.
    public EconomyItemQuantity AttackLossMin { get; private set; } = new();
    public EconomyItemQuantity AttackLossMax { get; private set; } = new();
    public EconomyItemQuantity AttackRewardMin { get; private set; } = new();
    public EconomyItemQuantity AttackRewardMax { get; private set; } = new();

    public QuestionRewardsConfig CityQuestionRewards { get; private set; } = new(new(), new(), new());
    public EconomyItemQuantity JobQuestionReward { get; private set; } = new();
    public EconomyItemQuantity WorldQuestionReward { get; private set; } = new();
    public EconomyItemQuantity JobCompletionReward { get; private set; } = new();

    /// In all cities but the first, and in the first.
    public HelpCityCostChain HelpCityCostChain { get; private set; } = new();
    public HelpCityCostChain OnboardingHelpCityCostChain { get; private set; } = new();

    public IReadOnlyList<EconomyItemQuantity> LandmarkCheckpointRewards { get; private set; } = [];
    public IReadOnlyList<EconomyItemQuantity> JobCheckpointRewards { get; private set; } = [];

    /// Reads the remote table. After false this one is of no use: a gap or an unknown item would fail in the middle of a round.
    public bool Init(ItemConfigList itemConfigList)
    {
        if (EconomySettings.Read<RemoteCityEconomyConfig>(Key) is not { } remote)
        {
            Log.Error("CityEconomyConfig not found in remote config");
            return false;
        }
        try
        {
            Fill(remote, itemConfigList);
            return true;
        }
        catch (InvalidDataException e)
        {
            Log.Error($"Error parsing CityEconomyConfig: {e.Message}");
            return false;
        }
    }

    internal void Fill(RemoteCityEconomyConfig table, ItemConfigList types)
    {
        RewardPerJump = Line(table.RewardPerJump);
        RepairCost = Line(table.RepairCost);
        AttackLossMin = Line(table.AttackLossMin);
        AttackLossMax = Line(table.AttackLossMax);
        AttackRewardMin = Line(table.AttackRewardMin);
        AttackRewardMax = Line(table.AttackRewardMax);
        CityQuestionRewards = new(new(Line(table.CityQuestionRewardEasy)), new(Line(table.CityQuestionRewardMedium)), new(Line(table.CityQuestionRewardHard)));
        WorldQuestionReward = Line(table.WorldQuestionReward);
        JobQuestionReward = Line(table.JobQuestionReward);
        JobCompletionReward = Line(table.JobCompletionReward);
        HelpCityCostChain = new(Lines(table.HelpCityCosts), Lines(table.HelpCityRewards));
        OnboardingHelpCityCostChain = new(Lines(table.OnboardingHelpCityCosts), Lines(table.OnboardingHelpCityRewards));
        LandmarkCheckpointRewards = Lines(table.LandmarkCheckpointRewards);
        JobCheckpointRewards = Lines(table.JobCheckpointRewards);

        EconomyItemQuantity Line(RemoteJsonBundleLineItem? line, [CallerArgumentExpression(nameof(line))] string key = "") =>
            line == null ? throw Missing(key)
            : new(types.GetItem(line.ItemTypeName) ?? throw new InvalidDataException($"There is no item type \"{line.ItemTypeName}\"."), line.Amount);

        List<EconomyItemQuantity> Lines(List<RemoteJsonBundleLineItem?>? lines, [CallerArgumentExpression(nameof(lines))] string key = "") =>
            [.. (lines ?? throw Missing(key)).Select(line => Line(line, key))];

        static InvalidDataException Missing(string key) => new($"{key.Split('.')[^1]} is missing.");
    }
}
