namespace Vistrel;

/// Shows more or less of a picture, 0 to 1.
public sealed class SetImageFillStateSwitcher(Image target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.Fill, value => target.Fill = value, Calc.MixFree, values);
