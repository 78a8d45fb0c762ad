using Newtonsoft.Json;

namespace Vistrel;

/// The windows of a schedule: a single one, or a list in which names of weekdays may stand too. Days that follow each other become one window.
public sealed class WeekdayPeriodSingleOrArrayConverter : JsonConverter
{
    const int Days = 7;

    readonly WeekdayPeriodConverter _single = new();

    /// Nobody asks this for the lists of schedules, which name the converter themselves.
    public override bool CanConvert(Type objectType) => _single.CanConvert(objectType);

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) => reader.TokenType switch
    {
        JsonToken.StartObject => [ReadWindow(reader, serializer)],
        JsonToken.StartArray => ReadList(reader, serializer),
        _ => throw new ArgumentException("The JsonReader is expected to point at a JsonToken.StartObject or JsonToken.StartArray."),
    };

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        foreach (var window in value as IEnumerable<WeekdayPeriod> ?? [])
            _single.WriteJson(writer, window, serializer);
        writer.WriteEndArray();
    }

    /// The run that holds Sunday comes first. A whole week restricts nothing, so it gives no window.
    static IEnumerable<WeekdayPeriod> Runs(bool[] marked)
    {
        bool IsMarked(int day) => marked[(day + Days) % Days];

        if (!marked.Contains(false))
            yield break;
        var first = 0;
        while (IsMarked(first) && IsMarked(first - 1))
            first--;
        for (var day = first; day < first + Days; day++)
        {
            var start = day;
            while (IsMarked(day))
                day++;
            if (day > start)
                yield return new((DayOfWeek)((start + Days) % Days), 0, (DayOfWeek)(day % Days), 0);
        }
    }

    WeekdayPeriod ReadWindow(JsonReader reader, JsonSerializer serializer) => _single.ReadJson(reader, typeof(WeekdayPeriod), null, false, serializer);

    List<WeekdayPeriod> ReadList(JsonReader reader, JsonSerializer serializer)
    {
        var windows = new List<WeekdayPeriod>();
        var marked = new bool[Days];
        while (reader.Read() && reader.TokenType != JsonToken.EndArray)
            if (reader.TokenType == JsonToken.StartObject)
                windows.Add(ReadWindow(reader, serializer));
            else if (reader.TokenType != JsonToken.String)
                throw new ArgumentException("The JsonReader is expected to point at a String, StartObject or EndArray.");
            else if (Enum.TryParse<DayOfWeek>((string?)reader.Value, out var day))
                // Numbers are read as weekdays too, and may lie beyond them.
                marked[Math.Clamp((int)day, 0, Days - 1)] = true;
            else
                throw new JsonSerializationException($"\"{reader.Value}\" is no weekday.");
        return [.. windows, .. Runs(marked)];
    }
}
