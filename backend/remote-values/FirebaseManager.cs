namespace Olvix;

/// The settings that can change after the game's release, each in up to five layers (see `Layer`), and the services that come with them.
public static partial class FirebaseManager
{
    static readonly PerRun<State> Own = new(() => new());

    public delegate Task SetStringDelegate(string value);

    public delegate string[]? GetStringArrayDelegate();

    public delegate void MessageReceivedDelegate(object? sender, PushMessage message);

    public static bool Supported => true;

    /// Set before `Init`. Without them the provider's values are missing, and nothing is reported.
    public static IMobileServices? Services
    {
        get => Own.Value.Services;
        set => Own.Value.Services = value;
    }

    public static bool Initialized => Own.Value.Initialized;

    /// The strongest value of each setting, in the order in which they became known.
    public static IReadOnlyDictionary<string, string> RemoteConfig => Own.Value.Settings.Texts;

    /// All settings that the game knows. Asking for another one is an error.
    public static void Declare(IReadOnlyDictionary<string, string> defaults)
    {
        Own.Value.Settings.Put(Layer.Default, defaults);
        Own.Value.IsDeclared = true;
    }

    public static string OverrideKey(string key) => "RemoteConfigOverride_" + key;

    /// Never fails: the game goes on with the values that it has by then.
    public static async Task Init(ContentBackend? contentBackend, SetStringDelegate? setFirebasePushToken = null,
        GetStringArrayDelegate? getFirebasePushTopics = null, MessageReceivedDelegate? messageReceived = null, SetStringDelegate? logABTest = null)
    {
        var own = Own.Value;
        own.SetPushToken = setFirebasePushToken;
        own.GetPushTopics = getFirebasePushTopics;
        own.MessageReceived = messageReceived;
        own.LogABTest = logABTest;
        try
        {
            await GetLocalDefaults();
            await GetBackendDefaults(contentBackend);
            if (Services is not { } services || !await services.CheckAndFixDependencies())
                return;
            services.Events.CollectionEnabled = true;
            services.Events.Consent = ConsentKinds.All;
            own.Initialized = true;
            services.CrashReportsEnabled = true;
            await GetRemoteDefaults(services.RemoteConfig);
            if (OlvixApi.PlayerID is not ("" or DataKeys.Nobody))
                services.SetCrashUserId(OlvixApi.PlayerID);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error($"FirebaseManager Init failed: {e.Message}", e);
        }
    }

    /// Takes over what the provider holds now, and a developer's own values for these settings.
    public static void RefreshRemoteConfig()
    {
        var values = Services?.RemoteConfig.Values ?? new Dictionary<string, string>();
        Own.Value.Settings.Put(Layer.Remote, values);
        foreach (var key in values.Keys)
            Own.Value.Settings.Put(Layer.Override, key, Preferences.Device.Text(OverrideKey(key)));
        TrackABEvents().Forget();
    }

    public static void EnableAutoFetch()
    {
        Log.Info("Enabling Firebase Remote Config auto-fetch");
        if (Services is not { RemoteConfig: var provider })
            return;
        provider.ConfigUpdated -= ConfigUpdateListenerEventHandler;
        provider.ConfigUpdated += ConfigUpdateListenerEventHandler;
    }

    public static void ConfigUpdateListenerEventHandler(object? sender, ConfigUpdate update)
    {
        if (update.Error != null)
        {
            Log.Error($"Error occurred while listening: {update.Error}");
            return;
        }
        Log.Info($"Auto-fetch has received a new config. Updated keys: {string.Join(", ", update.UpdatedKeys)}");
        if (Services is { } services)
            Activate(services.RemoteConfig).Forget();
    }

    /// What the game has declared itself holds over the defaults of the frameworks.
    static async Task GetLocalDefaults()
    {
        foreach (var repo in ReflectionUtils.GetInstancesOfInterfaceType<IFirebaseFieldsRepo>(onlyInExecutingAssembly: true))
            Own.Value.Settings.Put(Layer.Framework, await repo.GetDefaults());
    }

    static async Task GetBackendDefaults(ContentBackend? contentBackend)
    {
        if (contentBackend != null && await BackendRemoteConfig.Ask(contentBackend, insist: true) is { } values)
            Own.Value.Settings.Put(Layer.Served, values);
    }

    static async Task GetRemoteDefaults(IRemoteConfigProvider provider)
    {
        try
        {
            await provider.Fetch(TimeSpan.Zero);
            if (!await provider.Activate())
                Log.Error(provider.LastFetchStatus);
            RefreshRemoteConfig();
            EnableAutoFetch();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error($"Firebase Remote Config initialization failed: {e.Message}", e);
        }
    }

    static async Task Activate(IRemoteConfigProvider provider)
    {
        var fetchTime = provider.FetchTime;
        await provider.Activate();
        Log.Info($"Remote data loaded and ready (last fetch time {fetchTime:u}).");
        RefreshRemoteConfig();
    }

    /// One setting as the content service sends it.
    public sealed class BackendRemoteConfig
    {
        [JsonProperty("config_key")] public string Key { get; set; } = "";
        [JsonProperty("config_value")] public string? Value { get; set; }

        /// All of them, or none without a good answer.
        internal static async Task<Dictionary<string, string>?> Ask(ContentBackend content, bool insist = false)
        {
            if (await content.SendPostRequest<List<BackendRemoteConfig>>("get_remote_config.php", insist: insist) is not { Success: true } reply)
                return null;
            var values = new Dictionary<string, string>();
            foreach (var setting in reply.Data ?? [])
                values[setting.Key] = setting.Value ?? "";
            return values;
        }
    }

    sealed class State
    {
        public bool IsDeclared { get; set; }
        public LayeredSettings Settings { get; } = new();
        public IMobileServices? Services { get; set; }
        public bool Initialized { get; set; }
        public SetStringDelegate? SetPushToken { get; set; }
        public GetStringArrayDelegate? GetPushTopics { get; set; }
        public MessageReceivedDelegate? MessageReceived { get; set; }
        public SetStringDelegate? LogABTest { get; set; }
    }
}
