using System.Text;

namespace Olvix;

/// A request on its way to a content service: written anew for each attempt, and able to open its answer.
public sealed class ContentBackendRequest<T>
{
    readonly byte[] _key = ContentBackend.Key;

    public string Url { get; set; } = "";

    public ContentBackendResult<T>? ResponseData { get; private set; }

    public WebCall? WebRequest { get; private set; }

    /// What a POST sends; a GET has no body. Without encryption only a dictionary of strings is sent, and anything else becomes an empty form.
    public object? Parameters { get; set; }
    public string? Token { get; private set; }
    public string? Secret { get; private set; }
    public int Timeout { get; set; }

    /// The initialization vector of the latest attempt, and of the answer to it.
    public byte[] EncryptionSalt { get; private set; } = [];

    public static ContentBackendRequest<T> BuildBaseRequest(string url) => new() { Url = url };

    public void SetTokenAndSecret(string? token, string? secret)
    {
        Token = token;
        Secret = secret;
    }

    /// Without an answer it asks once more, and with `insist` until there is one.
    public async Task SendPost(bool encryption, bool insist = false)
    {
        var pack = Packer("POST", encryption);
        Read(await (insist ? Exchange.Insist(pack) : Exchange.AskTwice(pack)), Open);
    }

    /// With `retry` this counts as the second attempt, and there is no other. The answer is never encrypted.
    public async Task SendGet(bool encryption, bool retry = false) =>
        Read(await Exchange.AskTwice(Packer("GET", encryption), retry: retry), Unpack);

    /// The parameters are written down here and now, since attempts are packed beside the main thread.
    Func<WebCall> Packer(string method, bool encryption)
    {
        var text = encryption ? Json.Write(Parameters) : FormText.Write(Parameters as IEnumerable<KeyValuePair<string, string>> ?? []);
        return () => CreateRequest(method, encryption, text);
    }

    WebCall CreateRequest(string method, bool encryption, string text)
    {
        EncryptionSalt = Encryption.SecuredRandom();
        return WebRequest = new(Url)
        {
            Method = method,
            Seconds = Timeout,
            Headers =
            [
                // This header speaks of what is sealed inside: the body itself is not packed.
                .. encryption ? new[] { ("Content-Encoding", "gzip") } : [],
                ("Accept-Encoding", "gzip"),
                ("Content-Type", encryption ? "application/octet-stream" : FormText.ContentType),
                ("User-Agent", Wire.UserAgent),
                ("payload-session", Convert.ToBase64String(EncryptionSalt)),
                Wire.Coded("Ravov-Version", App.Version),
                Wire.Coded("Ravov-App", App.Id),
                .. Wire.CodedIfAny("Ravov-Token", Token),
                .. Wire.CodedIfAny("Ravov-Secret", Secret),
                ("Ravov-V2", "True"),
            ],
            Body = method == "GET" ? null : Encoding.UTF8.GetBytes(encryption ? FormText.Escape(Encryption.Seal(text, _key, EncryptionSalt)) : text),
        };
    }

    void Read(WebReply reply, Func<WebReply, byte[]> open)
    {
        if (!reply.Ok)
            return;
        try
        {
            var text = Encoding.UTF8.GetString(open(reply));
            if (text == "")
                Log.Error($"Response was empty from {Url}");
            else
                ResponseData = Json.Read<ContentBackendResult<T>>(text);
        }
        catch (Exception e)
        {
            Log.Error($"The answer from {Url} cannot be read.", e);
        }
    }

    byte[] Open(WebReply reply)
    {
        var body = Unpack(reply);
        return reply.IsEncrypted() ? Encryption.DecryptString(Encoding.UTF8.GetString(body), _key, EncryptionSalt) : body;
    }

    byte[] Unpack(WebReply reply)
    {
        if (!reply.IsGzipped())
            return reply.Body;
        try
        {
            return Encryption.ReadCompressedDataWithGzip(reply.Body);
        }
        catch (InvalidDataException)
        {
            Log.Warning($"Failed to decompress gzip response from {Url}. It was probably gzipped on edge location.");
            return reply.Body;
        }
    }
}
