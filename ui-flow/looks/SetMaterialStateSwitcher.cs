namespace Vistrel;

/// Prints something else on a thing in the scene.
public sealed class SetMaterialStateSwitcher(Model target, params IReadOnlyList<SceneTexture?> values) : StateSwitcherFeatureT<SceneTexture?>(values)
{
    protected override void SetState(SceneTexture? fromValue, SceneTexture? value) => target.Texture = value;
}
