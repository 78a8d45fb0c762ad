namespace Vistrel;

/// The name of a destination, such as the counter of cash. The view that shows it takes it over, and what flies there need not know that view.
public sealed class MoveTargetHandle
{
    readonly List<MoveTargetScript> _shown = [];

    /// With several counters on the screen, fly to the one that came last. Off: to the first.
    public bool ChooseLast { get; init; }

    /// Whoever shows it now; null when nobody does.
    public MoveTargetScript? TargetScript => _shown.Count == 0 ? null : GetTargetScriptInternal();

    /// The middle of the screen while nobody shows it.
    public Vector3 Position => TargetScript?.WorldPosition ?? default;

    public Quaternion Rotation => TargetScript?.WorldRotation ?? Quaternion.Identity;

    public Vector3 Scale => TargetScript?.WorldScale ?? Vector3.One;

    /// `TargetScript` for a caller who knows that somebody shows it.
    public MoveTargetScript GetTargetScriptInternal() => ChooseLast ? _shown[^1] : _shown[0];

    public void RegisterScript(MoveTargetScript script) => _shown.Add(script);

    public void UnregisterScript(MoveTargetScript script) => _shown.Remove(script);
}
