using System.Globalization;
using Newtonsoft.Json;

namespace Vistrel;

/// A decimal number that travels as a text with a full stop, so that no machine's language can change it.
public sealed class InvariantFloatConverter : JsonConverter<float>
{
    public override float ReadJson(JsonReader reader, Type type, float existing, bool hasExisting, JsonSerializer serializer)
    {
        var text = Convert.ToString(reader.Value, CultureInfo.InvariantCulture);
        // An object or a list has no value; left unread, its members would be taken for the record's.
        reader.Skip();
        return string.IsNullOrEmpty(text)
            ? 0
            : float.Parse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
    }

    public override void WriteJson(JsonWriter writer, float value, JsonSerializer serializer) =>
        writer.WriteValue(value.ToString(CultureInfo.InvariantCulture));
}
