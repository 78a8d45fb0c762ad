using System.Runtime.CompilerServices;

namespace Vistrel;

/// The motions of trigger effects. Each ends the one that still moves the same property of the same node, whichever effect began it.
static class EffectMotions
{
    // Its keys are nodes, which go with their run, so no state outlives one.
    static readonly ConditionalWeakTable<Node, Dictionary<string, Tween>> Running = [];

    /// `set` gets the part of the time that has passed, 1 at the end.
    public static void Play(Node target, string property, float seconds, Action<float> set)
    {
        var motions = Running.GetOrCreateValue(target);
        if (motions.TryGetValue(property, out var before))
            before.Stop();
        motions[property] = new Tween(target, 0, 1, seconds, set, Ease.Linear);
    }

    /// Takes a node of the interface or of the scene from its present size through these keys.
    public static void Scale(Node target, float seconds, params CurveKey[] keys)
    {
        var flat = target as Node2D;
        var solid = target as Node3D;
        // Every motion begins by growing.
        var curve = new Curve([new(0, flat?.Scale.X ?? solid?.Scale.X ?? 1, Out: 1), .. keys]);
        Play(target, nameof(Scale), seconds, t =>
        {
            flat?.Scale = new(curve.At(t));
            solid?.Scale = new(curve.At(t));
        });
    }
}
