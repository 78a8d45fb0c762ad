using System.Text;

namespace Olvix;

/// A question on its way to a content service: written anew for each attempt, and able to open its answer.
sealed class FormCall
{
    readonly ContentBackend _host;
    readonly string _endpoint;
    readonly Cipher? _cipher;
    readonly string? _text;
    readonly (string, string)[] _headers;
    byte[] _vector = [];

    /// Without data the service is only read from. A host without a key takes fields, one with a key takes any record.
    public FormCall(ContentBackend host, string endpoint, object? data)
    {
        _host = host;
        _endpoint = endpoint;
        _cipher = host.Key == null ? null : new(host.Key);
        _text = data == null ? null : _cipher == null ? FormText.Write((IEnumerable<KeyValuePair<string, string>>)data) : Json.Write(data);
        _headers =
        [
            .. _cipher == null ? [] : new[] { ("Content-Encoding", "gzip") },
            ("Accept-Encoding", "gzip"),
            ("Content-Type", _cipher == null ? "application/x-www-form-urlencoded" : "application/octet-stream"),
            ("User-Agent", Exchange.UserAgent),
            Exchange.Coded("Ravov-Version", App.Version),
            Exchange.Coded("Ravov-App", App.Id),
            .. _cipher == null || host.Token == "" ? [] : new[] { Exchange.Coded("Ravov-Token", host.Token) },
            .. _cipher == null || host.Secret == "" ? [] : new[] { Exchange.Coded("Ravov-Secret", host.Secret) },
            ("Ravov-V2", "True"),
        ];
    }

    public WebCall Pack()
    {
        _vector = Cipher.NewVector();
        return new(_host.Address + _endpoint)
        {
            Method = _text == null ? "GET" : "POST",
            Seconds = _host.Timeout,
            Headers = [.. _headers, ("payload-session", Convert.ToBase64String(_vector))],
            Body = _text == null ? null : Encoding.UTF8.GetBytes(_cipher == null ? _text : Encrypted(_cipher, _text)),
        };
    }

    /// The JSON text of the answer.
    public string Open(WebReply reply)
    {
        var body = reply.Header("Content-Encoding") == "gzip" ? Gzip.Unpack(reply.Body) : reply.Body;
        if (_cipher != null && reply.Header("Mixed-Ravov") == "True")
            body = _cipher.Decrypt(Encoding.UTF8.GetString(body), _vector);
        return Encoding.UTF8.GetString(body);
    }

    string Encrypted(Cipher cipher, string text) => FormText.Escape(cipher.Encrypt(Gzip.Pack(Encoding.UTF8.GetBytes(text)), _vector));
}
