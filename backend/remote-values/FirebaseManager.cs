using System.Globalization;

namespace Olvix;

/// The settings that can change while the game is out. Each has a default, which holds where the service sends nothing useful.
public static partial class FirebaseManager
{
    const string OverridePrefix = "RemoteConfigOverride_";

    static readonly PerRun<State> Own = new(() => new());

    /// Until the service has been asked, only defaults hold.
    public static bool Initialized => Own.Value.Asked;

    /// `defaults` are all settings that the game knows.
    public static async Task Init(ContentBackend contentBackend, IReadOnlyDictionary<string, string> defaults)
    {
        Own.Value.Defaults = defaults;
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

    /// -1 for a key that nobody has declared.
    public static float GetRemoteConfigFloatValue(string key) => Read(key, Decimal, -1);

    /// Records, lists and dictionaries, written as JSON.
    public static T? GetRemoteConfigValue<T>(string key) where T : class => Read(key, Json.Read<T>);

    static T Read<T>(string key, Func<string, T?> read, T missing) where T : struct =>
        Read<object>(key, text => read(text) ?? throw new FormatException($"\"{text}\" is none.")) is T value ? value : missing;

    static T? Read<T>(string key, Func<string, T> read) where T : class
    {
        var texts = Texts(key);
        if (texts.Length == 0)
            Log.Warning($"RemoteConfig does not contain key: {key}");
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
