/*
 * Blends the tint of a model in the scene, with white as default.
 */
namespace Vistrel;

public sealed class SetRendererTintColorStateSwitcher(Model target, params IReadOnlyList<SKColor> values)
    : AnimatedStateSwitcher<SKColor>(() => target.Tint, color => target.Tint = color, Calc.Blend, values)
{
    public override SKColor DefaultValue => SKColors.White;
}
