namespace Tallymar;

/// Nothing but the items that arrive or leave.
public class SimpleShopCollectView(ItemVisualsHandle collectItemVisuals, ItemVisualsHandle? costItemVisuals = null) : AnimationView
{
    /// Seconds for each item.
    public float CollectDuration { get; init; } = 0.8f;

    public Task CollectItem(IEconomyItem item, CancellationToken token, Node? fromTransform = null)
    {
        // A view that was made in this frame has no place yet.
        LayoutNow();
        return CollectItemInternal((fromTransform ?? this).WorldPosition, item, token);
    }

    public Task CollectItemInternal(Vector3 position, IEconomyItem item, CancellationToken token)
    {
        var place = item.Amount < 0 && costItemVisuals?.GetPrefab(item) != null ? costItemVisuals : collectItemVisuals;
        return this.PlayCollect(place, item, position, CollectDuration, token);
    }
}
