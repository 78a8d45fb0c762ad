using Newtonsoft.Json.Linq;

namespace Wendlow.Content;

/// The other languages. Each is read and checked when it is first asked for, so nobody waits for one that she does not speak.
partial class GameContent
{
    public const string English = "en";

    readonly Dictionary<string, Lazy<IReadOnlyDictionary<string, string>>> _texts = [];
    readonly Dictionary<long, Lazy<Translation>> _translations = [];

    ContentFolder _files = null!;

    /// The codes of all languages that have texts, whole or not.
    public IEnumerable<string> Languages => _texts.Keys;

    /// Those that players may choose: a language gets its language.json when it is whole.
    public IEnumerable<string> OfferedLanguages => Languages.Where(it => _files.Has(LabelFile(it))).OrderBy(it => it != English);

    /// Changes whenever a file of a translation does, and opens none of them.
    public IEnumerable<string> TranslationStamps =>
        _files.FoldersIn("translations").SelectMany(it => _files.Below($"translations/{it}")).Select(_files.Stamp);

    public IReadOnlyDictionary<string, string> TextsOf(string language) => _texts[language].Value;

    /// The name and the flag of an offered language, without the rest of its texts.
    public IReadOnlyDictionary<string, string> LabelOf(string language) =>
        ToTexts(_files.Fields(LabelFile(language)).Properties().Select(it => (LabelFile(language), it)));

    /// English for every number that has no folder.
    public Translation TranslationFor(long locale) => _translations.GetValueOrDefault(locale)?.Value ?? Translation.English;

    public Translation TranslationFor(string language) => TranslationFor(Translation.Locales.GetValueOrDefault(language));

    static string LabelFile(string language) => $"texts/{language}/language.json";

    static Dictionary<string, string> ReadTexts(ContentFolder files, string language) => ToTexts(files.Merged($"texts/{language}"));

    static Dictionary<string, string> ToTexts(IEnumerable<(string File, JProperty Field)> fields) =>
        fields.ToDictionary(it => it.Field.Name, it => it.Field.Value.Type == JTokenType.String
            ? (string)it.Field.Value!
            : throw new ContentFault(it.File, JsonEntry.LineOf(it.Field), "", it.Field.Name, "should be a text"));

    void FindLanguages(ContentFolder files)
    {
        _files = files;
        foreach (var language in files.FoldersIn("texts"))
            _texts[language] = new(() => language == English ? Texts : ReadTexts(files, language));
        foreach (var language in files.FoldersIn("translations"))
        {
            if (!Translation.Locales.TryGetValue(language, out var locale))
                throw new ContentFault($"translations/{language}", 0, "", "", $"should be named one of {string.Join(", ", Translation.Locales.Keys)}");
            _translations[locale] = new(() => new TranslationReader(files, this, _cityFiles, language).Read());
        }
    }
}
