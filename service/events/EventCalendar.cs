using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// One period of an event. Those that are always open have no start and no end.
sealed record EventWindow(EventKind Kind, int Size, WeeklyEvent? Weekly = null, long Start = 0, long End = 0);

/// Tells from an id which event is meant. A weekly event's is the hash of its name mixed with the hour at which the period begins.
sealed class EventCalendar(GameContent content)
{
    /// The neighbours of all cities, while players may raid each other.
    public const long AllCities = 13371337;

    const int CityGroup = 3;
    const int DestinationGroup = 50;
    const int LargestGroup = 100;
    const int MostTimesFirst = 100;

    /// Further from now than this, an hour that fits the calendar is chance.
    const long Horizon = 366 * Day;

    /// The games work out the same. A chest has another id for each team.
    public static long IdOf(WeeklyEvent weekly, long start, string? team = null) => Mask(weekly, team) ^ (int)(start / Hour);

    public static long IdOf(DestinationTurn turn) => Hash($"SPECIAL_DESTINATION_{turn.Id}_{turn.Number}");

    /// `team` is that of who asks; her wish for a size counts only for events that the calendar does not know.
    public EventWindow Find(long id, string? team, int wishedSize, DateTimeOffset now)
    {
        if (id == AllCities || content.CityOf(id) != null)
            return new(EventKind.City, CityGroup);
        foreach (var weekly in content.Events)
        {
            var start = (long)((int)id ^ Mask(weekly, team)) * Hour;
            if (id == (int)id && Math.Abs(start - now.ToUnixTimeSeconds()) < Horizon && EndOf(weekly, Time(start)) is { } end)
                return new(weekly.Kind, weekly.GroupSize, weekly, start, end.ToUnixTimeSeconds());
        }
        for (var turn = DestinationTurn.At(now.AddSeconds(-Horizon)); turn.Start < now.AddSeconds(Horizon); turn = turn.Next)
            if (IdOf(turn) == id)
                return new(EventKind.Destination, DestinationGroup, null, turn.Start.ToUnixTimeSeconds(), turn.End.ToUnixTimeSeconds());
        return new(EventKind.Other, Math.Clamp(wishedSize, 1, LargestGroup));
    }

    public WeeklyEvent? Weekly(EventGroup group) => content.Events.FirstOrDefault(it => it.Name == group.Content);

    /// What the first effort there usually brings. 0 where nobody is measured.
    public int First(EventGroup group)
    {
        if (group.Kind != EventKind.Destination)
            return Weekly(group)?.First ?? 0;
        var goals = DestinationTurn.At(Time(group.Start)).In(content).Goals;
        return goals[goals.Count / 2].Points;
    }

    /// A race ends at its goal. Elsewhere nobody can win more than this, and whoever claims it would get rivals whom no friend of hers could catch.
    public int Most(EventGroup group) => Weekly(group) is { Kind: EventKind.Race } race ? race.Goal
        : First(group) is > 0 and var first ? first * MostTimesFirst : int.MaxValue;

    static DateTimeOffset? EndOf(WeeklyEvent weekly, DateTimeOffset start) => weekly.Schedules.Max(it => it.EndOfPeriodFrom(start));

    static int Mask(WeeklyEvent weekly, string? team) => Hash(weekly.Name) ^ (weekly.Kind == EventKind.Chest ? Hash(team ?? "") : 0);

    static int Hash(string text) => BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
