namespace Vistrel;

/// Scrolls to a place: 0 is left or bottom, 1 right or top.
public sealed class SetScrollRectNormalizedPosition(ScrollView? target, params IReadOnlyList<Vector2> values)
    : AnimatedStateSwitcher<Vector2>(() => target?.Position ?? default, value => target?.Position = value, Vector2.Lerp, values);
