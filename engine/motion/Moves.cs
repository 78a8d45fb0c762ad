/*
 * Builds tweens that carry one property of a node from its present value to a goal, or swing it
 * around a value at rest. The motions end in `Go`, which wraps the setter in a tween from 0 to 1
 * and marks it with `IsMove`; `StopMoves` finds them by that mark. Punches and shakes pass through
 * `Swing` first, which gets the rest from a `Rests` table and reports each value it writes.
 */
namespace Engine;

/// The usual motions of nodes. Each starts from what holds when its delay is over; `StopMoves` ends them.
public static partial class Moves
{
    static readonly Rests<Vector2> Scales = new();
    /// <summary>
    /// Shared by `PunchAngle` and `ShakeAngle`, so both ask the same table for the resting angle.
    /// </summary>
    static readonly Rests<float> Angles = new();

    /// To a place in units of the scene, wherever the node's parents are.
    public static Tween MoveTo(this Node node, Vector3 place, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.WorldPosition, (from, weight) => node.WorldPosition = Vector3.Lerp(from, place, weight), seconds, ease, delay);

    /// In arcs, each `power` units high.
    public static Tween JumpTo(this Node node, Vector3 place, float power, int jumps, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.WorldPosition, (from, weight) => node.WorldPosition = Arc(from, place, weight, power, jumps), seconds, ease, delay);

    public static Tween OffsetTo(this Node2D node, Vector2 offset, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Offset, (from, weight) => node.Offset = Vector2.Lerp(from, offset, weight), seconds, ease, delay);

    /// For what a row, column or grid has placed.
    public static Tween ShiftTo(this Node2D node, Vector2 shift, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Shift, (from, weight) => node.Shift = Vector2.Lerp(from, shift, weight), seconds, ease, delay);

    public static Tween ScaleTo(this Node2D node, Vector2 scale, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Scale, (from, weight) => node.Scale = Vector2.Lerp(from, scale, weight), seconds, ease, delay);

    public static Tween ScaleTo(this Node2D node, float scale, float seconds, Ease ease = default, float delay = 0) =>
        node.ScaleTo(new Vector2(scale), seconds, ease, delay);

    public static Tween FadeTo(this Node2D node, float alpha, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Alpha, (from, weight) => node.Alpha = Calc.MixFree(from, alpha, weight), seconds, ease, delay);

    /// The shorter way round.
    public static Tween TurnTo(this Node2D node, float angle, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Angle, (from, weight) => node.Angle = weight == 1 ? angle : from + Calc.Turn(from, angle) * weight, seconds, ease, delay);

    /// As many whole turns as the degrees say.
    public static Tween TurnBy(this Node2D node, float degrees, float seconds, Ease ease = default, float delay = 0) =>
        Go(node, () => node.Angle, (from, weight) => node.Angle = from + degrees * weight, seconds, ease, delay);

    /// <summary>
    /// The node only carries the tween: its own colour is not read, and each blend goes to `set`.
    /// </summary>
    public static Tween ColorTo(this Node node, SKColor from, SKColor to, float seconds, Action<SKColor> set, Ease ease = default, float delay = 0) =>
        Go(node, () => from, (start, weight) => set(Calc.Blend(start, to, weight)), seconds, ease, delay);

    /// <summary>
    /// The difference is scaled as a double, since a float would lose digits of large counts.
    /// Halves round to the even number: from 0 to 10, weight 0.25 gives 2. An ease that overshoots
    /// also counts past `to`.
    /// </summary>
    public static Tween CountTo(this Node node, long from, long to, float seconds, Action<long> set, Ease ease = default, float delay = 0) =>
        Go(node, () => from, (start, weight) => set(start + (long)Math.Round((to - start) * (double)weight)), seconds, ease, delay);

    /// Swells by `by` and swings back to the size at rest, `vibrato` half swings a second. Without elasticity it never gets smaller than that.
    public static Tween Punch(this Node2D node, Vector2 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swings = Swings(seconds, vibrato);
        return Swing(node, Scales, () => node.Scale, value => node.Scale = value, (rest, t) => rest + by * SwingAt(t, swings, elasticity), seconds);
    }

    public static Tween Punch(this Node2D node, float by, float seconds, int vibrato = 10, float elasticity = 1) =>
        node.Punch(new Vector2(by), seconds, vibrato, elasticity);

