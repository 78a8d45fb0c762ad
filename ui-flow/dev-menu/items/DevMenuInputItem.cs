namespace Vistrel;

/// A field of the developer menu. What is typed counts when its button is pressed.
public class DevMenuInputItem(Action<string> setText, Func<string>? getTextFunc, Func<float>? getTextSize = null) : DevMenuItem
{
    public Action<string> SetText => setText;
    public Func<string>? GetTextFunc => getTextFunc;
    public Func<float> GetTextSize { get; } = getTextSize ?? (() => DevMenuLabelItem.DefaultSize);
}
