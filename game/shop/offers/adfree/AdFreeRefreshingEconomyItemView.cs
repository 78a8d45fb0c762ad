namespace Wendlow;

/// Follows the time without films that she has left.
public sealed class AdFreeRefreshingEconomyItemView : RefreshingEconomyItemView
{
    public BoolStateChanger? GreaterThanZeroStateChanger { get; init; }

    protected override void SetAmountText(int amount)
    {
        AmountText?.Text = amount == 1 ? "<1m" : AdFreeTime.Short(amount);
        GreaterThanZeroStateChanger?.SetState(amount > 0, force: true);
    }
}
