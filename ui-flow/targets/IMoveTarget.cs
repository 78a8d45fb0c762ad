namespace Vistrel;

/// Where something flies. Most flights ask in every frame, so that a target may move.
public interface IMoveTarget
{
    /// In units of the scene, whose origin is the middle of the screen.
    Vector3 Position { get; }

    Quaternion Rotation { get; }

    Vector3 Scale { get; }
}
