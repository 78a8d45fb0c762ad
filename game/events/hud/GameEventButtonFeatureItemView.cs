namespace Wendlow;

/// An event in a plain list of features: a picture to press, and nothing else.
public sealed class GameEventButtonFeatureItemView : FeatureHUDItemView
{
    Action? _clicked;

    public GameEventButtonFeatureItemView()
    {
        Size = new(Sizes.Tool);
        Children = [Button];
    }

    public ToolButton Button { get; } = new(Icons.EventScore, Hues.Event);
    public Picture? Icon => Button.Icon;

    public void SetGraphic(Picture? sprite) => Button.Icon = sprite;

    public override void RegisterCallback(Action<IClickableItemView>? action)
    {
        void Click() => action?.Invoke(this);
        _clicked += Click;
        Button.Clicked += Click;
    }

    public override void UnregisterCallback()
    {
        foreach (var listener in _clicked?.GetInvocationList() ?? [])
            Button.Clicked -= (Action)listener;
        _clicked = null;
    }
}
