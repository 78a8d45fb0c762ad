/*
 * Lets a button be pressed or not, as the state says.
 */
namespace Vistrel;

public sealed class SetButtonInteractable(Button target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value) => target.Enabled = value;
}
