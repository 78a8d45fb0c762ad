/*
 * Wraps one JSON object and hands out its fields as checked values, or throws a ContentFault that
 * leads to the spot. Record constructors ask for fields through the public methods, which fetch
 * the token through Get and then check it. Read runs such a constructor and afterwards compares
 * the fields in the object with the names Get has noted; One and Many send nested objects through
 * it too. Nested entries share the Known of the outer one, so what was read earlier decides which
 * references hold and which names are free.
 */
using System.Buffers;
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Wendlow.Content;

/// One object of a content file. It knows where it stands, so that whatever is wrong in it can be found at once.
public sealed class JsonEntry
{
    /// <summary>
    /// Capitals only, so #ff8a5c is turned down while #FF8A5C passes.
    /// </summary>
    static readonly SearchValues<char> HexDigits = SearchValues.Create("0123456789ABCDEF");
    /// <summary>
    /// In order of preference for Label: a record with both a name and an id goes by its name in a
    /// fault.
    /// </summary>
    static readonly string[] Labels = ["name", "content", "type", "q", "title", "text", "no", "id", "code", "goal"];

    readonly Known _known;
    readonly string _file;
    readonly JObject _fields;
    /// <summary>
    /// Names handed to Get. Has adds nothing here, so a field that is only tested for still counts
    /// as unread.
    /// </summary>
    readonly HashSet<string> _read = [];

    internal JsonEntry(Known known, string file, JToken token)
    {
        _known = known;
        _file = file;
        _fields = token as JObject ?? throw new ContentFault(file, LineOf(token), token.Path, "", "should be an object in braces");
    }

    /// A field that nobody asked for is a slip of the pen.
    internal static T Read<T>(JsonEntry entry, Func<JsonEntry, T> make)
    {
        // The fields are compared once make is done, so make must ask for all it needs before it
        // returns; a field fetched lazily later would be reported as unknown.
        var made = make(entry);
        foreach (var field in entry._fields.Properties())
            if (!entry._read.Contains(field.Name))
                throw entry.Fault(field.Name, "is not a field of this record");
        return made;
    }

    /// <summary>
    /// A field that holds null is there too, so the OrNone methods answer null only for an absent
    /// field and fault on a written null.
    /// </summary>
    public bool Has(string field) => _fields.ContainsKey(field);

    public string Text(string field, int most = int.MaxValue) => Text(field, Get(field), most);

    public string? TextOrNone(string field) => Has(field) ? Text(field) : null;

    /// <summary>
    /// ToArray sends the entries through their check now, while the record is being read, and not
    /// when somebody first walks the list.
    /// </summary>
    public IReadOnlyList<string> Texts(string field, int least, int most = int.MaxValue, int longest = int.MaxValue) =>
        List(field, least, most).Select(it => Text(field, it, longest)).ToArray();

    public int Whole(string field, int least = 0, int most = int.MaxValue) => Whole(field, Get(field), least, most);

    public float Number(string field, float least, float most) => Number(field, Get(field), least, most);

    public IReadOnlyList<float> Numbers(string field, int count, float least, float most) =>
        List(field, count, count).Select(it => Number(field, it, least, most)).ToArray();

    public bool Flag(string field) =>
        Get(field) is { Type: JTokenType.Boolean } token ? (bool)token : throw Fault(field, "should be true or false");

