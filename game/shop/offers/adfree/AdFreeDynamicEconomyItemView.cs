namespace Wendlow;

/// Time without films, as a gain that can be tapped.
public sealed class AdFreeDynamicEconomyItemView : EconomyItemViewClickable
{
    protected override void SetAmountText(int amount) => AmountText?.Markup = AdFreeTime.Gain(amount);
}
