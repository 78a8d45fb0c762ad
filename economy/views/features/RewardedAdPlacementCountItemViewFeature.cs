namespace Tallymar;

/// The films that are left, of those that a day has.
public sealed class RewardedAdPlacementCountItemViewFeature(RewardedAdPlacement adPlacement, Label countText) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) =>
        countText.Text = $"{economy.AmountOf(adPlacement)}/{adPlacement.MaxAmount}";
}
