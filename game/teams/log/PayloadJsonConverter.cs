namespace Wendlow;

/// Writes a word for the payload's class before its members, and finds the class again by it.
public sealed class PayloadJsonConverter : JsonConverter<ILogPayload>
{
    const string Discriminator = "PayloadType";

    public override void WriteJson(JsonWriter writer, ILogPayload? value, JsonSerializer serializer)
    {
        var word = value switch
        {
            LandmarkPayload => "Landmark",
            JobPayload => "Job",
            KnowledgePayload => "Knowledge",
            CityPayload => "City",
            KickPayload => "Kick",
            _ => throw new JsonSerializationException($"Unknown payload type: {value?.GetType().Name}"),
        };
        var members = JObject.FromObject(value);
        members.AddFirst(new JProperty(Discriminator, word));
        members.WriteTo(writer);
    }

    public override ILogPayload? ReadJson(JsonReader reader, Type type, ILogPayload? existing, bool hasExisting, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        var members = JObject.Load(reader);
        ILogPayload payload = members[Discriminator]?.ToString() switch
        {
            "City" => new CityPayload(),
            "Landmark" => new LandmarkPayload(),
            "Job" => new JobPayload(),
            "Knowledge" => new KnowledgePayload(),
            "Kick" => new KickPayload(),
            null => throw new JsonSerializationException("Missing PayloadType discriminator"),
            var other => throw new JsonSerializationException("Unknown PayloadType: " + other),
        };
        serializer.Populate(members.CreateReader(), payload);
        return payload;
    }
}
