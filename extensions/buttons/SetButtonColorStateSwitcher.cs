namespace Olvix;

/// Gives a button another colour.
public sealed class SetButtonColorStateSwitcher(SlabButton target, params IReadOnlyList<ButtonColor> values)
    : AnimatedStateSwitcher<SKColor>(() => target.Tone, tone => target.Tone = tone, Blend, [.. values.Select(value => value.GetColor())])
{
    /// Each colour of a slab is painted once and kept, so it changes in a few steps.
    const int Steps = 8;

    static SKColor Blend(SKColor from, SKColor to, float weight) => Calc.Blend(from, to, MathF.Round(weight * Steps) / Steps);
}
