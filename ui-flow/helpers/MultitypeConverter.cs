/*
 * Reads and writes one T by loading the whole JSON object, finding the record type by its name
 * through KnownRecords, and only then filling it. The members go through
 * KnownRecords<T>.Serializer, not through the serializer handed in, whose settings therefore do
 * not reach them.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vistrel;

/// For members whose type is an interface: "Type", after the record's own members, says which record it is.
public sealed class MultitypeConverter<T>(params object[] additionalAssemblies) : JsonConverter where T : class
{
    public MultitypeConverter() : this([])
    {
    }

    public override bool CanConvert(Type objectType) => typeof(T).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        var stored = JObject.Load(reader);
        var name = KnownRecords<T>.NameIn(stored);
        if (KnownRecords<T>.Find(name, additionalAssemblies) is { } record)
            return stored.ToObject(record, KnownRecords<T>.Serializer);
        // An unknown name throws nothing: the member becomes null, and its readers must allow for
        // that.
        Log.Warning($"Could not find type {name} in any specified assembly. Please check your config for typos");
        return null;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value == null)
        {
            writer.WriteNull();
            return;
        }
        var stored = JObject.FromObject(value, KnownRecords<T>.Serializer);
        // A record must not write a property of the label's name itself, since JObject refuses a
        // second one.
        stored.Add(KnownRecords<T>.Label(value));
        stored.WriteTo(writer);
    }
}
