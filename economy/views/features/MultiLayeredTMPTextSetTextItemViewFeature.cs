namespace Tallymar;

/// The item's name as a title that is printed in several layers.
public sealed class MultiLayeredTMPTextSetTextItemViewFeature(MultiLayeredTMPText multiLayeredTMPText) : IItemViewFeature
{
    public MultiLayeredTMPText MultiLayeredTMPText => multiLayeredTMPText;

    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => multiLayeredTMPText.SetText(Terms.OrText(visuals.GetName(1)));
}
