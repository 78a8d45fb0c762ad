namespace Workshop;

/// Lets the low tones through, or a band of them that may move while it sounds.
struct Filter
{
    double _first, _second;

    /// The band round a pitch. The narrower it is, the more it sings.
    public double Band(double sample, double pitch, double narrow, int rate) => Step(sample, pitch, narrow, rate).Band / narrow;

    public double Low(double sample, double pitch, int rate) => Step(sample, pitch, .7, rate).Low;

    (double Band, double Low) Step(double sample, double pitch, double narrow, int rate)
    {
        double g = Math.Tan(Math.PI * Math.Min(pitch, rate * .45) / rate), damp = 1 / (1 + g * (g + 1 / narrow));
        double rest = sample - _second, band = damp * (_first + g * rest), low = _second + g * band;
        _first = 2 * band - _first;
        _second = 2 * low - _second;
        return (band, low);
    }
}
