namespace Vistrel;

/// A list whose rows can be tapped.
public interface IClickableItemViewPool<TClickableItemView>
{
    /// Called with the tapped view. Listeners are added to it and taken away from it.
    ref Action<TClickableItemView>? OnClickAction();
}
