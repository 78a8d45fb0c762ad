/*
 * Changes a node's height, starting from the height of its area.
 */
namespace Vistrel;

public sealed class SetRectTransformHeight(Node2D target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.Area.Height, value => target.Height = value, Calc.MixFree, values);
