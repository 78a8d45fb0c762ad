namespace Wendlow;

/// An event in a plain list of features: a picture to press, and nothing else. The game has no such list; its events have a `GameEventButtonItemView`.
public sealed class GameEventButtonFeatureItemView : FeatureHUDItemView
{
    readonly ClickListeners _listeners;

    public GameEventButtonFeatureItemView()
    {
        Size = new(Sizes.Tool);
        Children = [Button];
        _listeners = new(Button);
    }

    public ToolButton Button { get; } = new(Icons.EventScore, Hues.Event);
    public Picture? Icon => Button.Icon;

    public void SetGraphic(Picture? sprite) => Button.Icon = sprite;

    public override void RegisterCallback(Action<IClickableItemView>? action) => _listeners.Add(() => action?.Invoke(this));

    public override void UnregisterCallback() => _listeners.Clear();
}
