namespace Wendlow;

public static class GameContentExtensions
{
    /// From now on a text or a remote value that these files do not name is an error.
    public static void UseTextsAndSettings(this GameContent content)
    {
        Terms.Add(GameContent.English, content.Texts);
        Terms.Fallback = GameContent.English;
        Terms.Use(GameContent.English);
        FirebaseManager.Declare(RemoteValues.Texts(content));
    }

    /// Reads all of the language first, so that a mistake in its files leaves the game as it was.
    public static void UseLanguage(this GameContent content, string language)
    {
        _ = content.TranslationFor(language);
        Terms.Add(language, content.TextsOf(language));
        Terms.Use(language);
    }

    public static string Translate(this GameContent content, object record, string english) => content.TranslationFor(Terms.Language).Of(record, english);

    /// A city, landmark or job that a mate has named in English. Any other name stays as it is.
    public static string? TranslateName(this GameContent content, string? name)
    {
        var record = content.Cities.FirstOrDefault(it => it.Name == name)
            ?? content.Cities.SelectMany(it => it.Landmarks).FirstOrDefault(it => it.Name == name)
            ?? (object?)content.Cities.SelectMany(it => it.Jobs).FirstOrDefault(it => it.Name == name);
        return record == null ? name : content.Translate(record, name!);
    }
}
