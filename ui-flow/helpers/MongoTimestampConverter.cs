using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vistrel;

/// Unix seconds that arrive as a number, as a text or as milliseconds inside {"$date": {"$numberLong": text}}, and leave as a number.
public sealed class MongoTimestampConverter : JsonConverter<long>
{
    public override long ReadJson(JsonReader reader, Type type, long existing, bool hasExisting, JsonSerializer serializer) =>
        reader.TokenType switch
        {
            JsonToken.Null => 0,
            JsonToken.String or JsonToken.Integer => Convert.ToInt64(reader.Value, CultureInfo.InvariantCulture),
            _ => Milliseconds(JObject.Load(reader)) / 1000,
        };

    public override void WriteJson(JsonWriter writer, long value, JsonSerializer serializer) => writer.WriteValue(value);

    static long Milliseconds(JObject extended) => extended["$date"] switch
    {
        null => 0,
        JObject date => (long?)date["$numberLong"] ?? 0,
        var other => throw new JsonSerializationException($"\"{other}\" is no date with milliseconds."),
    };
}
