/*
 * Reads a weekly window from a JSON object in either form, and writes it with its end, so a window
 * read by its length is saved without it. WeekdayPeriodSingleOrArrayConverter calls this for each
 * object it meets.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vistrel;

/// A weekly window is written with its start and its end. It is also read with its length, "HoursDuration", in place of the end.
public sealed class WeekdayPeriodConverter : JsonConverter<WeekdayPeriod>
{
    const string HoursDuration = "HoursDuration";

    public override WeekdayPeriod ReadJson(JsonReader reader, Type type, WeekdayPeriod? existing, bool hasExisting, JsonSerializer serializer)
    {
        var window = JObject.Load(reader);
        var isShort = window.ContainsKey(HoursDuration);

        // With an end, a missing member counts as Sunday or hour 0; with a length, it fails.
        T Member<T>(string name) where T : struct =>
            window.GetValue(name, StringComparison.OrdinalIgnoreCase)?.ToObject<T>(serializer)
            ?? (isShort ? throw new JsonSerializationException($"A window with {HoursDuration} needs {name}.") : default);

        var weekday = Member<DayOfWeek>(nameof(WeekdayPeriod.StartWeekday));
        var hour = Member<int>(nameof(WeekdayPeriod.StartHour));
        // Friday, hour 20 and 10 hours end on Saturday at 6: 30 / 24 adds one day, and 30 % 24
        // leaves the hour.
        return isShort
            ? new(weekday, hour, Member<int>(HoursDuration))
            : new(weekday, hour, Member<DayOfWeek>(nameof(WeekdayPeriod.EndWeekday)), Member<int>(nameof(WeekdayPeriod.EndHour)));
    }

    public override void WriteJson(JsonWriter writer, WeekdayPeriod? value, JsonSerializer serializer) => serializer.Serialize(writer, value == null
        ? null
        : new { StartWeekday = value.StartWeekday.ToString(), value.StartHour, EndWeekday = value.EndWeekday.ToString(), value.EndHour });
}
