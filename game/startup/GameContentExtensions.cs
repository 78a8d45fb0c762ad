namespace Wendlow;

public static class GameContentExtensions
{
    /// From now on a text or a remote value that these files do not name is an error.
    public static void UseTextsAndSettings(this GameContent content)
    {
        foreach (var (language, texts) in content.Texts)
            Terms.Add(language, texts);
        Terms.Fallback = "en";
        Terms.Use("en");
        FirebaseManager.Declare(RemoteValues.Texts(content));
    }
}
