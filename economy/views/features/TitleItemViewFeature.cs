namespace Tallymar;

/// The item's name in a plain label, as that of a single one.
public sealed class TitleItemViewFeature(Label titleText) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => titleText.Text = Terms.OrText(visuals.GetName(1));
}
