namespace Wendlow;

/// The cities in the album, one below the other. `rewards` has the pictures of what a full set pays.
public sealed class CollectiblePacksScrollerViewPool(ItemVisualsHandle? rewards)
    : ClickableScrollerViewPool<CollectiblePackScrollerCellView, ICollectiblePackItemConfig>(() => new(rewards))
{
    /// As if the player had clicked on it.
    public void OnItemClicked(IClickableItemView itemView)
    {
        if (itemView is CollectiblePackScrollerCellView cell)
            OnClickAction()?.Invoke(cell);
    }
}
