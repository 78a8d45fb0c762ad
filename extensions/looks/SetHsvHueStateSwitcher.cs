/*
 * Gives the target a hue for each state, mixed when animated.
 */
namespace Olvix;

public sealed class SetHsvHueStateSwitcher(HueEffect target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.Hue, value => target.Hue = value, Calc.Mix, values);
