namespace Tallymar;

/// One piece of a cell's look. It keeps nothing, so a cell that is used again only tells it the next item.
public interface IItemViewFeature
{
    void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals);
}
