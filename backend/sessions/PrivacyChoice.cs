namespace Olvix;

/// What the player lets the game report from this machine. The start asks her before anything is reported.
public static class PrivacyChoice
{
    const string Key = "RefusedPurposes";

    public static bool IsMade => Preferences.Device.Has(Key);

    /// No answer is a no.
    public static bool Allows(Purposes purpose) => IsMade && ((Purposes)Preferences.Device.Int(Key) & purpose) == Purposes.None;

    public static void Make(Purposes allowed) => Preferences.Device.Set(Key, (int)(Purposes.All & ~allowed));

    public static void Forget() => Preferences.Device.Remove(Key);
}

[Flags]
public enum Purposes
{
    None = 0,
    Statistics = 1,
    Attribution = 2,
    All = Statistics | Attribution,
}
