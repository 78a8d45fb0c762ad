/*
 * Turns a JSON array into a List<T> and back, with the serializer handed in doing the members of
 * each record. Reading drops entries that are no objects, have an empty name or name an unknown
 * type, so the list may be shorter than the array and later records move up. A null record is
 * written as null, which the next reading drops.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vistrel;

/// For lists of different records: each begins with its "Type". Records that this version of the game does not know are left out.
public sealed class MultitypeListConverter<T>(params object[] additionalAssemblies) : JsonConverter where T : class
{
    public MultitypeListConverter() : this([])
    {
    }

    public override bool CanConvert(Type objectType) => typeof(List<T>).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        var list = new List<T>();
        foreach (var stored in JArray.Load(reader).OfType<JObject>())
        {
            var name = KnownRecords<T>.NameIn(stored);
            // Dropped without a warning; only a name that finds no type is logged.
            if (name == "")
                continue;
            if (KnownRecords<T>.Find(name, additionalAssemblies) is { } record)
                list.Add((T)stored.ToObject(record, serializer)!);
            else
                Log.Warning($"Could not resolve type: {name}");
        }
        return list;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is List<T> list)
            new JArray(list.Select(record => Stored(record, serializer))).WriteTo(writer);
        else
            writer.WriteNull();
    }

    static JToken Stored(T? record, JsonSerializer serializer)
    {
        if (record == null)
            return JValue.CreateNull();
        var stored = JObject.FromObject(record, serializer);
        // An existing label goes first, because JObject refuses two properties of one name.
        stored.Remove(KnownRecords<T>.Member);
        stored.AddFirst(KnownRecords<T>.Label(record));
        return stored;
    }
}
