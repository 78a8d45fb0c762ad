namespace Vistrel;

/// Lets the player touch what lies on a node, or not, whatever it looks like.
public sealed class SetCanvasGroupInteractableStateSwitcher(Node2D target, params IReadOnlyList<bool> values) : StateSwitcherFeatureT<bool>(values)
{
    protected override void SetState(bool fromValue, bool value) => target.Interactive = target.Touchable = value;
}
