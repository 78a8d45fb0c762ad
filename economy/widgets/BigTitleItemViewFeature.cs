namespace Tallymar;

/// The item's name as a large header.
public sealed class BigTitleItemViewFeature(BigHeaderText bigHeaderText) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => bigHeaderText.SetText(Terms.OrText(visuals.GetName(1)));
}
