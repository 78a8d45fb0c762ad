/*
 * Moves a button template to the colour of a state. `SetState` stores and paints it at once;
 * `AnimateState` blends `target` alone and calls `SetState` at the end.
 */
using static Olvix.ButtonTemplate;

namespace Olvix;

/// Gives a button another colour. Only `target` blends; the template's other faces follow in the end.
public sealed class SetButtonColorStateSwitcher(Paintable target, ButtonTemplate buttonTarget, params IReadOnlyList<ButtonColor> values)
    : StateSwitcherFeatureT<ButtonColor>(values)
{
    public override ButtonColor DefaultValue => ButtonColor.Green;

    protected override void SetState(ButtonColor fromValue, ButtonColor value)
    {
        buttonTarget.Color = value;
        buttonTarget.SetColor();
    }

    protected override Tween? AnimateState(ButtonColor fromValue, ButtonColor value, float duration, Ease ease, Node runner)
    {
        var start = target.Color;
        var end = buttonTarget.OwnColorAs(value);
        return new(runner, 0, 1, duration, time =>
        {
            // The tween itself runs linearly and `ease` is applied here, so that the last step is
            // exactly 1 and `SetState` is reached.
            var weight = time >= 1 ? 1 : ease.At(time);
            target.Color = ButtonColorExtension.BlendInSteps(start, end, weight);
            if (weight >= 1)
                SetState(fromValue, value);
        }, Ease.Linear);
    }
}
