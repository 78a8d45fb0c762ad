using System.Globalization;

namespace Engine;

/// The texts of the game by key, in the language that the player chose.
public static class Terms
{
    static readonly PerRun<Tables> Own = new(() => new());

    /// The languages that have texts, by code.
    public static IReadOnlyCollection<string> Languages => Own.Value.Texts.Keys;

    /// The code of the language in use; empty until there is one.
    public static string Language => Own.Value.Language;

    /// The language that stands in for what another one lacks.
    public static string Fallback { get => Own.Value.Fallback; set => Own.Value.Fallback = value; }

    /// The name of the language in use, such as "English".
    public static string ActiveLanguage => Language == "" ? "" : CultureInfo.GetCultureInfo(Language).EnglishName;

    /// How the language in use writes numbers and dates; American until there is one.
    public static CultureInfo Culture => CultureInfo.GetCultureInfo(GameLoop.Exists && Language != "" ? Language : "en-US");

    /// Adds texts to a language; the later of two for the same key holds.
    public static void Add(string language, IEnumerable<KeyValuePair<string, string>> texts)
    {
        if (!Own.Value.Texts.TryGetValue(language, out var known))
            Own.Value.Texts[language] = known = [];
        foreach (var (key, text) in texts)
            known[key] = text;
    }

    public static void Use(string language)
    {
        Own.Value.Language = language;
        // The default of all threads: what is set for this one alone is forgotten when the method that is running now ends. The service keeps its own.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo(language);
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.GetCultureInfo(language);
    }

    public static bool Has(string key) => Find(key) != null;

    /// The text of a key. One that is missing is an error, and shows as its key. `values` fill placeholders of the form {[name]}.
    public static string Get(string key, params ReadOnlySpan<(string Name, string Value)> values)
    {
        if (Language != "" && key != "" && !Has(key))
            Log.Error($"There is no text \"{key}\".");
        return OrText(key, values);
    }

    /// For what may be a key or the words themselves, such as a name that the service sends.
    public static string OrText(string keyOrText, params ReadOnlySpan<(string Name, string Value)> values)
    {
        var text = Find(keyOrText) ?? keyOrText;
        foreach (var (name, value) in values)
            text = text.Replace($"{{[{name}]}}", OrText(value));
        return text;
    }

    /// The text of a key with {0}, {1} and so on filled in, which is how new texts take their values.
    public static string Format(string key, params ReadOnlySpan<object?> values) => string.Format(Get(key), values);

    public static string In(string language, string key) => Find(key, language) ?? key;

    static string? Find(string key) => Find(key, Language) ?? Find(key, Fallback);

    /// Names that the service leaves out arrive as null, whatever their type says.
    static string? Find(string key, string language) =>
        key != null && Own.Value.Texts.TryGetValue(language, out var texts) && texts.TryGetValue(key, out var text) && text != "" ? text : null;

    sealed class Tables
    {
        public Dictionary<string, Dictionary<string, string>> Texts { get; } = [];
        public string Language { get; set; } = "";
        public string Fallback { get; set; } = "";
    }
}
