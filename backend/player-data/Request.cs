namespace Olvix;

/// One question to the player-data service; T is what the answer carries. The builders of `OlvixApi` make the usual ones.
public sealed class Request<T>
{
    internal const string NoData = "null";

    public string Url { get; set; } = "";

    public string Method { get; set; } = "";

    public Dictionary<string, string> Headers { get; } = [];

    public string ApplicationKey { get; set; } = "";
    public string Timestamp { get; set; } = "";
    public string Version { get; set; } = "";
    public string Token { get; set; } = "";

    /// No request sends these two: the start-up call tells the service both in its record.
    public string? Platform { get; set; }
    public string? Locale { get; set; }

    /// Id of the one record that is read or changed, if there is one.
    public string? DataKey { get; set; }

    /// A record, or its finished text as a `JRaw`.
    public object? Data { get; set; }

    /// Merged over `Data`.
    public object? ExtraData { get; set; }

    /// The vector of the body that was made last, and of the answer to it.
    public byte[] EncryptionSalt { get; private set; } = [];

    /// The caller gets on only with an answer, so failures are waited out.
    public bool Insist { get; set; }

    public string JsonData
    {
        get
        {
            if (Data is JRaw text && ExtraData == null)
                return text.ToString();
            if ((Data ?? ExtraData) is not { } record)
                return NoData;
            var members = Members(record);
            if (Data != null && ExtraData != null)
                members.Merge(Members(ExtraData), new() { MergeArrayHandling = MergeArrayHandling.Union });
            // An id never travels inside the record that it names.
            members.Remove("_id");
            return Json.Write(members);
        }
    }

    /// A new text at each reading, since each is sealed with a vector of its own.
    public string EncryptedData
    {
        get
        {
            EncryptionSalt = Encryption.SecuredRandom();
            return Encryption.Seal(SignedJson ?? JsonData, Secret, EncryptionSalt);
        }
    }

    /// The text that was signed. The records may change before the second attempt, the text must not.
    internal string? SignedJson { get; set; }

    /// Kept here, because bodies are made beside the main thread.
    internal byte[] Secret { get; } = OlvixApi.ApiSecret;

    /// Reads the record that T's data key names. None when T declares no endpoint.
    public static Request<T>? Build(string? endpoint) =>
        ApiAttribute.EndpointOf(typeof(T)) is { } own ? To(Given(endpoint) ?? own, null, DataKeys.Get(own)) : Missing(typeof(T));

    public static Request<T>? Build(object o) => Build(o, null, null);

    /// None when there is no endpoint, neither given nor declared.
    public static Request<T>? Build(object o, string? endpoint, string? customKey)
    {
        var own = ApiAttribute.EndpointOf(o.GetType());
        return (Given(endpoint) ?? own) is { } word ? To(word, o, Given(customKey) ?? DataKeys.Get(own ?? word)) : Missing(o.GetType());
    }

    public static Request<T> BuildBaseRequest(string endpoint) => To(endpoint, null, DataKeys.Get(endpoint));

    public static Request<T> BuildFind(FindQuery o) => To("find", o, DataKeys.Get("find"));

    /// This one and the next change a list in the record whose id `DataKeys` has for them. For any other there is `OlvixApi.BuildCustomSaveRequest`.
    public static Request<T> BuildPush(PushQuery o) => To("push", o, DataKeys.Get("push"));

    public static Request<T> BuildPull(PullQuery o) => To("pull", o, DataKeys.Get("pull"));

    static Request<T> To(string endpoint, object? data, string? dataKey) => new()
    {
        Url = OlvixApi.UrlOf(endpoint),
        ApplicationKey = OlvixApi.ApplicationKey,
        Version = App.Version,
        DataKey = dataKey,
        Data = data,
    };

    static Request<T>? Missing(Type type)
    {
        Log.Error($"Missing ApiAttribute on type {type.FullName}");
        return null;
    }

    static string? Given(string? text) => string.IsNullOrEmpty(text) ? null : text;

    static JObject Members(object record) => record is JRaw text ? (JObject)Json.Tree(text.ToString()) : JObject.FromObject(record);
}
