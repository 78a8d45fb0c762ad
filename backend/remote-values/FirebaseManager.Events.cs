namespace Olvix;

/// Statistics beside the game's own. The game never hears of their failures.
partial class FirebaseManager
{
    public static void LogEvent(string eventName, EventParameter[]? parameters = null)
    {
        if (Initialized)
            Guard.Call(() => Services?.Events.LogEvent(eventName, parameters));
    }

    public static void LogEvent(string eventName, IReadOnlyDictionary<string, string>? parameters) =>
        LogEvent(eventName, parameters?.Select(it => new EventParameter(it.Key, it.Value)).ToArray());

    /// For purchases with money, of which this game has none.
    public static void LogPurchase(string productId, float price, string currency)
    {
        try
        {
            Services?.Events.LogEvent("purchase",
            [
                new("item_category", "In-app purchase"),
                new("item_name", productId),
                new("currency", currency),
                new("price", (double)price),
                new("value", (double)price),
                new("quantity", 1L),
            ]);
        }
        catch (Exception)
        {
            // The purchase has been made all the same.
        }
    }

    public static void SetUserProperty(string? key, string? property)
    {
        if (string.IsNullOrEmpty(key))
            return;
        try
        {
            Services?.Events.SetUserProperty(key, property);
        }
        catch (Exception e)
        {
            Log.Error($"Failed to set user property {key}: {e.Message}");
        }
    }

    /// Hands over the trials that the settings put this player into. The same ones come again with every refresh.
    public static Task TrackABEvents()
    {
        if (Own.Value.LogABTest is not { } logABTest)
            return Task.CompletedTask;
        var last = HasRemoteConfigValue(FirebaseFieldsCommonRepo.MaxLogEventId)
            ? GetRemoteConfigIntValue(FirebaseFieldsCommonRepo.MaxLogEventId)
            : FirebaseFieldsCommonRepo.DefaultMaxLogEventId;
        for (var i = 0; i <= Math.Max(0, last); i++)
        {
            var key = i == 0 ? FirebaseFieldsCommonRepo.LogEvent : FirebaseFieldsCommonRepo.LogEvent + i;
            if (HasRemoteConfigFieldAndIsNotNullOrEmpty(key))
                logABTest(GetRemoteConfigStringValue(key)).Forget();
        }
        return Task.CompletedTask;
    }
}
