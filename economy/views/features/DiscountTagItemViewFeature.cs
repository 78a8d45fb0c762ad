namespace Tallymar;

/// A tag with the look's description, such as "Best value". Without one there is no tag.
public sealed class DiscountTagItemViewFeature(Label descriptionText, Node? descriptionContent = null) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals)
    {
        descriptionContent?.Active = !string.IsNullOrEmpty(visuals.Description);
        descriptionText.Text = visuals.Description;
    }
}
