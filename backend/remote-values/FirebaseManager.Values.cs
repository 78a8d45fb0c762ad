using System.Globalization;

namespace Olvix;

/// Reading the settings. A value that is empty, cannot be read or is not `valid` gives way to the next weaker one, in the end to the default.
/// Records and lists are parsed once and shared by all readers: whoever wants to change one makes a copy.
partial class FirebaseManager
{
    public static bool HasRemoteConfigValue(string key) => RemoteConfig.ContainsKey(key);

    public static bool HasRemoteConfigFieldAndIsNotNullOrEmpty(string key) => GetRemoteConfigStringValue(key) != "";

    public static List<string> GetConfigsStartingWith(string prefix) => [.. RemoteConfig.Keys.Where(key => key.StartsWith(prefix, StringComparison.Ordinal))];

    public static string GetRemoteConfigStringValue(string key) => RemoteConfig.GetValueOrDefault(key, "");

    public static bool GetRemoteConfigBoolValue(string key) => Read(key, static (text, _) => Flag(text), false);

    /// A flag counts as 1 or 0. -1 when there is no value at all.
    public static int GetRemoteConfigIntValue(string key, Func<int, bool>? valid = null) =>
        Read(key, static (text, _) => Whole(text) is { } n && n == (int)n ? (int)n : null, -1, valid);

    public static long GetRemoteConfigLongValue(string key) => Read(key, static (text, _) => Whole(text), -1L);

    public static float GetRemoteConfigFloatValue(string key, Func<float, bool>? valid = null) => Read(key, static (text, _) => Decimal(text), -1, valid);

    public static T? GetRemoteConfigValue<T>(string key, Func<T, bool>? valid = null)
    {
        if (HasRemoteConfigValue(key))
            return Read(key, static (text, _) => Json.Read<T>(text), default!, valid);
        Log.Error($"RemoteConfig does not contain key: {key} - {RemoteConfig.Count}");
        return default;
    }

    /// For a record whose members stand each for itself: those that a value leaves out are the default's, not 0.
    public static T? GetRemoteConfigRecord<T>(string key, Func<T, bool>? valid = null) where T : class =>
        Read(key, static (text, usual) => Json.Read<T>(Completed(text, usual)), default!, valid);

    /// A key that nobody has declared is no error here.
    public static List<T>? GetList<T>(string key) => HasRemoteConfigValue(key) ? GetRemoteConfigValue<List<T>>(key) : null;

    public static Dictionary<TKey, TValue>? GetDictionary<TKey, TValue>(string key) where TKey : notnull => GetRemoteConfigValue<Dictionary<TKey, TValue>>(key);

    public static List<object?>? GetList(string key) => GetList<object?>(key);

    public static Dictionary<string, object?>? GetDictionary(string key) => HasRemoteConfigValue(key) ? GetDictionary<string, object?>(key) : null;

    static T Read<T>(string key, Func<string, string?, object?> parse, T missing, Func<T, bool>? valid = null)
    {
        if (Own.Value.Settings.TryRead(key, parse, valid, out var value))
            return value;
        // Not a value that the service has left out, but a slip of ours. Whoever may ask in vain asks `HasRemoteConfigValue` first.
        if (Own.Value.IsDeclared && !HasRemoteConfigValue(key))
            Log.Error($"The remote value \"{key}\" is declared nowhere.");
        return missing;
    }

    static string Completed(string text, string? usual)
    {
        if (string.IsNullOrEmpty(usual) || Json.Tree(usual) is not JObject members || Json.Tree(text) is not JObject given)
            return text;
        members.Merge(given, new() { MergeArrayHandling = MergeArrayHandling.Replace });
        return Json.Write(members);
    }

    static bool? Flag(string text) =>
        text == "1" || text.Equals("true", StringComparison.OrdinalIgnoreCase) ? true
        : text == "0" || text.Equals("false", StringComparison.OrdinalIgnoreCase) ? false
        : null;

    static long? Whole(string text) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number
        : Flag(text) is { } on ? Convert.ToInt64(on)
        : null;

    static float? Decimal(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : Whole(text);
}
