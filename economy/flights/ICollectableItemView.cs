namespace Tallymar;

/// Shows how an item arrives, or leaves. Behind it may be a short flight or the opening of a box that takes minutes.
public interface ICollectableItemView : IItemView<IEconomyItem>
{
    /// Ends when everything has been shown. The view then goes by itself.
    Task Collect(float targetDuration, CancellationToken token);
}
