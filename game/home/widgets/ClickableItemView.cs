namespace Wendlow;

/// The plainest thing in a list that can be tapped: one button.
public sealed class ClickableItemView : Node2D, IClickableItemView
{
    Action<IClickableItemView>? _onClickAction;

    public ClickableItemView(Button button)
    {
        Size = button.Size;
        Button = Add(button);
    }

    public Button Button { get; }
    public Button Selectable => Button;

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction = action;

    public void UnregisterCallback() => _onClickAction = null;

    protected override void Awake() => Button.Clicked += () => _onClickAction?.Invoke(this);
}
