namespace Tallymar;

/// The name as a big title.
public sealed class MultiLayeredTMPTextSetTextItemViewFeature(MultiLayeredTMPText multiLayeredTMPText) : IItemViewFeature
{
    public MultiLayeredTMPText MultiLayeredTMPText => multiLayeredTMPText;

    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => multiLayeredTMPText.SetText(Terms.OrText(visuals.GetName(1)));
}
