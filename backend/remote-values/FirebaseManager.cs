using System.Globalization;

namespace Olvix;

/// The settings that can change while the game is out. Each has a default, which holds where the service sends nothing useful.
public static partial class FirebaseManager
{
    const string OverridePrefix = "RemoteConfigOverride_";

    static readonly PerRun<State> Own = new(() => new());

    /// Until the service has been asked, only defaults hold.
    public static bool Initialized => Own.Value.Asked;

    /// All settings that the game knows. Asking for another one is an error.
    public static void Declare(IReadOnlyDictionary<string, string> defaults) => Own.Value.Defaults = defaults;

    public static async Task Init(ContentBackend contentBackend)
    {
        var reply = await contentBackend.SendPostRequest<List<BackendRemoteConfig>>("get_remote_config.php", new Dictionary<string, string>(), insist: true);
        foreach (var setting in reply?.Data ?? [])
            Own.Value.Served[setting.Key] = setting.Value;
        Own.Value.Asked = true;
    }

    public static bool HasRemoteConfigValue(string key) => Texts(key).Length > 0;

    public static string GetRemoteConfigStringValue(string key) => Texts(key).FirstOrDefault("");

    public static bool GetRemoteConfigBoolValue(string key) => Read(key, Flag, false);

    /// A flag counts as 1 or 0. -1 for a key that nobody has declared.
    public static int GetRemoteConfigIntValue(string key) => Read(key, Whole, -1);

    /// -1 for a key that nobody has declared. One that is not `valid` gives way to the default.
    public static float GetRemoteConfigFloatValue(string key, Func<float, bool>? valid = null) =>
        Read<float>(key, text => Decimal(text) is { } number && valid?.Invoke(number) != false ? number : null, -1);

    /// Records, lists and dictionaries, written as JSON. One that is not `valid` gives way to the default.
    public static T? GetRemoteConfigValue<T>(string key, Func<T, bool>? valid = null) where T : class =>
        Read(key, text => Json.Read<T>(text) is var value && valid?.Invoke(value) != false ? value : throw new FormatException("It makes no sense."));

    static T Read<T>(string key, Func<string, T?> read, T missing) where T : struct =>
        Read<object>(key, text => read(text) ?? throw new FormatException($"\"{text}\" is none.")) is T value ? value : missing;

    static T? Read<T>(string key, Func<string, T> read) where T : class
    {
        var texts = Texts(key);
        if (texts.Length == 0 && !Own.Value.Defaults.ContainsKey(key))
            Log.Error($"RemoteConfig does not contain key: {key}");
        foreach (var text in texts)
            try
            {
                return read(text);
            }
            catch (Exception e) when (e is JsonException or FormatException)
            {
                Log.Error($"The setting {key} cannot be read. {e.Message}");
            }
        return null;
    }

    static bool? Flag(string text) =>
        text == "1" || text.Equals("true", StringComparison.OrdinalIgnoreCase) ? true
        : text == "0" || text.Equals("false", StringComparison.OrdinalIgnoreCase) ? false
        : null;

    static int? Whole(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number
        : Flag(text) is { } on ? Convert.ToInt32(on)
        : null;

    static float? Decimal(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// What there is under the key, the strongest first: a developer's own value, that of the service, the default.
    static string[] Texts(string key)
    {
        var own = Own.Value;
        string?[] texts = [Preferences.Device.Text(OverridePrefix + key), own.Served.GetValueOrDefault(key), own.Defaults.GetValueOrDefault(key)];
        return [.. texts.OfType<string>().Where(text => text != "")];
    }

    sealed class State
    {
        public IReadOnlyDictionary<string, string> Defaults { get; set; } = new Dictionary<string, string>();
        public Dictionary<string, string?> Served { get; } = [];
        public bool Asked { get; set; }
    }

    sealed class BackendRemoteConfig
    {
        [JsonProperty("config_key")] public string Key { get; set; } = "";
        [JsonProperty("config_value")] public string? Value { get; set; }
    }
}
