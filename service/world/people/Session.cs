namespace Wendlow.Server;

/// The time that a person plays on one of her days, counted on her own clock.
readonly record struct Session(long Day, long Start, long End)
{
    public const int JobPoints = 10, LandmarkPoints = 50, SouvenirPoints = 100;

    const double MeanGain = 6.5;

    static readonly int[] Usual = [2, 2, 3, 3, 4, 5, 8, JobPoints];

    /// In the steps of real play, one after the other. Those outside the time are drawn too, or the others would change.
    public void AddGains(Person person, long from, long to, List<Gain> gains)
    {
        // `SessionOn` draws her hours from the plain seed and the same day.
        var luck = new Luck(~person.Seed, Day);
        var count = Math.Max((int)(person.Pace * luck.Between(0.6, 1.4) / MeanGain), 1);
        for (var i = 0; i < count; i++)
        {
            var time = Start + 1 + (long)((i + luck.Share()) * (End - Start - 1) / count);
            var points = luck.Share() switch { < 0.006 => SouvenirPoints, < 0.036 => LandmarkPoints, _ => Usual[luck.Between(0, Usual.Length - 1)] };
            if (from < time && time <= to)
                gains.Add(new(time, points));
        }
    }
}

readonly record struct Gain(long Time, int Points);
