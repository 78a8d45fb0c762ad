namespace Tallymar;

/// The name of a single one.
public sealed class TitleItemViewFeature(Label titleText) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => titleText.Text = Terms.OrText(visuals.GetName(1));
}
