namespace Olvix;

/// Floods something with the colour of its effect.
public sealed class SetUIEffectColorFactorStateSwitcher(UIEffect target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.ColorFactor, value => target.ColorFactor = value, Calc.Mix, values);
