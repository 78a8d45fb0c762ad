using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vistrel;

/// An id that arrives as a plain text or inside {"$oid": text}, and leaves as a plain text.
public sealed class MongoIdConverter : JsonConverter<string?>
{
    public override string? ReadJson(JsonReader reader, Type type, string? existing, bool hasExisting, JsonSerializer serializer) =>
        reader.TokenType switch
        {
            JsonToken.Null => null,
            JsonToken.String => (string?)reader.Value,
            _ => (string?)JObject.Load(reader)["$oid"],
        };

    public override void WriteJson(JsonWriter writer, string? value, JsonSerializer serializer) => writer.WriteValue(value);
}
