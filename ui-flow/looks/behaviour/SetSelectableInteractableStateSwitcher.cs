/*
 * Switches whether a control can be used, through the property that fits its kind.
 */
namespace Vistrel;

public sealed class SetSelectableInteractableStateSwitcher(Node2D target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value)
    {
        switch (target)
        {
            case Button button: button.Enabled = value; break;
            case Slider slider: slider.Enabled = value; break;
            case TextField field: field.Enabled = value; break;
            // Any other node has no case of its own, so `Interactive` is set instead.
            default: target.Interactive = value; break;
        }
    }
}
