namespace Wendlow;

/// The share of her answers that were right.
public sealed class QuestionsCorrectStats : CountingStats
{
    /// The percentage comes first, since asking for it counts anew and so sets `Total`.
    public override string GetAmount(WendlowProfileUserData? user) =>
        $"{GetProgressPercent(user).GetPercentage()} {Terms.Get("ProfileStats/Of")} {Total.GetPrettyNumber()}";

    public override string GetText(WendlowProfileUserData? user) => Terms.Get("ProfileStats/QuestionsCorrect");

    protected override (int Amount, int Total) Count(WendlowProfileUserData? user)
    {
        // Before her first answer it reads "0% of 1".
        var answered = Math.Max(1, user?.CityQuestionsAnswered + user?.RivalQuestionsAnswered ?? 0);
        var right = WendlowUserDataManager.CorrectAnswerCounters.Sum(counter => GetCurrencyAmount(user, counter, "currencies", "Items"));
        return (Math.Min(answered, right), answered);
    }
}
