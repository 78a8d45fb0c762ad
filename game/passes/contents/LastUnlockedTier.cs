namespace Wendlow;

/// The highest tier that a pass has shown her as reached. Each pass has a mark of its own.
public static class LastUnlockedTier
{
    const string Key = "LastUnlockedPassTier";

    /// -1 before the first tier.
    public static int Of(string passTypeName) => Preferences.Player.Int(KeyOf(passTypeName), -1);

    public static void Set(string passTypeName, int tier)
    {
        Preferences.Player.Set(KeyOf(passTypeName), tier);
        Preferences.Player.Save();
    }

    static string KeyOf(string passTypeName) => passTypeName == TravelPassEventContent.StoredName ? Key : Key + passTypeName;
}
