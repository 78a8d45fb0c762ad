namespace Tallymar;

static class CollectViewExtensions
{
    /// Plays what `visuals` has for the item, below this view. An item for which it has nothing is passed over.
    public static Task PlayCollect(this Node view, ItemVisualsHandle visuals, IEconomyItem item, Vector3 position, float duration, CancellationToken token)
    {
        var flight = EconomyManager.Instance.GetCollectableItemView(item, view, position, visuals);
        flight?.Init(item);
        return EconomyManager.Instance.AnimateCollection(flight, token, duration);
    }
}
