namespace Wendlow;

partial class WendlowUserData
{
    /// When the periods began whose results wait, by the keys of their events.
    public Dictionary<string, long> WaitingPeriods { get; set; } = [];
}

/// The start of a period whose result waits. It lies in the player's document, so the save that takes it out also holds the payment.
public readonly record struct StoredTimestamp(string Key)
{
    /// Earlier versions kept it among her preferences.
    public long? Value => WendlowUserDataManager.Data.WaitingPeriods.TryGetValue(Key, out var start) ? start : Preferences.Player.Long(Key);

    public void Set(long timestamp)
    {
        WendlowUserDataManager.Data.WaitingPeriods[Key] = timestamp;
        WendlowUserDataManager.SetDirty().Forget();
    }

    public void Clear()
    {
        Preferences.Player.Remove(Key);
        if (WendlowUserDataManager.Data.WaitingPeriods.Remove(Key))
            WendlowUserDataManager.SetDirty().Forget();
    }
}
