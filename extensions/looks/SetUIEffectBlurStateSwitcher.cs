/*
 * Blurs the target by a factor for each state, mixed when animated.
 */
namespace Olvix;

public sealed class SetUIEffectBlurStateSwitcher(UIEffect target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.BlurFactor, value => target.BlurFactor = value, Calc.Mix, values);
