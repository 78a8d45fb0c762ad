namespace Vistrel;

/// Tells whether a node has stood where it is for so long that a click there was meant for it, and not for what was there before.
public sealed class Rest(Node2D node)
{
    const double Least = 0.5;

    static readonly PerRun<double> Uncovered = new(() => double.NegativeInfinity);

    Rect _place;
    double _since;

    public bool IsLongEnough => Game.RealTime - Math.Max(_since, Uncovered.Value) >= Least;

    /// A screen has left, so whatever lay below it has only just come.
    public static void BeginForAll() => Uncovered.Value = Game.RealTime;

    public void Begin() => _since = Game.RealTime;

    /// Once a frame. Bobbing, and giving way to a finger, is still rest.
    public void Look()
    {
        var place = node.Box;
        if (Vector2.Distance(place.Center, _place.Center) < _place.Height / 4 && place.Height < 1.3f * _place.Height && place.Height > 0.7f * _place.Height)
            return;
        _place = place;
        Begin();
    }
}
