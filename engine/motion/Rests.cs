using System.Runtime.CompilerServices;

namespace Engine;

/// Remembers what nodes look like at rest while they swing, so that one which is pushed again and again does not grow.
sealed class Rests<T> where T : struct
{
    readonly ConditionalWeakTable<Node, Rest> _rests = [];

    /// The remembered value, unless somebody else has changed the node since the last swing.
    public T Of(Node node, T now) =>
        _rests.TryGetValue(node, out var rest) && EqualityComparer<T>.Default.Equals(rest.Last, now) ? rest.Value : now;

    public void Keep(Node node, T value, T last)
    {
        var rest = _rests.GetOrCreateValue(node);
        rest.Value = value;
        rest.Last = last;
    }

    sealed class Rest
    {
        public T Value { get; set; }
        public T Last { get; set; }
    }
}
