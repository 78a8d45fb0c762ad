/*
 * Moves, scales, turns and shakes Node3D nodes by handing a getter and a setter of one property to
 * the helpers `Go` and `Swing` of the same partial class. The plain motions use `Go`, which reads
 * the start value at its first step and passes it on with each weight. `Punch` and `ShakeAngles`
 * use `Swing`, which adds a dying offset to a rest value and ends exactly on that rest.
 */
namespace Engine;

/// The motions of what stands in the scene.
public static partial class Moves
{
    /// <summary>
    /// Used by `Punch` alone; `ScaleTo` writes the scale without telling this table.
    /// </summary>
    static readonly Rests<Vector3> Scales3D = new();
    static readonly Rests<Quaternion> Rotations = new();

    /// To a place within the parent.
    public static Tween PositionTo(this Node3D node, Vector3 position, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Position, (from, weight) => node.Position = Vector3.Lerp(from, position, weight), seconds, ease, delay);

    /// In arcs, within the parent.
    public static Tween JumpToPosition(this Node3D node, Vector3 position, float power, int jumps, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Position, (from, weight) => node.Position = Arc(from, position, weight, power, jumps), seconds, ease, delay);

    public static Tween ScaleTo(this Node3D node, Vector3 scale, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Scale, (from, weight) => node.Scale = Vector3.Lerp(from, scale, weight), seconds, ease, delay);

    public static Tween ScaleTo(this Node3D node, float scale, float seconds, Ease ease = default, float delay = 0) =>
        node.ScaleTo(new Vector3(scale), seconds, ease, delay);

    /// <summary>
    /// Slerp takes the shorter way and may arrive at the negated quaternion, so at weight 1 the
    /// goal itself is set.
    /// </summary>
    public static Tween TurnTo(this Node3D node, Quaternion rotation, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Rotation, (from, weight) => node.Rotation = weight == 1 ? rotation : Quaternion.Slerp(from, rotation, weight),
            seconds, ease, delay);

    /// <summary>
    /// The angles become one goal rotation, so 360 degrees around an axis shows no motion; `TurnBy`
    /// makes whole turns.
    /// </summary>
    public static Tween TurnTo(this Node3D node, Vector3 angles, float seconds, Ease ease = default, float delay = 0) =>
        node.TurnTo(Calc.Euler(angles), seconds, ease, delay);

    /// As many whole turns as the degrees say, on top of how it stands.
    public static Tween TurnBy(this Node3D node, Vector3 degrees, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Rotation, (from, weight) => node.Rotation = from * Calc.Euler(degrees * weight), seconds, ease, delay);

    public static Tween Punch(this Node3D node, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swings = Swings(seconds, vibrato);
        return Swing(node, Scales3D, () => node.Scale, value => node.Scale = value, (rest, t) => rest + by * SwingAt(t, swings, elasticity), seconds);
    }

    /// Trembles by up to so many degrees around each axis, ever less.
    public static Tween ShakeAngles(this Node3D node, Vector3 degrees, float seconds, int vibrato = 10, float delay = 0)
    {
        // Made once for each call, so that all steps of this motion ask the same tremor.
        var tremor = new Tremor(seconds, vibrato);
        // The tremor stands to the right of the rest, so it turns around the node's own axes.
        return Swing(node, Rotations, () => node.Rotation, value => node.Rotation = value, (rest, t) => rest * Calc.Euler(degrees * tremor.At(t)),
            seconds, delay);
    }
}
