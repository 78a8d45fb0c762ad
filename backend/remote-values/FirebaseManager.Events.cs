using System.Globalization;

namespace Olvix;

/// Events for statistics that somebody else would keep. On a computer nobody does, so they end in the log.
public static partial class FirebaseManager
{
    const string Trial = "log_event";

    public static void LogEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        if (Initialized)
            Log.Info($"{eventName} {Json.Write(parameters ?? new Dictionary<string, string>())}", "Event");
    }

    public static void LogPurchase(string productId, float price, string currency) => LogEvent("purchase", new Dictionary<string, string>
    {
        ["item_category"] = "In-app purchase",
        ["item_name"] = productId,
        ["currency"] = currency,
        ["price"] = price.ToString(CultureInfo.InvariantCulture),
        ["value"] = price.ToString(CultureInfo.InvariantCulture),
        ["quantity"] = "1",
    });

    /// Hands over the trials that the settings put this player into.
    public static void TrackABEvents(Action<string> logABTest)
    {
        var last = HasRemoteConfigValue("max_log_event_id") ? GetRemoteConfigIntValue("max_log_event_id") : 5;
        for (var i = 0; i <= Math.Max(0, last); i++)
            if (GetRemoteConfigStringValue(i == 0 ? Trial : Trial + i) is not "" and var trial)
                logABTest(trial);
    }
}
