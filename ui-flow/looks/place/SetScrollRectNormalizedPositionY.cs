namespace Vistrel;

/// Scrolls up or down, and leaves the other way as it is.
public sealed class SetScrollRectNormalizedPositionY(ScrollView? target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target?.Position.Y ?? 0, value => target?.Position = new(target.Position.X, value), Calc.Mix, values);
