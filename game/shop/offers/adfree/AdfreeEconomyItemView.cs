namespace Wendlow;

/// Time without films, as a gain.
public sealed class AdfreeEconomyItemView : EconomyItemView
{
    protected override void SetAmountText(int amount) => AmountText?.Markup = AdFreeTime.Gain(amount);
}
