using System.Globalization;

namespace Olvix;

/// The player-data service: it knows who plays here and what time it is, and answers questions about players.
public static partial class OlvixApi
{
    const string Placeholder = "pass-this-via-init";

    static readonly PerRun<State> Own = new(() => new());

    /// The signatures of the present second. They outlast a restart of the game, which may ask the same again.
    static readonly PerLoop<Signatures> Signed = new(() => new());

    /// The characters of the secret are the key material, not the bytes that they spell. Set before `Init`, like the salts.
    public static byte[] ApiSecret
    {
        get => Own.Value.ApiSecret;
        set => Own.Value.ApiSecret = value;
    }

    public static (string First, string Second) SigningSalts
    {
        get => Own.Value.SigningSalts;
        set => Own.Value.SigningSalts = value;
    }

    public static string ApiHost => Own.Value.ApiHost;
    public static string ApiBase => Own.Value.ApiBase;
    public static string ApplicationKey => Own.Value.ApplicationKey;

    public static Type? ApplicationPlayerClass => Own.Value.PlayerClass;

    /// How many seconds an attempt may take.
    public static int Timeout => Own.Value.Timeout;

    /// The start is over, and the player's document is there.
    public static bool Initialized => Own.Value.Initialized;

    /// The service has let this installation in.
    public static bool Online => Own.Value.Online;

    /// Ends with the player's document loaded. Waits as long as the service is away; fails when it refuses, and may then be called again.
    public static async Task Init<T>(string apiHost, string apiBase, string applicationKey, int timeout = 15, UserStartupSocialInfo? socialStartupInfo = null)
        where T : BaseUserData, new()
    {
        var own = Own.Value;
        own.Timeout = timeout;
        own.ApiHost = Wire.WithSlash(apiHost);
        own.ApiBase = Wire.WithSlash(apiBase);
        own.ApplicationKey = applicationKey;
        own.PlayerClass = typeof(T);
        own.Online = await InitUserInfo(socialStartupInfo);
        Preferences.UsePlayer(PlayerID);
        await Task.WhenAll(StartClock(), UserDataManager<T>.Init());
        own.Initialized = UserDataManager<T>.Initialized;
    }

    /// The answer as the service gave it, also a refusal. Without any answer this fails.
    public static async Task<OlvixApiHttpResponse<T>> SendRequest<T>(Request<T> request, CancellationToken token = default)
    {
        SignRequest(request);
        var reply = await new OlvixApiHttpRequest<T>(request).SendRequest(token) ?? throw new ServiceException($"There is no answer from {request.Url}.");
        if (reply.Success)
            reply.Store();
        return reply;
    }

    /// No two requests have the same signature: the service would take the second for a repeat of the first, and change nothing.
    public static void SignRequest<T>(Request<T> request)
    {
        var json = request.SignedJson = request.JsonData;
        var endpoint = request.Url[(request.Url.LastIndexOf('/') + 1)..];
        // The computer's local time, or a little later. The service does not judge it: it only belongs to what is signed.
        var second = (long)(DateTime.Now - DateTime.UnixEpoch).TotalSeconds;
        var signed = Signed.Value;
        if (second > signed.LastSecond)
            signed.Tokens.Clear();
        do
        {
            signed.LastSecond = Math.Max(signed.LastSecond, second);
            request.Timestamp = second++.ToString(CultureInfo.InvariantCulture);
            request.Token = Digest.Sha1(SigningSalts.First + App.Version + endpoint + request.ApplicationKey + SigningSalts.Second
                + request.DataKey + (json == Request<T>.NoData ? "" : json) + request.Timestamp);
        }
        while (!signed.Tokens.Add(request.Token));
    }

    /// None when the service refuses.
    public static async Task<List<T>?> Find<T>(FindQuery q) =>
        await SendRequest(Using("POST", Request<FindResults<T>>.BuildFind(q))) is { Success: true } reply ? reply.Data?.Items : null;

    internal static string UrlOf(string endpoint) => ApiHost + ApiBase + endpoint;

    /// Those that a request of this second could repeat.
    sealed class Signatures
    {
        public long LastSecond { get; set; }
        public HashSet<string> Tokens { get; } = [];
    }

    sealed class State
    {
        public byte[] ApiSecret { get; set; } = [];
        public (string, string) SigningSalts { get; set; } = ("", "");
        public string ApiHost { get; set; } = Placeholder;
        public string ApiBase { get; set; } = $"/{Placeholder}/";
        public string ApplicationKey { get; set; } = Placeholder;
        public Type? PlayerClass { get; set; }
        public int Timeout { get; set; } = 15;
        public bool Initialized { get; set; }
        public bool Online { get; set; }
        public int StartRefusal { get; set; }
        public OlvixApiUserInfo? UserInfo { get; set; }
        public (DateTime Time, double FetchedAt)? Clock { get; set; }
    }
}
