namespace Engine;

/// Decides when a new picture is due. Machines without a graphics card get smooth edges only where nothing moves, and their water glints less often.
sealed class Pace
{
    /// A picture that takes longer makes motion jerky.
    const double Slow = 0.025;

    /// So long nothing may have moved before there is time for smooth edges.
    const double Rest = 0.12;

    /// What lives by itself gets every second picture, and no more than a quarter of the time.
    const double Life = 1 / 31.0, Share = 4;

    /// The pictures of a dozing window get a hundredth of one core, and come within these seconds of each other.
    const double DozingShare = 100, LeastGap = 0.2, LongestGap = 20;

    double _moved = double.NegativeInfinity, _drawn = double.NegativeInfinity, _cost, _smoothCost, _work;

    /// She has turned to another window: the water stands still, and what changes is shown only now and then.
    public bool Dozes { get; set; }

    /// The next picture has time for smooth edges.
    public bool Smooth { get; private set; } = true;

    public bool Due(double now, bool changed, bool lives)
    {
        if (changed)
            _moved = now;
        if (Dozes && now - _drawn < Math.Clamp(_work * DozingShare, LeastGap, LongestGap))
            return false;
        var resting = now - _moved > Rest;
        var rough = !Smooth;
        var due = changed || rough && resting || lives && !Dozes && now - _drawn >= Math.Max(Life, _cost * Share);
        if (due)
            Smooth = _smoothCost < Slow || resting;
        return due;
    }

    /// `work` is what all cores together have spent on it.
    public void Drawn(double now, double seconds, double work = 0)
    {
        _work = work;
        _drawn = now;
        _cost = seconds;
        if (Smooth)
            _smoothCost = seconds;
    }
}
