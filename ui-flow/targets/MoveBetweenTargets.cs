namespace Vistrel;

/// Flies from target to target. All legs advance at once, each from the moving point of the one before: a new target bends the way there and then.
public class MoveBetweenTargets : Node2D
{
    readonly List<Leg> _legs = [];
    IMoveTarget? _start;

    /// Begins where the node is now, or where its last leg ends.
    public void Tween(IMoveTarget target, IMoveTweener moveTweener, float duration, Action? onReach = null)
    {
        _start ??= new StaticTarget(WorldPosition);
        _legs.Add(new(target, moveTweener, duration, onReach));
    }

    /// Forgets all targets; the node stays where it is.
    public void Reset()
    {
        _legs.Clear();
        _start = null;
    }

    protected override void Update()
    {
        if (_start == null)
            return;
        var place = _start.Position;
        foreach (var leg in _legs)
            place = leg.Advance(place);
        // At rest it must not tremble by what rounding leaves.
        if (Vector3.DistanceSquared(place, WorldPosition) > 1e-8f)
            WorldPosition = place;
        if (_legs is not [{ Arrived: true } first, ..])
            return;
        _legs.RemoveAt(0);
        _start = first.Target;
        Guard.CallAll(first.OnReach);
    }

    sealed class Leg(IMoveTarget target, IMoveTweener tweener, float duration, Action? onReach)
    {
        float _progress;

        public IMoveTarget Target => target;
        public Action? OnReach => onReach;
        public bool Arrived => _progress >= 1;

        public Vector3 Advance(Vector3 from)
        {
            _progress = duration > 0 ? Math.Min(1, _progress + Game.Delta / duration) : 1;
            return tweener.Tween(from, target.Position, _progress);
        }
    }
}
