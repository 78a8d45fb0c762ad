namespace Wendlow;

/// Something in play that earns points in events, such as a right answer.
public sealed class GiveEventCurrencyMoment
{
    public IReadOnlyList<EventContent> EventContentLists { get; set; } = [];
    public EventFeatureController EventFeatureController { get; set; } = null!;

    /// The whole amount for each of these events that runs and takes points now. Each enumeration looks anew and makes new items.
    /// `dice` is for amounts that are only shown: those that are paid, `PaidRewards` multiplies.
    public IEnumerable<IEconomyItem> GetItems(int amount, int dice = 1)
    {
        foreach (var tuple in EventFeatureController.GetActiveFeatures())
            if (tuple.FeatureContent is EventContent content && EventContentLists.Contains(content) && tuple.CanGiveCurrency())
                yield return content.Create(content is BaseGameEvent { CountsAnswersOnce: true } ? amount : amount * dice);
    }
}
