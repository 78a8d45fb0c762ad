using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Engine;

/// JSON texts as objects and back. How strict the reading is depends on who wrote the text.
public static class Json
{
    // Texts that look like dates stay texts, "$type" and "$ref" are plain members, and lists replace those that the constructor made.
    static readonly JsonSerializerSettings Settings = new()
    {
        DateParseHandling = DateParseHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    };

    public static string Write(object? value) => JsonConvert.SerializeObject(value, Settings);

    /// For texts that must be right: one bad member fails the whole, and the error names its path and line.
    public static T Read<T>(string text) =>
        JsonConvert.DeserializeObject<T>(text, Settings) ?? throw new JsonSerializationException("The text holds nothing.");

    /// For texts of others: members that are null or do not fit keep the constructor's value, the rest is read. Nothing when the text is empty.
    public static T? ReadWhatFits<T>(string text, Action<ErrorContext>? onSkipped = null)
    {
        // The tree comes first, so that a text which is no JSON at all still fails.
        var tree = JsonConvert.DeserializeObject<JToken>(text, Settings);
        var reader = JsonSerializer.Create(Settings);
        reader.NullValueHandling = NullValueHandling.Ignore;
        reader.Error += (_, problem) =>
        {
            problem.ErrorContext.Handled = true;
            onSkipped?.Invoke(problem.ErrorContext);
        };
        return tree == null ? default : tree.ToObject<T>(reader);
    }

    /// Reads into an object that has its first values already; what the text leaves out stays.
    public static void Fill(string text, object target) => JsonConvert.PopulateObject(text, target, Settings);

    /// The text as it stands, nothing converted.
    public static JToken Tree(string text) => Read<JToken>(text);
}
