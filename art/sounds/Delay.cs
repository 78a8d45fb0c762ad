namespace Workshop;

/// Gives back later what it hears now: one wall of a room, or one of its corners.
sealed class Delay(double seconds, int rate)
{
    readonly double[] _line = new double[(int)(seconds * rate)];
    double _dull;
    int _at;

    /// Each time the sound comes back it is weaker and duller.
    public double Reflect(double sound)
    {
        double back = _line[_at];
        _dull += (back - _dull) * .5;
        Store(sound + _dull * .78);
        return back;
    }

    /// Spreads a sound in time without changing its colour.
    public double Blur(double sound)
    {
        double back = _line[_at];
        Store(sound + back * .6);
        return back - (sound + back * .6) * .6;
    }

    void Store(double sound)
    {
        _line[_at] = sound;
        _at = (_at + 1) % _line.Length;
    }
}
