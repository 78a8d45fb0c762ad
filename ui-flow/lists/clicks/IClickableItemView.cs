namespace Vistrel;

/// A row that can be tapped.
public interface IClickableItemView
{
    /// Calls every registered action with itself when it is tapped.
    void RegisterCallback(Action<IClickableItemView> action);

    /// Forgets all of them.
    void UnregisterCallback();
}
