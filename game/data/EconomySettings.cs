namespace Wendlow;

/// The settings that say what things are worth.
static class EconomySettings
{
    /// Developers may try another economy.
    public static T? Read<T>(string key) where T : class =>
        FirebaseManager.GetRemoteConfigValue<T>(WendlowUserDataManager.DevEconomy ? key + "Dev" : key);
}
