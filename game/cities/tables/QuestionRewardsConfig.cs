namespace Wendlow;

/// What a right answer about a city brings.
public sealed class QuestionRewardsConfig(EconomyItemQuantities easy, EconomyItemQuantities medium, EconomyItemQuantities hard)
{
    /// A copy for a city where cash is worth more.
    public QuestionRewardsConfig(QuestionRewardsConfig fromConfig, float cashMultiplier) : this(
        new(fromConfig.EasyQuestionReward, cashMultiplier), new(fromConfig.MediumQuestionReward, cashMultiplier),
        new(fromConfig.HardQuestionReward, cashMultiplier))
    {
    }

    public EconomyItemQuantities EasyQuestionReward => easy;
    public EconomyItemQuantities MediumQuestionReward => medium;
    public EconomyItemQuantities HardQuestionReward => hard;

    /// New items each time; null for a question that is not about the city.
    public List<IEconomyItem>? GetQuestionReward(WendlowCityQuestionDifficulty difficulty) => difficulty switch
    {
        WendlowCityQuestionDifficulty.Easy or WendlowCityQuestionDifficulty.Onboarding => easy.GetEconomyItems(),
        WendlowCityQuestionDifficulty.Medium => medium.GetEconomyItems(),
        WendlowCityQuestionDifficulty.Hard => hard.GetEconomyItems(),
        _ => null,
    };
}
