namespace Engine;

/// Decides when a new picture is due, and whether the scene in it is drawn anew. Machines without a graphics card get smooth edges only where
/// nothing moves, a coarser scene while it moves, and water that glints less often.
sealed class Pace
{
    /// A picture that takes longer makes motion jerky.
    const double Slow = 0.025;

    /// So long nothing may have moved before there is time for smooth edges.
    const double Rest = 0.12;

    /// While the interface goes on moving, a scene that stands still gets them after this time. That picture is late, but all later ones show it again.
    const double SceneRest = 0.5;

    /// What lives by itself gets every second picture, and no more than a quarter of the time.
    const double Life = 1 / 31.0, Share = 4;

    /// The pictures of a dozing window get a hundredth of one core, and come within these seconds of each other.
    const double DozingShare = 100, LeastGap = 0.2, LongestGap = 20;

    /// Motion looks fluent when pictures take no longer.
    const double Fluent = 1 / 30.0;

    double _moved = double.NegativeInfinity, _sceneMoved = double.NegativeInfinity, _drawn = double.NegativeInfinity;
    double _sceneDrawn = double.NegativeInfinity, _cost, _smoothCost, _roughCost, _work;

    /// She has turned to another window: the water stands still, and what changes is shown only now and then.
    public bool Dozes { get; set; }

    /// The scene has time for smooth edges.
    public bool Smooth { get; private set; } = true;

    /// The scene differs from the one that was drawn last. Otherwise that one serves again.
    public bool Scene { get; private set; }

    /// How wide and high a scene without smooth edges is drawn, as a share of the window.
    public float Detail { get; private set; } = 1;

    /// `moves` is said of the scene, `changed` of what lies over it.
    public bool Due(double now, bool changed, bool moves, bool lives)
    {
        if (changed || moves)
            _moved = now;
        if (moves)
            _sceneMoved = now;
        if (Dozes && now - _drawn < Math.Clamp(_work * DozingShare, LeastGap, LongestGap))
            return false;
        var still = now - _moved > Rest;
        var resting = still || now - _sceneMoved > SceneRest;
        var fast = _smoothCost < Slow;
        Scene = moves || !Smooth && resting || lives && !Dozes && (fast || still) && now - _sceneDrawn >= Math.Max(Life, _cost * Share);
        if (Scene)
            Smooth = fast || resting;
        return changed || Scene;
    }

    /// `work` is what all cores together have spent on it.
    public void Drawn(double now, double seconds, double work = 0)
    {
        _work = work;
        _drawn = now;
        if (!Scene)
            return;
        _sceneDrawn = now;
        _cost = seconds;
        if (Smooth)
            _smoothCost = seconds;
        else
            // A graphics card that waits for the screen has no work for the processor.
            Refine(Math.Min(seconds, work));
    }

    /// One late picture alone says nothing.
    void Refine(double seconds)
    {
        const float Step = 0.25f, Least = 0.5f;
        var (least, most) = (Math.Min(_roughCost, seconds), Math.Max(_roughCost, seconds));
        if (least > Fluent)
            Detail = Math.Max(Least, Detail - Step);
        else if (most < Fluent * 0.4)
            Detail = Math.Min(1, Detail + Step);
        _roughCost = seconds;
    }
}
