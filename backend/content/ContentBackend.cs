namespace Olvix;

/// One host of the content services: cities, questions, settings, and helpers such as the newsletter.
public sealed class ContentBackend(string apiHost, string? token = null, string? secret = null, int timeout = 15, bool encryptionEnabled = false)
{
    static readonly PerRun<byte[]> OwnKey = new(() => []);

    /// Seals what travels to encrypted hosts; all of them have the same. The answers of our service are not sealed.
    public static byte[] Key
    {
        get => OwnKey.Value;
        set => OwnKey.Value = value;
    }

    public string ApiHost { get; } = Wire.WithSlash(apiHost);

    /// What a host wants to see besides, when requests are encrypted.
    public string? Token => token;
    public string? Secret => secret;

    /// How many seconds an attempt may take.
    public int Timeout => timeout;

    /// An encrypted host takes any record, a plain one only a dictionary of strings.
    public bool EncryptionEnabled => encryptionEnabled;

    /// To a plain host `dataObject` must be a dictionary of strings: of anything else it gets an empty form, and no error says so.
    /// None when no answer came that can be read. Only who cannot go on without one insists, and waits as long as the service is away.
    public async Task<ContentBackendResult<T>?> SendPostRequest<T>(string endpoint, object? dataObject = null, bool insist = false)
    {
        var request = Build<T>(endpoint, dataObject);
        await request.SendPost(EncryptionEnabled, insist);
        return request.ResponseData;
    }

    /// `dataObject` plays no part: a GET has no body.
    public async Task<ContentBackendResult<T>?> SendGetRequest<T>(string endpoint, object? dataObject = null)
    {
        var request = Build<T>(endpoint, dataObject);
        await request.SendGet(EncryptionEnabled);
        return request.ResponseData;
    }

    ContentBackendRequest<T> Build<T>(string endpoint, object? dataObject)
    {
        var request = ContentBackendRequest<T>.BuildBaseRequest(ApiHost + endpoint);
        request.Parameters = dataObject;
        if (EncryptionEnabled)
            request.SetTokenAndSecret(Token, Secret);
        request.Timeout = Timeout;
        return request;
    }
}
