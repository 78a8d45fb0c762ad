namespace Vistrel;

/// Prints something else on a thing in the scene.
public sealed class SetMaterialStateSwitcher(Model target, params IReadOnlyList<Print?> values) : StateSwitcherFeatureT<Print?>(values)
{
    protected override void SetState(Print? fromValue, Print? value) => target.Print = value;
}
