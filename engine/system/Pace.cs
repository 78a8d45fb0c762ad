namespace Engine;

/// Decides when a new picture is due, and whether the scene in it is drawn anew or shown as it was. Slow machines get smooth edges only
/// where nothing moves, and water that glints less often; those without a graphics card also a coarser scene while it moves.
sealed class Pace
{
    /// Pictures that take longer make motion jerky. Between the two a machine stays what it was, or ornaments would stop and go.
    const double Slow = 0.025, Quick = 0.02;

    /// Motion looks fluent when pictures without smooth edges take no longer: thirty a second, with time to spare for all else that the machine does.
    const double Fluent = 1 / 40.0;

    /// So long nothing may have moved before there is time for smooth edges.
    const double Rest = 0.12;

    /// While the interface goes on moving, a scene that stands still gets smooth edges after this time. That picture is late, but serves all later ones.
    const double SceneRest = 0.5;

    /// What lives by itself gets every second picture, and no more than a quarter of the time.
    const double Life = 1 / 31.0, Share = 4;

    /// The pictures of a dozing window get a hundredth of one core, and come within these seconds of each other.
    const double DozingShare = 100, LeastGap = 0.2, LongestGap = 20;

    double _moved = double.NegativeInfinity, _sceneMoved = double.NegativeInfinity;
    double _drawn = double.NegativeInfinity, _sceneDrawn = double.NegativeInfinity;
    double _cost, _smoothCost, _roughCost = Fluent, _work;
    float _detail = 1;

    /// The processor draws, and takes longer the more pixels there are. A graphics card that is late may just wait for the screen, so it keeps them all.
    public bool OnProcessor { get; init; } = true;

    /// The player has turned to another window: the water stands still, and what changes is shown only now and then.
    public bool Dozes { get; set; }

    /// The scene is to be drawn. Otherwise the one that was drawn last serves again.
    public bool Scene { get; private set; }

    /// There is time for smooth edges.
    public bool Smooth { get; private set; } = true;

    /// How wide and high it is drawn, as a share of the window.
    public float Detail => Smooth ? 1 : _detail;

    /// Smooth edges take too long while the scene moves.
    public bool Strained { get; private set; }

    /// What the window showed is gone, or of another size. The next picture comes at once, also while it dozes.
    public void Hurry() => _drawn = double.NegativeInfinity;

    /// `moves` is said of the scene, `changed` of what lies over it.
    public bool Due(double now, bool changed, bool moves, bool lives)
    {
        if (moves)
            _sceneMoved = now;
        if (moves || changed)
            _moved = now;
        if (Dozes && now - _drawn < Math.Clamp(_work * DozingShare, LeastGap, LongestGap))
            return false;
        var fast = _smoothCost < Slow;
        var still = now - _moved > Rest;
        var resting = still || now - _sceneMoved > SceneRest;
        var livesOn = lives && !Dozes && (fast || still) && now - _sceneDrawn >= Math.Max(Life, _cost * Share);
        Scene = moves || livesOn || !Smooth && resting;
        if (Scene)
            // The picture of a dozing window stands for long.
            Smooth = fast || resting || Dozes;
        return Scene || changed;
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
        {
            _smoothCost = seconds;
            Strained &= seconds > Quick;
            return;
        }
        Strained = true;
        // Time without work was spent waiting for the screen.
        if (OnProcessor)
            Refine(Math.Min(seconds, work));
    }

    /// One late picture alone says nothing, nor does one of another size.
    void Refine(double seconds)
    {
        const float Step = 0.125f, Least = 0.5f;
        const double Spare = 0.6;
        var detail = Math.Min(_roughCost, seconds) > Fluent ? Math.Max(Least, _detail - Step)
            : Math.Max(_roughCost, seconds) < Fluent * Spare ? Math.Min(1, _detail + Step)
            : _detail;
        _roughCost = detail == _detail ? seconds : Fluent;
        _detail = detail;
    }
}
