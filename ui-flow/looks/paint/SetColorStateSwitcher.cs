/*
 * Blends a colour from state to state, through a reader and a writer that the constructors for
 * pictures and labels supply.
 */
namespace Vistrel;

public sealed class SetColorStateSwitcher(Func<SKColor> read, Action<SKColor> write, params IReadOnlyList<SKColor> values)
    : AnimatedStateSwitcher<SKColor>(read, write, Calc.Blend, values)
{
    public SetColorStateSwitcher(Image target, params IReadOnlyList<SKColor> values) : this(() => target.Tint, color => target.Tint = color, values)
    {
    }

    /// <summary>
    /// Without a colour of its own, the label is read by its style's.
    /// </summary>
    public SetColorStateSwitcher(Label target, params IReadOnlyList<SKColor> values)
        : this(() => target.Color ?? target.Style.Color, color => target.Color = color, values)
    {
    }

    public override SKColor DefaultValue => SKColors.White;
}
