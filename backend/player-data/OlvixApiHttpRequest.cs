using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Serialization;

namespace Olvix;

/// A signed question on its way to the player-data service: closed anew for each attempt, and able to open its answer.
public sealed class OlvixApiHttpRequest<T>(Request<T> request)
{
    readonly int _timeout = OlvixApi.Timeout;

    public Request<T> Request => request;

    public WebCall? WebRequest { get; set; }

    public WebCall CreateRequest()
    {
        // Also a question without a body needs its vector, for the answer.
        var body = request.EncryptedData;
        return WebRequest = new(request.Url)
        {
            Method = request.Method,
            Seconds = _timeout,
            Headers =
            [
                ("Content-Encoding", "gzip"),
                ("Accept-Encoding", "gzip"),
                ("Content-Type", "application/octet-stream"),
                ("User-Agent", Wire.UserAgent),
                ("payload-session", Convert.ToBase64String(request.EncryptionSalt)),
                Wire.Coded("Ravov-Version", request.Version),
                Wire.Coded("Ravov-App", request.ApplicationKey),
                Wire.Coded("Ravov-Timestamp", request.Timestamp),
                Wire.Coded("Ravov-Token", request.Token),
                .. Wire.CodedIfAny("Ravov", request.DataKey),
                .. request.Headers.Select(it => (it.Key, it.Value)),
            ],
            Body = request.Method == "GET" ? null : Encoding.UTF8.GetBytes(body),
        };
    }

    /// None when both attempts have failed or the answer is empty.
    public async Task<OlvixApiHttpResponse<T>?> SendRequest(CancellationToken token = default)
    {
        var reply = await (request.Insist ? Exchange.Insist(CreateRequest, token) : Exchange.AskTwice(CreateRequest, token));
        try
        {
            return reply.Ok ? Json.ReadWhatFits<OlvixApiHttpResponse<T>>(Open(reply), HandleDeserializationError) : null;
        }
        catch (Exception e) when (e is JsonException or InvalidDataException)
        {
            throw new ServiceException($"The answer from {request.Url} cannot be read: {e.Message}");
        }
    }

    /// A member that does not fit is left out, the rest is read.
    public void HandleDeserializationError(ErrorContext error)
    {
        Log.Error($"JSON Error from {request.Url}: {error.Path}/{error.Member}/{error.Error.Message}");
        error.Handled = true;
    }

    string Open(WebReply reply)
    {
        var text = Encoding.UTF8.GetString(reply.IsGzipped() ? Encryption.ReadCompressedDataWithGzip(reply.Body) : reply.Body);
        try
        {
            var json = reply.IsEncrypted() ? Encryption.DecryptString(text, request.Secret, request.EncryptionSalt) : Convert.FromBase64String(text);
            return Encoding.UTF8.GetString(json);
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            // The text itself would tell more, but may hold the tokens of an account.
            Log.Error($"Failed to decrypt response of {text.Length} characters: {e.Message}");
            return text;
        }
    }
}
