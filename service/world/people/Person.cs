using System.Text.Json.Serialization;
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// A simulated player, beside her document. When she plays follows from her seed, and whatever she does, she does awake:
/// that keeps rankings, chat and "last seen" in agreement.
/// `Zone` is the seconds that her clock is ahead of UTC, `Pace` her points on a day of play; she plays every `Every` days.
sealed record Person([property: JsonPropertyName("_id")] string Id, string Name, string Country, long Zone, long Seed, long Began, int Pace, int Every)
{
    public const string Collection = "persons";

    const long Morning = 7 * Hour, Bedtime = 23 * Hour + 30 * Minute, Unpunctuality = 10 * Minute, LookInLength = 5 * Minute;

    /// Half of the largest number, since her zone is added to it.
    const long Forever = long.MaxValue / 2;

    /// When a notification has lately called her in for some minutes.
    public List<long> LookIns { get; init; } = [];

    [JsonIgnore] public bool IsRegular => Every == 1;

    public static bool IsDaytime(long time, long zone) => (time + zone) % Day is >= Morning and < Bedtime;

    public long DayOf(long time) => (time + Zone) / Day;

    public bool Awake(long time) => SessionAt(time) != null || LookIns.Exists(it => it <= time && time < it + LookInLength);

    public Session? SessionAt(long time) => SessionOn(DayOf(time)) is { } session && session.Start <= time && time < session.End ? session : null;

    /// None on a day off.
    public Session? SessionOn(long day)
    {
        var firstDay = DayOf(Began);
        if (day < firstDay)
            return null;
        var habit = new Luck(Seed, -1);
        var length = habit.Between(Hour, 3 * Hour);
        var midnight = day * Day - Zone;
        if (day == firstDay)
            return new(day, Began, Math.Min(Began + length, midnight + Bedtime));
        var usual = habit.Between(Morning + Unpunctuality, Bedtime - Unpunctuality - length);
        var daysOff = 0.02 + 0.45 * habit.Share() * habit.Share();
        var today = new Luck(Seed, day);
        if (IsRegular ? today.Chance(daysOff) : (day - firstDay) % Every != 0)
            return null;
        var start = midnight + usual + today.Between(-Unpunctuality, Unpunctuality);
        return new(day, start, start + length);
    }

    /// All that reach into this time, uncut.
    public IEnumerable<Session> Sessions(long from, long to)
    {
        for (var day = DayOf(Math.Max(from, Began)); day <= DayOf(to); day++)
            if (SessionOn(day) is { } session && session.End > from && session.Start <= to)
                yield return session;
    }

    /// The last one that has begun by then.
    public Session? LastSession(long time)
    {
        for (var day = DayOf(time); day >= DayOf(Began); day--)
            if (SessionOn(day) is { } session && session.Start <= time)
                return session;
        return null;
    }

    public bool PlayedLately(long time) => Sessions(time - 2 * Day, time).Any();

    /// The given time if she plays then, else some minutes into her next session.
    public long NextAwake(long time, Luck luck) =>
        SessionAt(time) != null ? time : Sessions(time, Forever).First().Start + luck.Between(40, 10 * Minute);

    /// When she would react to a notification: by day at once, if she has not put the game aside.
    public long NextReachable(long time, Luck luck) => PlayedLately(time) ? NextDaytime(time, Zone, luck) : NextAwake(time, luck);

    /// The given time if it is day there, else early next morning.
    public static long NextDaytime(long time, long zone, Luck luck) =>
        IsDaytime(time, zone) ? time : ((time + zone - Morning) / Day + 1) * Day - zone + Morning + luck.Between(40, Hour);

    /// What she wins after `from` and up to `to`. However a time is cut up, the pieces add up to the same.
    public List<Gain> Gains(long from, long to)
    {
        var gains = new List<Gain>();
        foreach (var session in Sessions(from, to))
            session.AddGains(this, from, to, gains);
        return gains;
    }
}
