/*
 * An animated change starts all pictures from the first one's tint, so it needs at least one
 * picture.
 */
namespace Vistrel;

/// Colours several pictures alike.
public sealed class SetColorsStateSwitcher(IReadOnlyList<Image> targets, params IReadOnlyList<SKColor> values)
    : AnimatedStateSwitcher<SKColor>(() => targets[0].Tint, color => Paint(targets, color), Calc.Blend, values)
{
    static void Paint(IReadOnlyList<Image> targets, SKColor color)
    {
        foreach (var target in targets)
            target.Tint = color;
    }
}
