/*
 * Gives several things one common colour, blended between states.
 */
namespace Vistrel;

/// <summary>
/// Only the first target is read, so the list needs at least one.
/// </summary>
public sealed class SetColorsStateSwitcher(IReadOnlyList<Paintable> targets, params IReadOnlyList<SKColor> values)
    : AnimatedStateSwitcher<SKColor>(() => targets[0].Color, color => Paint(targets, color), Calc.Blend, values)
{
    public override SKColor DefaultValue => SKColors.White;

    static void Paint(IReadOnlyList<Paintable> targets, SKColor color)
    {
        foreach (var target in targets)
            target.Color = color;
    }
}
