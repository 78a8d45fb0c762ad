using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Wendlow.Content;

/// The content files of one folder, parsed side by side and then handed out one after the other.
sealed class ContentFolder
{
    static readonly JsonLoadSettings Strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    readonly Known _known;
    readonly Dictionary<string, Lazy<JToken>> _files;

    public ContentFolder(string folder, Known known)
    {
        _known = known;
        _files = Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories)
            .Select(it => Path.GetRelativePath(folder, it).Replace('\\', '/')).Order(StringComparer.Ordinal)
            .ToDictionary(it => it, it => new Lazy<JToken>(() => Parse(folder, it)));
        // A fault is thrown again by whoever asks for the file, so that the first one in reading order is told.
        Parallel.ForEach(_files.Values, it => { try { _ = it.Value; } catch (ContentFault) { } });
    }

    public bool Has(string file) => _files.ContainsKey(file);

    public IEnumerable<string> In(string folder) => _files.Keys.Where(it => it.StartsWith(folder + "/", StringComparison.Ordinal));

    public JToken Token(string file) => _files.TryGetValue(file, out var found) ? found.Value : throw new ContentFault(file, 0, "", "", "is missing");

    public T Read<T>(string file, Func<Row, T> make) => Row.Read(new Row(_known, file, Token(file)), make);

    public IReadOnlyList<T> ReadList<T>(string file, Func<Row, T> make) =>
        Token(file) is JArray { Count: > 0 } list ? list.Select(it => Row.Read(new Row(_known, file, it), make)).ToArray()
            : throw new ContentFault(file, 1, "", "", "should be a list with at least one entry");

    static JToken Parse(string folder, string file)
    {
        using var reader = new JsonTextReader(new StreamReader(Path.Combine(folder, file))) { DateParseHandling = DateParseHandling.None };
        try
        {
            var token = JToken.Load(reader, Strict);
            reader.Read(); // complains about anything after the end
            return token;
        }
        catch (JsonReaderException e)
        {
            var end = e.Message.LastIndexOf(" Path '", StringComparison.Ordinal);
            throw new ContentFault(file, e.LineNumber, e.Path ?? "", "", end < 0 ? e.Message : e.Message[..end]);
        }
    }
}
