using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Wendlow.Content;

/// The folder with the content files, which turns them into records.
sealed class ContentFolder(string folder, Known known)
{
    static readonly JsonLoadSettings Strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    public bool Has(string file) => File.Exists(Path.Combine(folder, file));

    /// Tells one state of a file from another without opening it.
    public string Stamp(string file)
    {
        var info = new FileInfo(Path.Combine(folder, file));
        return FormattableString.Invariant($"{file} {info.Length} {info.LastWriteTimeUtc.Ticks}");
    }

    /// The files of a folder inside this one, always in the same order.
    public IEnumerable<string> In(string inner) =>
        Directory.GetFiles(Path.Combine(folder, inner), "*.json").Select(it => $"{inner}/{Path.GetFileName(it)}").Order(StringComparer.Ordinal);

    /// With those of the folders inside it.
    public IEnumerable<string> Below(string inner) => In(inner).Concat(FoldersIn(inner).SelectMany(it => Below($"{inner}/{it}")));

    public IEnumerable<string> FoldersIn(string inner) => !Directory.Exists(Path.Combine(folder, inner)) ? []
        : Directory.GetDirectories(Path.Combine(folder, inner)).Select(it => Path.GetFileName(it)).Order(StringComparer.Ordinal);

    /// The fields of all files in a folder, to which each feature brings its own. A key may stand only once.
    public IReadOnlyCollection<(string File, JProperty Field)> Merged(string inner)
    {
        var merged = new Dictionary<string, (string File, JProperty Field)>();
        foreach (var file in In(inner))
            foreach (var field in Fields(file).Properties())
                if (!merged.TryAdd(field.Name, (file, field)))
                    throw new ContentFault(file, JsonEntry.LineOf(field), "", field.Name, $"is taken by {merged[field.Name].File}");
        return merged.Values;
    }

    public T Read<T>(string file, Func<JsonEntry, T> make) => JsonEntry.Read(new JsonEntry(known, file, Token(file)), make);

    public IReadOnlyList<T> ReadList<T>(string file, Func<JsonEntry, T> make) =>
        Token(file) is JArray { Count: > 0 } list ? list.Select(it => JsonEntry.Read(new JsonEntry(known, file, it), make)).ToArray()
            : throw new ContentFault(file, 1, "", "", "should be a list with at least one entry");

    public JObject Fields(string file) => Token(file) as JObject ?? throw new ContentFault(file, 1, "", "", "should be an object in braces");

    public JToken Token(string file)
    {
        if (!Has(file))
            throw new ContentFault(file, 0, "", "", "is missing");
        var text = FileErrors.Patiently(() => new StreamReader(Path.Combine(folder, file)));
        using var reader = new JsonTextReader(text) { DateParseHandling = DateParseHandling.None };
        try
        {
            var token = JToken.Load(reader, Strict);
            reader.Read(); // complains about anything after the end
            return token;
        }
        catch (JsonReaderException e)
        {
            var end = e.Message.LastIndexOf(" Path '", StringComparison.Ordinal);
            var what = e.Message.StartsWith("After parsing a value", StringComparison.Ordinal) ? "has no comma behind it" : end < 0
                ? e.Message
                : e.Message[..end];
            throw new ContentFault(file, e.LineNumber, e.Path ?? "", "", what);
        }
    }
}
