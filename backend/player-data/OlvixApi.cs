using System.Diagnostics.CodeAnalysis;

namespace Olvix;

/// The player-data service: it knows who plays here and what time it is, and answers questions about players.
public static class OlvixApi
{
    const string Nobody = "N/A";

    static readonly PerRun<State> Own = new(() => new());

    /// Whoever plays. Others know her by the same id, so it tells which of them is "me".
    [AllowNull]
    public static string PlayerID
    {
        get => Stored("player") ?? Nobody;
        internal set => Store("player", value);
    }

    /// This copy of the game on this machine. The service remembers who plays with it.
    public static string InstallationID
    {
        get => Stored("installation") ?? "";
        private set => Store("installation", value);
    }

    /// What time it is for everything that has a beginning or an end, in UTC. The player cannot change it by setting the computer's clock.
    public static DateTime AssumedBackendTime =>
        Own.Value.Time is var (time, fetchedAt) ? time.AddSeconds(Game.RealTime - fetchedAt) : DateTime.UtcNow;

    /// Finds out who plays and what time it is, and loads the player's document. As long as the service is silent this takes; it fails when
    /// the service refuses, and may then be called again.
    public static async Task Init<T>(OlvixApiSettings settings) where T : BaseUserData, new()
    {
        Own.Value.Settings = settings;
        await InitUserInfo();
        Preferences.UsePlayer(PlayerID);
        await Task.WhenAll(GetBackendTime(insist: true), UserDataManager<T>.Init());
        App.Woke -= SetClock;
        App.Woke += SetClock;
    }

    /// The answer as the service gave it, also a refusal. Without any answer this fails.
    public static async Task<OlvixApiHttpResponse<T>> SendRequest<T>(Request<T> request, CancellationToken token = default)
    {
        var settings = Own.Value.Settings ?? throw new InvalidOperationException("Nobody has said yet where the player-data service is.");
        var call = new SignedCall(settings, request.Data == null ? "GET" : "POST", request.Endpoint, request.DataKey, Write(request.Data));
        var reply = await Exchange.Ask(call.Pack, request.Insist, token);
        if (!reply.Ok)
            throw new ServiceException($"\"{request.Endpoint}\" got no answer: {reply.Error}");
        try
        {
            return Json.ReadWhatFits<OlvixApiHttpResponse<T>>(call.Open(reply), skipped =>
                    Log.Error($"JSON Error from {request.Endpoint}: {skipped.Path}/{skipped.Member}/{skipped.Error.Message}"))
                ?? throw new ServiceException($"\"{request.Endpoint}\" got an empty answer.");
        }
        catch (Exception e) when (e is JsonException or InvalidDataException)
        {
            throw new ServiceException($"The answer to \"{request.Endpoint}\" cannot be read: {e.Message}");
        }
    }

    /// None when the service refuses.
    public static async Task<List<T>?> Find<T>(FindQuery query) => (await SendRequest(new Request<FindResults<T>>("find", query))).Data?.Items;

    static async Task InitUserInfo()
    {
        var info = new OlvixApiUserInfo
        {
            Platform = KolvaneUtils.Platform,
            DeviceId = $"{KolvaneUtils.DeviceId}_{KolvaneUtils.AdvertisingIdentifier}",
            Version = App.Version,
            Locale = KolvaneUtils.PhoneLocale,
            Device = Environment.OSVersion.ToString(),
        };
        var reply = await SendRequest(new Request<OlvixApiUserInfo>("startup", info) { DataKey = InstallationID, Insist = true });
        if (reply is not { Success: true, Id: { Length: > 0 } installation, Data.PlayerKey: { Length: > 0 } player })
            throw new ServiceException($"The service does not let us in: refusal {reply.Code}.");
        InstallationID = installation;
        PlayerID = player;
        // Losing these means losing the player.
        Preferences.Device.Save();
    }

    static void SetClock() => AskAfterSleep().Forget();

    static async Task AskAfterSleep()
    {
        try
        {
            await GetBackendTime();
        }
        catch (ServiceException)
        {
            // Our counter stood still, so the computer's clock is nearer.
            Own.Value.Time = null;
        }
    }

    static async Task GetBackendTime(bool insist = false)
    {
        var reply = await SendRequest(new Request<TimeResult>("time") { Insist = insist });
        if (reply is { Success: true, Data: { } time })
            Own.Value.Time = (DateTime.UnixEpoch.AddSeconds(time.TimeUtc), Game.RealTime);
    }

    static string Write(object? data)
    {
        if (data is null or JRaw)
            return data?.ToString() ?? "null";
        var members = JObject.FromObject(data);
        // An id never travels inside the record that it names.
        members.Remove("_id");
        return Json.Write(members);
    }

    static string? Stored(string word) => Preferences.Device.Text(KeyOf(word));

    static void Store(string word, string? id) => Preferences.Device.Set(KeyOf(word), id);

    static string KeyOf(string word) => "q_" + Digest.Sha1(App.Id + word, upper: true);

    sealed class State
    {
        public OlvixApiSettings? Settings { get; set; }
        public (DateTime Time, double FetchedAt)? Time { get; set; }
    }

    sealed class TimeResult
    {
        public long TimeUtc { get; set; }
    }

    sealed class OlvixApiUserInfo
    {
        public string? Platform { get; set; }
        public string? DeviceId { get; set; }
        public string? Version { get; set; }
        public string? Locale { get; set; }
        public string? Device { get; set; }
        public string? PlayerKey { get; set; }
        public object? SocialStartupInfo { get; set; }
    }
}
