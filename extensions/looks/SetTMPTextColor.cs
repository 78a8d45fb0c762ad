namespace Olvix;

/// Colours a text with the usual ease, whatever curve the state has.
public sealed class SetTMPTextColor(Label target, params IReadOnlyList<SKColor> values) : StateSwitcherFeatureT<SKColor>(values)
{
    protected override void SetState(SKColor fromValue, SKColor value) => target.Color = value;

    protected override Tween? AnimateState(SKColor fromValue, SKColor value, float duration, Ease ease, Node runner) =>
        target.ColorTo(target.Color ?? target.Style.Color, value, duration, color => target.Color = color);
}
