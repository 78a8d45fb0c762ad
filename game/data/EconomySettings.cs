namespace Wendlow;

/// The settings that say what things are worth.
static class EconomySettings
{
    /// Developers may try another economy.
    public static T Read<T>(string key) where T : class =>
        FirebaseManager.GetRemoteConfigValue<T>(WendlowUserDataManager.Data.UseDevEconomy ? key + "Dev" : key)
            ?? throw new InvalidDataException($"The setting {key} is missing.");

    /// How much more things are worth in the city that the player reached after so many others. The last scale serves for all behind it.
    public static float Scale(string key, int unlockOrder) => Read<List<float>>(key) is var scales ? scales[Math.Min(unlockOrder, scales.Count - 1)] : 0;
}
