namespace Vistrel;

/// A text in the developer menu, asked for anew each time it is bound.
public class DevMenuLabelItem(Func<string>? getTextFunc, Func<float>? getTextSize = null) : DevMenuItem
{
    public const float DefaultSize = 50, SmallSize = 25;

    public Func<string>? GetTextFunc => getTextFunc;
    public Func<float> GetTextSize { get; } = getTextSize ?? (() => DefaultSize);
}
