namespace Vistrel;

/// Base of the tab buttons and of the lines that they stand in.
public abstract class DevMenuItemView : Node2D, IClickableItemView
{
    public abstract void RegisterCallback(Action<IClickableItemView> action);

    public abstract void UnregisterCallback();
}
