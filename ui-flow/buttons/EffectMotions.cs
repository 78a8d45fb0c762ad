using System.Runtime.CompilerServices;

namespace Vistrel;

/// The motions of trigger effects. Each ends the one that still moves the same property of the same node, whichever effect began it.
static class EffectMotions
{
    static readonly ConditionalWeakTable<Node2D, Dictionary<string, Tween>> Running = [];

    /// `set` gets the part of the time that has passed, 1 at the end.
    public static void Play(Node2D target, string property, float seconds, Action<float> set)
    {
        var motions = Running.GetOrCreateValue(target);
        if (motions.TryGetValue(property, out var before))
            before.Stop();
        motions[property] = new Tween(target, 0, 1, seconds, set, Ease.Linear);
    }
}