    /// The beginning of that day, in UTC.
    public DateTimeOffset Day(string field) =>
        DateTimeOffset.TryParseExact(Text(field), "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var day) ? day
            : throw Fault(field, $"should be a day such as 2026-03-05, not {Text(field)}");

    public string Link(string field) =>
        Text(field) is var link && Uri.TryCreate(link, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps ? link
            : throw Fault(field, $"should be an address that begins with https, not {link}");

    /// One of these, written in lower case.
    public T Choice<T>(string field, params T[] choices) where T : Enum
    {
        // Words and choices share their positions, so the index of the word found picks the value.
        // The comparison is exact: Red in the file does not match red.
        var words = Array.ConvertAll(choices, it => it.ToString().ToLowerInvariant());
        return Array.IndexOf(words, Text(field)) is >= 0 and var index ? choices[index] : throw Fault(field, $"should be one of {string.Join(", ", words)}");
    }

    public string Color(string field) => Color(field, Text(field));

    public IReadOnlyList<string> Colors(string field, int least, int most = int.MaxValue) => Texts(field, least, most).Select(it => Color(field, it)).ToArray();

    public string Picture(string field) => Picture(field, Text(field));

    public string? PictureOrNone(string field) => Has(field) ? Picture(field) : null;

    public IReadOnlyList<string> Pictures(string field, int least, int most) => Texts(field, least, most).Select(it => Picture(field, it)).ToArray();

    public string Sound(string field) => Sound(field, Text(field));

    public string? SoundOrNone(string field) => Has(field) ? Sound(field) : null;

    public IReadOnlyList<string> Sounds(string field, int least) => Texts(field, least).Select(it => Sound(field, it)).ToArray();

    public string ItemType(string field) =>
        Text(field) is var name && _known.ItemTypes.Contains(name) ? name : throw Fault(field, $"there is no item type {name}");

    /// <summary>
    /// A country exists if there is a flag for it: the code de needs a picture named flag:de.
    /// </summary>
    public string Country(string field) =>
        Text(field) is var code && _known.Pictures.Contains("flag:" + code) ? code : throw Fault(field, $"there is no country {code}");

    /// The questions of a category, which must hold `least` of them, or `shared` if another record has named it before.
    public QuestionCategory Category(string field, int least, int shared = 0)
    {
        var name = Text(field);
        if (!_known.Categories.TryGetValue(name, out var category))
            throw Fault(field, $"there is no file questions/{name}.json");
        // Take is true for the first to name the category, who needs only least. Later ones need
        // the larger of both: with least 20 and shared 30, the first passes with 20 questions, the
        // second needs 30.
        if (!_known.Take("questions", name, _file, out _))
            least = Math.Max(least, shared);
        return category.Questions.Count >= least ? category
            : throw Fault(field, $"needs {least} questions, but questions/{name}.json has {category.Questions.Count}");
    }

    public T One<T>(string field, Func<JsonEntry, T> make) => Read(new JsonEntry(_known, _file, Get(field)), make);

    public IReadOnlyList<T> Many<T>(string field, Func<JsonEntry, T> make, int least, int most = int.MaxValue) =>
        List(field, least, most).Select(it => Read(new JsonEntry(_known, _file, it), make)).ToArray();

    public IReadOnlyList<RewardLine> Rewards(string field) => Many(field, it => new RewardLine(it), 1);

    /// Numbers and names that are stored with the player may exist only once in all files.
    public T Unique<T>(string kind, string field, T name) where T : notnull =>
        _known.Take(kind, name, $"{_file}, line {LineOf(Get(field))}", out var first) ? name : throw Fault(field, $"{name} is taken by {first}");

    /// Numbers that were in use once. Players may still own what they stood for, so nothing else gets them.
    public void Retire(string kind, long first = 0)
    {
        if (!Has("retired"))
            return;
        // Each number is claimed just as a living record would claim it: first 5000 and a retired
        // 12 take 5012. That it is a long does not matter, since Known compares kind and number as
        // text.
        foreach (var number in List("retired", 1, int.MaxValue))
            Unique(kind, "retired", first + Whole("retired", number, 1, int.MaxValue));
    }

    /// <summary>
    /// Only builds the fault; the caller throws it. A missing field has no line of its own, so the
    /// line of the whole record is given.
    /// </summary>
    public ContentFault Fault(string field, string what) => new(_file, LineOf(_fields[field] ?? _fields), Label(), field, what);

    internal static int LineOf(IJsonLineInfo place) => place.LineNumber;

    JToken Get(string field)
    {
        _read.Add(field);
        return _fields[field] ?? throw Fault(field, "is missing");
    }

    JArray List(string field, int least, int most)
    {
        if (Get(field) is not JArray list)
            throw Fault(field, "should be a list in square brackets");
        if (list.Count >= least && list.Count <= most)
            return list;
        throw Fault(field,
            $"should have {(least == most ? least : most == int.MaxValue ? $"{least} or more" : $"{least} to {most}")} entries, not {list.Count}");
    }

    // Braces and brackets mark placeholders, "<" begins markup: a name that holds them would come out garbled.
    string Text(string field, JToken token, int most)
    {
        // The type is tested first because the cast would turn a number such as 5 into text.
        if (token.Type != JTokenType.String || string.IsNullOrWhiteSpace((string?)token))
            throw Fault(field, $"should be a text, not {Shown(token)}");
        var text = (string)token!;
        if (text.AsSpan().IndexOfAny('<', '{', '[') >= 0)
            throw Fault(field, $"holds one of < {{ [: {text}");
        if (text.Length > most)
            throw Fault(field, $"is {text.Length} characters long, at most {most} fit: {text}");
        return text;
    }

    /// <summary>
    /// Json.NET keeps a whole number as long, and one too big for that as another type, so 3.0 and
    /// huge numbers both fail the pattern. The range is checked on the long, before the cast to int
    /// could cut anything off.
    /// </summary>
    int Whole(string field, JToken token, int least, int most) =>
        token is JValue { Value: long number } && number >= least && number <= most ? (int)number
            : throw Fault(field, $"should be a whole number from {least}{(most == int.MaxValue ? "" : $" to {most}")}, not {Shown(token)}");

    /// <summary>
    /// Whole numbers will do as well, and both bounds are allowed.
    /// </summary>
    float Number(string field, JToken token, float least, float most) =>
        token.Type is JTokenType.Integer or JTokenType.Float && (float)token >= least && (float)token <= most ? (float)token
            : throw Fault(field, $"should be a number from {least} to {most}, not {Shown(token)}");

    string Color(string field, string text) =>
        text.Length == 7 && text[0] == '#' && text.AsSpan(1).IndexOfAnyExcept(HexDigits) < 0 ? text
            : throw Fault(field, $"should be a colour such as #FF8A5C, not {text}");

    string Picture(string field, string name) => _known.Pictures.Contains(name) ? name : throw Fault(field, $"there is no picture {name}");

    string Sound(string field, string name) => _known.Sounds.Contains(name) ? name : throw Fault(field, $"there is no sound {name}");

    /// <summary>
    /// Falls back to the path, such as cards[3], when none of these fields holds a plain value; a
    /// list or object under such a name is passed over.
    /// </summary>
    string Label() => Labels.FirstOrDefault(it => _fields[it] is JValue) is { } field ? $"{field} {Shown(_fields[field]!)}" : _fields.Path;

    static string Shown(JToken token) => token.ToString(Formatting.None);
}
