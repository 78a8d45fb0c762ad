/*
 * Slides the value of a slider between those of the states.
 */
namespace Vistrel;

public sealed class SetSliderStateSwitcher(Slider target, params IReadOnlyList<float> values)
    : AnimatedStateSwitcher<float>(() => target.Value, value => target.Value = value, Calc.MixFree, values);
