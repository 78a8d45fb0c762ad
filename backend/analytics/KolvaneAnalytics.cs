using System.Globalization;

namespace Olvix;

/// Tells the analytics service what happens in the game. Events are sent and forgotten: one that does not arrive is lost.
public sealed partial class KolvaneAnalytics : ISessionListener
{
    static readonly PerRun<State> Own = new(() => new());

    KolvaneWww? _www;
    KolvanePurchaserState? _purchaserState;
    Func<IReadOnlyDictionary<string, string?>?>? _gameDefaultParametersDelegate;
    string _languageCode = "";
    int _sessionId;

    /// None until the start has asked the service, be there an answer or not.
    public static KolvaneAnalytics? Instance => Own.Value.Instance;

    public static bool Initialized => Instance != null;

    /// Where the purchase under way was begun. No event carries it: what the statistics learn is the purchase's `reason`.
    public static PaymentExtraData? PaymentExtraData => Own.Value.Payment;

    /// The service's own name for the player; empty until it has told it.
    public string? PlayerId { get; private set; }

    /// Until the service says otherwise, the player has never paid.
    public KolvanePurchaserState PurchaserState => _purchaserState ?? new();

    public static void SetPaymentExtraData(PaymentExtraData data) => Own.Value.Payment = data;

    public static void ClearPaymentExtraData() => Own.Value.Payment = null;

    public async Task Init(string languageCode, string apiToken, string secret, CancellationToken token = default)
    {
        _languageCode = languageCode;
        PlayerId = "";
        _www = new(new(null, apiToken, secret, Logging: true, KolvaneWww.ApiUrl));
        await SavePlayer(token);
        Own.Value.Instance = this;
        SessionStarted();
    }

    /// What it gives travels with every event, unless the event has a value of that name.
    public void SetGameDefaultParametersDelegate(Func<IReadOnlyDictionary<string, string?>?>? supplier) => _gameDefaultParametersDelegate = supplier;

    /// Introduces this machine, also for a player who wants no statistics: the service keeps nothing of it.
    public async Task SavePlayer(CancellationToken token = default)
    {
        if (await Post("save_player.php", token, ("locale", KolvaneUtils.PhoneLocale)) is not { } reply || !reply.ContainsKey("success"))
            return;
        if (reply["player_id"]?.ToString() is { Length: > 0 } id)
        {
            PlayerId = id;
            _www?.SetPlayerId(id);
            Log.Info($"Kolvane.PlayerID = {id}");
        }
        GetPurchaserState().Forget();
    }

    /// Asks the service, and keeps the answer as `PurchaserState`.
    public async Task<KolvanePurchaserState?> GetPurchaserState()
    {
        var reply = await Post("get-purchaser-state.php", default, ("locale", KolvaneUtils.PhoneLocale));
        if (reply?["success"] == null || reply["data"] is not { } data)
        {
            Log.Error($"GetPurchaserState returned null or no success. Results: {(reply == null ? "" : Json.Write(reply))}");
            return null;
        }
        try
        {
            return _purchaserState = Json.Read<KolvanePurchaserState>(Json.Write(data));
        }
        catch (JsonException e)
        {
            Log.Error("The purchaser state cannot be read.", e);
            return null;
        }
    }

    public void LogEvent(string eventName, IReadOnlyDictionary<string, string?>? eventParameters = null) => LogEvent(eventName, false, null, eventParameters);

    /// The service takes events in two forms. The game sends plain ones; a datastore event has a second table, for values that are no parameters.
    public void LogEvent(
        string eventName, bool isDatastoreEvent, IReadOnlyDictionary<string, string?>? datastore, IReadOnlyDictionary<string, string?>? parameters)
    {
        var all = WithDefaults(parameters);
        if (isDatastoreEvent)
            Send("log_json_event.php", ("event_json", Json.Write(new Dictionary<string, object> { [eventName] = new { parameters = all, datastore } })));
        else
            Send("log_event.php", ("event_name", eventName), ("event_parameters", Json.Write(all)));
    }

    public void LogRealtimeAdRevenue(string allData) => Send("realtime_ad_revenue.php", ("all_data", allData));

    /// True when the service has deleted what it knew of the player.
    public async Task<bool> RequestAccountDeletion(string gamePlayerId, string? notifyEmail, CancellationToken token = default) =>
        (await Post("request_account_deletion.php", token, ("game_player_id", gamePlayerId), ("notify_email", notifyEmail)))?["success"] switch
        {
            null => false,
            JValue { Value: bool success } => success,
            _ => throw new InvalidCastException("The answer to the deletion is neither yes nor no."),
        };

    public void SetSessionId(int sessionId) => _sessionId = sessionId;

    public void SessionStarted()
    {
        if (Initialized)
            Send("session_started.php");
    }

    public void SessionEnded()
    {
        if (Initialized)
            Send("session_ended.php");
    }

    public void SessionQuit() { }

    Dictionary<string, string> WithDefaults(IReadOnlyDictionary<string, string?>? parameters)
    {
        var all = new Dictionary<string, string>();
        foreach (var (key, value) in parameters?.AsEnumerable() ?? [])
            if (value == null)
                Log.Warning($"LogEvent: {key} has a null value");
            else
                all[key] = value;
        all["language_code"] = _languageCode;
        all["version"] = App.Version;
        all["launch_id"] = _sessionId.ToString(CultureInfo.InvariantCulture);
        foreach (var (key, value) in _gameDefaultParametersDelegate?.Invoke()?.AsEnumerable() ?? [])
            if (value != null)
                all.TryAdd(key, value);
        return all;
    }

    void Send(string path, params (string, string?)[] fields)
    {
        if (PrivacyChoice.Allows(Purposes.Statistics))
            Post(path, default, fields).Forget();
    }

    /// Before the start there is nobody to tell.
    async Task<JObject?> Post(string path, CancellationToken token, params (string Name, string? Value)[] fields)
    {
        var form = KolvaneUtils.GetDefaultParameters();
        foreach (var (name, value) in fields)
            form[name] = value;
        return _www == null ? null : await _www.Post(path, form, token);
    }

    sealed class State
    {
        public KolvaneAnalytics? Instance { get; set; }
        public PaymentExtraData? Payment { get; set; }
    }
}