    public static Tween PunchAngle(this Node2D node, float degrees, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swings = Swings(seconds, vibrato);
        return Swing(node, Angles, () => node.Angle, value => node.Angle = value, (rest, t) => rest + degrees * SwingAt(t, swings, elasticity), seconds);
    }

    public static Tween ShakeAngle(this Node2D node, float degrees, float seconds, int vibrato = 10)
    {
        // One tremor for the whole motion; of its axes only X is used, as a Node2D has a single
        // angle.
        var tremor = new Tremor(seconds, vibrato);
        return Swing(node, Angles, () => node.Angle, value => node.Angle = value, (rest, t) => rest + degrees * tremor.At(t).X, seconds);
    }

    /// Ends the motions of this node, not those of its children: where they are, or at their ends.
    public static void StopMoves(this Node node, bool finish = false)
    {
        // Tweens of this node without the mark from `Go` run on.
        foreach (var move in RunningTweens.OfRun.Of<Tween>(node).Where(tween => tween.IsMove))
            if (finish)
                move.Finish();
            else
                move.Stop();
    }

    static Vector3 Arc(Vector3 from, Vector3 to, float weight, float power, int jumps)
    {
        // The part of the present hop that is done, from 0 to 1. With 2 jumps, weight 0.25 gives
        // 0.5 and the full height `power`; weights 0.5 and 1 give 0, so the node touches the line
        // there. With 0 jumps it moves straight.
        var hop = weight * jumps % 1;
        return Vector3.Lerp(from, to, weight) + new Vector3(0, power * 4 * hop * (1 - hop), 0);
    }

    /// <summary>
    /// Hands `set` the start value and the eased weight, which can leave the range from 0 to 1 with
    /// eases such as `OutBack`.
    /// </summary>
    static Tween Go<T>(Node node, Func<T> now, Action<T, float> set, float seconds, Ease ease, float delay)
    {
        var begun = false;
        T from = default!;
        return new Tween(node, 0, 1, seconds, weight =>
        {
            // The start is read at the first step, not when the tween is made, so changes made in
            // between count. A flag is needed because the default of T can be a real start value.
            if (!begun)
            {
                begun = true;
                from = now();
            }
            set(from, weight);
        }, ease, delay)
        { IsMove = true };
    }

    /// <summary>
    /// Time runs linearly because `at` shapes the swings itself and t = 1 must mean the end.
    /// </summary>
    static Tween Swing<T>(Node node, Rests<T> rests, Func<T> now, Action<T> set, Func<T, float, T> at, float seconds, float delay = 0) where T : struct =>
        Go(node, () => rests.Of(node, now()), (rest, t) =>
        {
            // The last step sets the rest itself, so no rounding error stays behind.
            var value = t >= 1 ? rest : at(rest, t);
            set(value);
            // Comes after each write, so the table holds the rest that belongs to the value now on
            // the node.
            rests.Keep(node, rest, value);
        }, seconds, Ease.Linear, delay);

    /// <summary>
    /// Fractions are cut off: 10 a second for 0.25 seconds makes 2. Fewer than 2 would leave no
    /// motion, since the last swing only leads back to the rest.
    /// </summary>
    static int Swings(float seconds, int vibrato) => Math.Max(2, (int)(vibrato * seconds));

    /// Out in the first swing, then to both sides of the rest, ever less.
    static float SwingAt(float t, int swings, float elasticity)
    {
        // At t = 1 the product equals `swings`, one past the last index.
        var swing = Math.Min((int)(t * swings), swings - 1);
        // The height at the end of a swing; before the first and after the last it is the rest.
        // With 5 swings and elasticity 1 the peaks are 1, -0.8, 0.6, -0.4 and 0.
        float Peak(int index) => index < 0 || index == swings - 1 ? 0 : (1 - index / (float)swings) * (index % 2 == 0 ? 1 : -elasticity);
        // Goes from the previous peak to this one, slowing down as it arrives. With those 5
        // swings, t = 0.3 is halfway through the second: 0.75 of the way from 1 to -0.8, so -0.35.
        return Calc.Mix(Peak(swing - 1), Peak(swing), Ease.OutQuad.At(t * swings - swing));
    }
}
