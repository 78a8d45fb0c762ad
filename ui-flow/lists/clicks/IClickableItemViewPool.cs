namespace Vistrel;

public interface IClickableItemViewPool<TClickableItemView>
{
    /// Called with the tapped view. Listeners are added to it and taken away from it.
    ref Action<TClickableItemView>? OnClickAction();
}
