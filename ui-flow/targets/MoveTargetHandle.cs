namespace Vistrel;

/// The name of a destination, such as the counter of cash. Whoever shows it takes it over, and whoever flies there need not know her.
public sealed class MoveTargetHandle : IMoveTarget
{
    readonly List<MoveTargetScript> _shown = [];

    /// Of several the newest is the destination, otherwise the oldest.
    public bool ChooseLast { get; init; }

    /// Whoever shows it now; null when nobody does.
    public MoveTargetScript? TargetScript => _shown.Count == 0 ? null : ChooseLast ? _shown[^1] : _shown[0];

    /// The middle of the screen while nobody shows it.
    public Vector3 Position => TargetScript?.WorldPosition ?? default;

    internal void RegisterScript(MoveTargetScript script) => _shown.Add(script);

    internal void UnregisterScript(MoveTargetScript script) => _shown.Remove(script);
}
