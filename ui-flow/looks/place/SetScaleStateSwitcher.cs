/*
 * Scales a flat node or one in the scene, both by way of three axes.
 */
namespace Vistrel;

public sealed class SetScaleStateSwitcher : AnimatedStateSwitcher<Vector3>
{
    /// <summary>
    /// The third axis is filled with 1, and dropped again on writing.
    /// </summary>
    public SetScaleStateSwitcher(Node2D target, params IReadOnlyList<Vector2> values)
        : base(() => new(target.Scale, 1), scale => target.Scale = scale.AsVector2(), Vector3.Lerp, [.. values.Select(scale => new Vector3(scale, 1))])
    {
    }

    public SetScaleStateSwitcher(Node3D target, params IReadOnlyList<Vector3> values)
        : base(() => target.Scale, scale => target.Scale = scale, Vector3.Lerp, values)
    {
    }

    public override Vector3 DefaultValue => Vector3.One;
}
