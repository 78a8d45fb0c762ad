/*
 * Makes a line thicker or thinner, by mixing the states' widths.
 */
namespace Vistrel;

public sealed class SetLineRendererWidthStateSwitcher(Polyline target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.Thickness, value => target.Thickness = value, Calc.Mix, values);
