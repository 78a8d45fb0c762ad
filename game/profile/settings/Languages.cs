namespace Wendlow;

/// The language that this machine plays in. Each folder of texts is one, and names itself and its flag.
public static class Languages
{
    const string Key = "Language";

    public static string NameOf(string code) => Terms.In(code, "Language/Name");

    public static Picture? FlagOf(string code) => FlagIconUtils.GetFlagSpriteForCountry(Terms.In(code, "Language/Flag"));

    public static void Choose(string code)
    {
        Preferences.Device.Set(Key, code);
        Terms.Use(code);
    }

    /// A language may have gone since it was chosen.
    public static void UseChosen()
    {
        if (Preferences.Device.Text(Key) is { } code && Terms.Languages.Contains(code))
            Terms.Use(code);
    }
}
