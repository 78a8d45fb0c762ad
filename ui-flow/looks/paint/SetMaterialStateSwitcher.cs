namespace Vistrel;

/// Prints something else on a thing in the scene.
public sealed class SetMaterialStateSwitcher(Model target, params IReadOnlyList<SceneTexture?> values) : StateSwitcherFeatureT<SceneTexture?>(values)
{
    /// A new texture does not wait until the time is over.
    public bool SwitchImmediately { get; init; }

    protected override void SetState(SceneTexture? fromValue, SceneTexture? value) => target.Texture = value;

    protected override bool ShowsAtOnce(SceneTexture? value) => SwitchImmediately && value != null;
}
