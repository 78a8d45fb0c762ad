namespace Wendlow;

/// The settings that say what things are worth.
static class EconomySettings
{
    /// A developer who tries another economy gets the setting whose key ends in "Dev".
    public static T? Read<T>(string key) where T : class =>
        FirebaseManager.GetRemoteConfigValue<T>(WendlowUserDataManager.DevEconomy ? key + "Dev" : key);
}
