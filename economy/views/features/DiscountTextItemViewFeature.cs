namespace Tallymar;

/// What an offer saves, for looks that know it.
public sealed class DiscountTextItemViewFeature(Label text, Node textContainer) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals)
    {
        text.Text = Terms.OrText((visuals as IItemOfferVisualConfig)?.OfferDiscountText ?? "");
        textContainer.Active = text.Text != "";
    }
}
