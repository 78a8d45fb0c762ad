namespace Vistrel;

/// Hangs a node below another one, where it stays in its place on the screen.
public sealed class SetNewParent(Node target, params IReadOnlyList<Node?> values) : StateSwitcherFeatureT<Node?>(values)
{
    protected override void SetState(Node? fromValue, Node? value) => target.MoveTo(value ?? Scene.Current, keepPlace: true);
}
