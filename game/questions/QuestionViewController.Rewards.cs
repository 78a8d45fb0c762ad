namespace Wendlow;

/// What right answers are worth.
partial class QuestionViewController
{
    IReadOnlyList<IEconomyItem> _rewards = [];

    /// For one right answer. Comes after the questions.
    public void InitRewards(IReadOnlyList<IEconomyItem> perCorrectAnswerReward) => _rewards = perCorrectAnswerReward;

    /// Also holds items of amount 0: whoever asks for no reward sees by them that the answer was right.
    List<IEconomyItem> GetEarnedRewards(int amount) =>
        amount == 0 ? [] : [.. _rewards.Select(reward => reward.Times(amount))];

    /// As it will be paid, with what the throw was worth.
    IEconomyItem? GetQuestionCashReward() =>
        _rewards.FirstOrDefault(reward => reward.TypeName == Assets.Items.Cash.TypeName)?.Times(WendlowUserDataManager.GetDiceMultiplier());

    IEconomyItem? GetCityKnowledgeReward()
    {
        var knowledge = _cityConfig.CityKnowledgeConfig;
        if (knowledge.MaxTierReached(Wallet.Economy.AmountOf(knowledge)))
            return null;
        return knowledge.Create(KnowledgeTierIncrease.Current.For(CurrentQuestion.Difficulty));
    }

    /// "+60 cash  +250 city knowledge"; empty when there was nothing to earn.
    string EarnedText(IEconomyItem? knowledge) => string.Join("   ", new[] { GetQuestionCashReward(), knowledge }.OfType<IEconomyItem>()
        .Where(item => item.Amount > 0)
        .Select(item => $"+{item.Amount.GetPrettyNumber()} {NameOf(item)}"));

    string NameOf(IEconomyItem item) => Terms.OrText(item.TypeName.GetItemFactory() switch
    {
        CityKnowledgeConfig => "KnowledgeLevel",
        IItemVisualConfigProvider { ItemVisualConfigs: [var usual, ..] } => usual.GetName(item.Amount),
        _ => item.TypeName,
    }).ToLower();
}
