namespace Wendlow;

/// The language that this machine plays in. Each folder of texts is one, and names itself and its flag once it is whole.
public static class Languages
{
    const string Key = "Language", Name = "Language/Name";

    /// Of those that she does not play in, only the names and flags are read.
    public static IReadOnlyList<string> Offered(GameContent content)
    {
        foreach (var code in content.OfferedLanguages.Except(Terms.Languages).ToList())
            Terms.Add(code, content.LabelOf(code));
        // The one that she plays in may be a translator's, which has no name yet.
        return [.. Terms.Languages.Where(code => NameOf(code) != Name)];
    }

    public static string NameOf(string code) => Terms.In(code, Name);

    public static Picture? FlagOf(string code) => FlagIconUtils.GetFlagSpriteForCountry(Terms.In(code, "Language/Flag"));

    /// The caller restarts the game, which reads the language's texts.
    public static void Choose(string code)
    {
        Remember(code);
        Terms.Use(code);
    }

    /// For the next start. It may be one that is not offered yet.
    public static void Remember(string code) => Preferences.Device.Set(Key, code);

    /// A language that is `asked` for at the start has texts, but need not be offered. Otherwise a newcomer meets the game in her system's, if it is offered.
    public static void Greet(GameContent content, string system, string? asked = null)
    {
        if (content.Languages.FirstOrDefault(it => it.Equals(asked, StringComparison.OrdinalIgnoreCase)) is { } known)
            Remember(known);
        else if (asked != null)
            Log.Warning($"There are no texts for the language \"{asked}\".");
        // Norwegian has one folder, and systems know two ways to write it.
        if (system is "nb" or "nn")
            system = "no";
        if (Preferences.Device.Text(Key) == null && content.OfferedLanguages.Contains(system))
            Remember(system);
    }

    /// A language may have gone or been damaged since it was chosen. Then she plays in English.
    public static void UseChosen(GameContent content)
    {
        if (Preferences.Device.Text(Key) is not { } code)
            return;
        try
        {
            if (content.Languages.Contains(code))
                content.UseLanguage(code);
            // `Terms.Add` can bring one that has no files.
            else if (Terms.Languages.Contains(code))
                Terms.Use(code);
        }
        catch (ContentFault fault)
        {
            Log.Error(fault.Message);
        }
    }
}
