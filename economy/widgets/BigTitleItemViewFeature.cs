namespace Tallymar;

/// The item's name as the large header of a great moment.
public sealed class BigTitleItemViewFeature(BigHeaderText bigHeaderText) : IItemViewFeature
{
    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals) => bigHeaderText.SetText(Terms.OrText(visuals.GetName(1)));
}
