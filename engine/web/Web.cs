/*
 * Runs one HTTP exchange per call on a pool thread and turns its outcome into a `WebReply`. `Send`
 * hands over to `Exchange`, which checks the address, sets the time limit, builds the message in
 * `Request` and lets `Reply` read the answer, into memory or through `Save` into a file; `Receive`
 * copies the bytes for both. Calls share one client and its connections. A failed exchange gives
 * status 0, but cancelling the caller's token ends in an `OperationCanceledException`.
 */
using System.Net;
using System.Net.Sockets;

namespace Engine;

/// Calls servers. Failures come as replies, nothing is repeated: each client has its own rule for that.
public static class Web
{
    static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.None,
        UseCookies = false,
        Proxy = new ProxyToOthers(),
        PooledConnectionLifetime = TimeSpan.FromMinutes(10),
    })
    {
        // Calls bring their own limits, which `Exchange` sets; one given here would hold for all
        // alike.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public static Task<WebReply> Send(WebCall call, CancellationToken token = default)
    {
        // Made before `Task.Run`, because `Progress` reports to the synchronization context it was
        // created in; made inside, it would report on pool threads.
        var progress = call.Progress == null ? null : new Progress<float>(call.Progress);
        return Game.Outside(Task.Run(() => Exchange(call, progress, token), token));
    }

    static async Task<WebReply> Exchange(WebCall call, IProgress<float>? progress, CancellationToken token)
    {
        if (!Uri.TryCreate(call.Address, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return new(0, [], "Only http and https addresses can be called.");
        // Fires on the caller's token or when time is up. `token` itself is not touched by the
        // limit, which is how the catch below tells the two apart.
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(token);
        if (call.Seconds > 0)
            limit.CancelAfter(TimeSpan.FromSeconds(call.Seconds));
        try
        {
            using var request = Request(call, address);
            // Returns once the headers are there, so that `Receive` can stream the body and report
            // on the way; `limit` goes on counting through it.
            using var response = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            return await Reply(call, response, progress, limit.Token);
        }
        catch (OperationCanceledException) when (!token.IsCancellationRequested)
        {
            return new(0, [], $"No answer within {call.Seconds} seconds.");
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Servers can make the runtime fail in many ways, a redirection to a strange place among them.
            return new(0, [], e.Message);
        }
    }

    static HttpRequestMessage Request(WebCall call, Uri address)
    {
        var request = new HttpRequestMessage(new HttpMethod(call.Method), address);
        if (call.Body != null)
            request.Content = new ByteArrayContent(call.Body);
        foreach (var (name, value) in call.Headers)
            if (!request.Headers.TryAddWithoutValidation(name, value))
            {
                // Headers that describe a body are refused without one, also where a server expects them.
                request.Content ??= new ByteArrayContent([]);
                request.Content.Headers.TryAddWithoutValidation(name, value);
            }
        return request;
    }

    static async Task<WebReply> Reply(WebCall call, HttpResponseMessage response, IProgress<float>? progress, CancellationToken token)
    {
        var good = response.IsSuccessStatusCode;
        var error = good ? null : $"{(int)response.StatusCode} {response.ReasonPhrase}";
        byte[] body = [];
        // The body of an error goes into memory even if a file was asked for: a 404 leaves the
        // file alone and can be read from the reply.
        if (good && call.ToFile != null)
            error = await Save(response, call.ToFile, progress, token);
        else
        {
            using var memory = new MemoryStream();
            await Receive(response, memory, progress, token);
            body = memory.ToArray();
        }
        return new((int)response.StatusCode, body, error)
        {
            Headers = response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated)
                .ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase),
        };
    }

    /// Says why the file could not be written. A line that breaks meanwhile is no answer at all, and is left to the caller.
    static async Task<string?> Save(HttpResponseMessage response, string path, IProgress<float>? progress, CancellationToken token)
    {
        try
        {
            await Files.Replace(path, file => Receive(response, file, progress, token));
            return null;
        }
        catch (Exception e) when (e is UnauthorizedAccessException or (IOException and not HttpIOException and not { InnerException: SocketException }))
        {
            // The server's status is kept beside this message: a full disk gives 200 with an
            // error, while a broken line goes up to `Exchange` and gives 0.
            return e.Message;
        }
    }

    static async Task Receive(HttpResponseMessage response, Stream into, IProgress<float>? progress, CancellationToken token)
    {
        await using var from = await response.Content.ReadAsStreamAsync(token);
        // Without a stated length this is 0 and no progress is reported. With 163840 bytes, a
        // first full read of 81920 reports 0.5.
        var length = response.Content.Headers.ContentLength ?? 0;
        var buffer = new byte[81920];
        for (long received = 0; await from.ReadAsync(buffer, token) is > 0 and var count;)
        {
            await into.WriteAsync(buffer.AsMemory(0, count), token);
            received += count;
            if (length > 0)
                progress?.Report(received / (float)length);
        }
    }

    /// The player's proxy, but not for servers on this machine: the game's own service is one.
    sealed class ProxyToOthers : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => HttpClient.DefaultProxy.Credentials;
            set => HttpClient.DefaultProxy.Credentials = value;
        }

        public Uri? GetProxy(Uri address) => HttpClient.DefaultProxy.GetProxy(address);

        public bool IsBypassed(Uri address) => address.IsLoopback || HttpClient.DefaultProxy.IsBypassed(address);
    }
}
