namespace Vistrel;

public interface IClickableItemView
{
    /// Calls every registered action with itself when it is tapped.
    void RegisterCallback(Action<IClickableItemView> action);

    void UnregisterCallback();
}
