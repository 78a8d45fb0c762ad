namespace Wendlow.Content;

/// The served texts in other languages.
partial class GameContent
{
    readonly Dictionary<long, Translation> _translations = [];

    /// The numbers of the languages into which anything is translated.
    public IEnumerable<long> TranslatedLocales => _translations.Keys;

    /// English for every number that has no folder.
    public Translation TranslationFor(long locale) => _translations.GetValueOrDefault(locale, Translation.English);

    void ReadTranslations(ContentFolder files)
    {
        foreach (var language in files.FoldersIn("translations"))
        {
            if (!Translation.Locales.TryGetValue(language, out var locale))
                throw new ContentFault($"translations/{language}", 0, "", "", $"should be named one of {string.Join(", ", Translation.Locales.Keys)}");
            _translations[locale] = new TranslationReader(files, this, _cityFiles, language).Read();
        }
    }
}
