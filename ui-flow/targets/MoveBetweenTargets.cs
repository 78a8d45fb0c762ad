namespace Vistrel;

/// Flies from target to target. All legs advance at once, each from the moving point of the one before: a new target bends the way there and then.
public class MoveBetweenTargets : Node2D, IMoveBetweenTargets
{
    /// So many legs fit without making room.
    public const int MaxTweens = 10;

    readonly List<Leg> _legs = new(MaxTweens);
    IMoveTarget? _start;

    /// Every leg but the first begins a little ahead, by a frame's seconds taken as a share of the way.
    float _headStart;

    /// Begins where the node is now, or where its last leg ends.
    public void Tween(IMoveTarget target, IMoveTweener moveTweener, float duration, Action? onReachCallback = null)
    {
        _start ??= new StaticTarget(WorldPosition, WorldRotation, WorldScale);
        _legs.Add(new(target, moveTweener, duration, onReachCallback, _headStart));
        _headStart = Game.Delta;
    }

    /// Forgets all targets; the node stays where it is.
    public void Reset()
    {
        _legs.Clear();
        _start = null;
        _headStart = 0;
    }

    protected override void Update()
    {
        if (_start == null)
            return;
        var point = _start;
        foreach (var leg in _legs)
            point = leg.Advance(point);
        var place = point.Position;
        // At rest it must not tremble by what rounding leaves.
        if (Vector3.DistanceSquared(place, WorldPosition) > 1e-8f)
            WorldPosition = place;
        if (_legs is not [{ Arrived: true } first, ..])
            return;
        _legs.RemoveAt(0);
        _start = first.Target;
        Guard.CallAll(first.OnReach);
    }

    sealed class Leg(IMoveTarget target, IMoveTweener tweener, float duration, Action? onReach, float headStart)
    {
        float _progress = headStart;

        public IMoveTarget Target => target;
        public Action? OnReach => onReach;
        public bool Arrived => _progress >= 1;

        public IMoveTarget Advance(IMoveTarget from)
        {
            _progress = duration > 0 ? Math.Min(1, _progress + Game.Delta / duration) : 1;
            return tweener.Tween(from, target, _progress);
        }
    }
}
