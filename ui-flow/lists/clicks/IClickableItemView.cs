namespace Vistrel;

public interface IClickableItemView
{
    /// The action is called with the view when that is tapped. Many views keep only the last one that they were given.
    void RegisterCallback(Action<IClickableItemView> action);

    void UnregisterCallback();
}
