using System.Globalization;

namespace Wendlow;

/// A stored day of the streak: six digits for the date, then one or two for how the day was won.
public sealed class WendlowDailyStreakDate(int dateInt)
{
    internal const string Start = "0", Continued = "1", Frozen = "2", Retrospect = "98", FrozenRetrospect = "99";

    // As a number, a day before 2010 has lost its first zeros. An empty battery sets many clocks to such years.
    readonly string _digits = dateInt.ToString(dateInt % 10 > 2 ? "D8" : "D7", CultureInfo.InvariantCulture);

    public DateTime Date => DateTime.ParseExact(_digits[..6], "yyMMdd", CultureInfo.InvariantCulture);

    public bool StreakStart => EndsWith(Start);
    public bool IsStreak => EndsWith(Continued) || IsFrozen;
    public bool IsFrozen => EndsWith(Frozen) || IsFrozenCompletedRetrospect;
    public bool IsFrozenCompletedRetrospect => EndsWith(FrozenRetrospect);

    /// Answered after the day had passed.
    public bool IsCompletedRetrospect => EndsWith(Retrospect);

    internal bool IsAnswered => !IsFrozen || IsFrozenCompletedRetrospect;

    /// Such as 250105.
    internal int DayNumber => int.Parse(_digits.AsSpan(0, 6), CultureInfo.InvariantCulture);

    internal static int Code(DateTime day, string how) => int.Parse(FormattableString.Invariant($"{day.GetDateInt()}{how}"), CultureInfo.InvariantCulture);

    bool EndsWith(string how) => _digits.EndsWith(how, StringComparison.Ordinal);
}
