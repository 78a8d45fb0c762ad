using System.Globalization;

namespace Wendlow;

/// The start of a period, kept in her preferences as decimal text. Every change is saved at once.
public readonly record struct StoredTimestamp(string Key)
{
    /// None when nothing is stored, or no number.
    public long? Value => Preferences.Player.Long(Key);

    public void Set(long timestamp)
    {
        Preferences.Player.Set(Key, timestamp.ToString(CultureInfo.InvariantCulture));
        Preferences.Player.Save();
    }

    public void Clear()
    {
        if (!Preferences.Player.Has(Key))
            return;
        Preferences.Player.Remove(Key);
        Preferences.Player.Save();
    }
}
