using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vistrel;

/// Carries a piece of JSON through a record as text. Works only where a member names it.
public sealed class RawConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => throw new NotImplementedException();

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.Null ? null : JRaw.Create(reader).Value;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteRawValue((string?)value);
}
