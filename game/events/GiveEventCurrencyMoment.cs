namespace Wendlow;

/// Something in play that earns points in events, such as a right answer.
public sealed class GiveEventCurrencyMoment
{
    public IReadOnlyList<EventContent> EventContentLists { get; set; } = [];
    public EventFeatureController EventFeatureController { get; set; } = null!;

    /// The whole amount for each of these events that runs and takes points now. Every walk looks anew and makes new items.
    public IEnumerable<IEconomyItem> GetItems(int amount)
    {
        foreach (var tuple in EventFeatureController.GetActiveFeatures())
            if (tuple.FeatureContent is EventContent content && EventContentLists.Contains(content) && tuple.CanGiveCurrency())
                yield return content.Create(amount);
    }
}
