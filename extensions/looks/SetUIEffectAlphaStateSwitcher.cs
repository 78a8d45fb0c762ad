namespace Olvix;

/// Takes the colour out of something, or gives it back.
public sealed class SetUIEffectAlphaStateSwitcher(UIEffect target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.EffectFactor, value => target.EffectFactor = value, Calc.Mix, values);
