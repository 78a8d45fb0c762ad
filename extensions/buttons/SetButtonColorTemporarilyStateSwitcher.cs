/*
 * Puts an override colour on a button template while the state is true and takes it off when it is
 * false. `AnimateState` blends only `target` between the two looks, then `SetState` sets or clears
 * the override and repaints the template's faces.
 */
using static Olvix.ButtonTemplate;

namespace Olvix;

/// Lays another colour over a button in the states that are true. The button keeps its own for afterwards.
public sealed class SetButtonColorTemporarilyStateSwitcher(Paintable target, ButtonTemplate buttonTarget, params IReadOnlyList<bool> values)
    : StateSwitcherFeatureT<bool>(values)
{
    public ButtonColor TemporaryColor { get; init; }
    public SKColor CustomColor { get; init; } = SKColors.White;
    public bool HasCustomColor => TemporaryColor == ButtonColor.Custom;

    public SKColor GetCurrentButtonColor(bool value) => !value ? buttonTarget.GetColor() : HasCustomColor ? CustomColor : TemporaryColor.GetColor();

    protected override void SetState(bool fromValue, bool value)
    {
        if (!value)
        {
            buttonTarget.ResetOverrideColor();
            return;
        }
        if (HasCustomColor)
            buttonTarget.SetOverrideCustomColor(CustomColor);
        buttonTarget.SetOverrideColor(TemporaryColor);
    }

    protected override Tween? AnimateState(bool fromValue, bool value, float duration, Ease ease, Node runner)
    {
        // Read before the reset, which repaints the faces and would lose the colour the blend has
        // to start from.
        var start = target.Color;
        if (fromValue)
            buttonTarget.ResetOverrideColor();
        // With the override gone, this gives the button's own colour for a change to false.
        var end = GetCurrentButtonColor(value);
        var blending = new Tween(target.Node, 0, 1, duration, weight => target.Color = ButtonColorExtension.BlendInSteps(start, end, weight),
            ease == default ? Ease.InOutSine : ease);
        return blending.Then(() => SetState(fromValue, value));
    }
}
