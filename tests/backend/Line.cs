using System.Net;
using System.Net.Sockets;
using Tests.Service;

namespace Tests.Backend;

/// What a bad line does to a call.
public enum Fault
{
    None,
    Slow,
    ErrorStatus,
    CallIsLost,
    AnswerIsLost,
}

/// The line between a game and its world. It remembers what was asked.
sealed class Line : IDisposable
{
    readonly HttpListener _listener = new();
    readonly World _world;

    public Line(World world)
    {
        _world = world;
        Address = $"http://127.0.0.1:{FreePort()}/";
        _listener.Prefixes.Add(Address);
        _listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    /// As in "POST player-data".
    public List<string> Calls { get; } = [];

    public Func<string, Fault> Faults { get; set; } = _ => Fault.None;

    /// How many calls were under way at once at most.
    public int Crowd { get; private set; }

    public void Dispose() => _listener.Close();

    static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    async Task Serve()
    {
        var underWay = 0;
        while (true)
        {
            var call = await _listener.GetContextAsync();
            Crowd = Math.Max(Crowd, Interlocked.Increment(ref underWay));
            _ = Task.Run(async () =>
            {
                await Pass(call);
                Interlocked.Decrement(ref underWay);
            });
        }
    }

    async Task Pass(HttpListenerContext call)
    {
        var name = $"{call.Request.HttpMethod} {call.Request.Url!.Segments[^1]}";
        lock (Calls) Calls.Add(name);
        var fault = Faults(name);
        if (fault == Fault.CallIsLost)
        {
            call.Response.Abort();
            return;
        }
        if (fault == Fault.ErrorStatus)
        {
            call.Response.StatusCode = 503;
            call.Response.Close();
            return;
        }
        if (fault == Fault.Slow)
            await Task.Delay(300);
        using var answer = await _world.Http.SendAsync(Copy(call.Request));
        if (fault == Fault.AnswerIsLost)
        {
            call.Response.Abort();
            return;
        }
        foreach (var (header, value) in answer.Headers.NonValidated)
            if (header == "Mixed-Ravov")
                call.Response.AddHeader(header, value.ToString());
        call.Response.Close(await answer.Content.ReadAsByteArrayAsync(), willBlock: true);
    }

    HttpRequestMessage Copy(HttpListenerRequest request)
    {
        var copy = new HttpRequestMessage(new(request.HttpMethod), new Uri(new Uri(_world.Connection.Address), request.Url!.PathAndQuery))
        {
            Content = request.HasEntityBody ? new StreamContent(request.InputStream) : null,
        };
        foreach (var header in request.Headers.AllKeys.Where(it => it!.Contains("Ravov") || it == "payload-session"))
            copy.Headers.TryAddWithoutValidation(header!, request.Headers[header]);
        return copy;
    }
}
