namespace Olvix;

/// Lays other colours over something.
public sealed class SetGradient2(GradientEffect target, params IReadOnlyList<SKColor[]> values)
    : InstantStateSwitcher<SKColor[]>(colors => target.Gradient = colors, values);
