/*
 * Relays HTTP calls from a game to a World over a loopback socket and spoils them as a test asks.
 * Serve accepts connections and hands each to a Pass of its own, which reads one call, notes its
 * name, asks Faults what should go wrong, and then forwards the call, delays it, answers 503 or
 * cuts the connection. Passes run side by side, so Faults may be asked from several threads at
 * once.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Tests.Service;

namespace Tests.Backend;

/// What a bad line does to a call.
public enum Fault
{
    None,
    Slow,

    /// The answer comes after ten seconds: too late for a player to wait, but before the clients give up.
    Silent,
    /// <summary>
    /// The caller gets a 503, and the world never hears of the call.
    /// </summary>
    ErrorStatus,
    /// <summary>
    /// The connection breaks before the world has heard of the call.
    /// </summary>
    CallIsLost,
    /// <summary>
    /// The world has carried out the call, but the connection breaks before the caller learns of
    /// it.
    /// </summary>
    AnswerIsLost,
}

/// The line between a game and its world. It remembers what was asked.
sealed class Line : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly World _world;

    public Line(World world)
    {
        _world = world;
        _listener.Start();
        // Port 0 lets the system choose a free port, which is known only after Start.
        Address = $"http://{_listener.LocalEndpoint}/";
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    /// Method and endpoint of each call, as in "POST player-data".
    public List<string> Calls { get; } = [];

    public Func<string, Fault> Faults { get; set; } = _ => Fault.None;

    public void Dispose() => _listener.Dispose();

    static async Task<string> ReadHead(Stream stream)
    {
        var head = "";
        var letter = new byte[1];
        // Reads byte by byte, because Read takes the body from the same stream and nothing of it
        // may be swallowed here.
        while (!head.EndsWith("\r\n\r\n", StringComparison.Ordinal))
        {
            await stream.ReadExactlyAsync(letter);
            head += (char)letter[0];
        }
        return head.TrimEnd();
    }

    static async Task Write(Stream stream, HttpResponseMessage answer)
    {
        var body = await answer.Content.ReadAsByteArrayAsync();
        var encrypted = answer.Headers.Contains("Mixed-Ravov") ? "Mixed-Ravov: True\r\n" : "";
        var head = $"HTTP/1.1 {(int)answer.StatusCode} {answer.ReasonPhrase}\r\nConnection: close\r\n{encrypted}Content-Length: {body.Length}\r\n\r\n";
        await stream.WriteAsync(Encoding.ASCII.GetBytes(head).Concat(body).ToArray());
    }

    async Task Serve()
    {
        while (true)
        {
            var caller = await _listener.AcceptSocketAsync();
            _ = Task.Run(() => Pass(caller));
        }
    }

    async Task Pass(Socket caller)
    {
        using var socket = caller;
        await using var stream = new NetworkStream(socket);
        using var call = await Read(stream);
        var name = $"{call.Method} {call.RequestUri!.Segments[^1]}";
        // Passes run in parallel, and a List does not bear that without a lock.
        lock (Calls) Calls.Add(name);
        var fault = Faults(name);
        if (fault is Fault.Slow or Fault.Silent)
            await Task.Delay(fault == Fault.Slow ? 300 : 10_000);
        using var answer = fault is Fault.CallIsLost or Fault.ErrorStatus ? new(HttpStatusCode.ServiceUnavailable) : await _world.Http.SendAsync(call);
        // With a linger time of zero, closing the socket resets the connection, so the caller sees
        // a failure and not an empty answer.
        if (fault is Fault.CallIsLost or Fault.AnswerIsLost)
            socket.LingerState = new(enable: true, seconds: 0);
        else
            await Write(stream, answer);
    }

    async Task<HttpRequestMessage> Read(Stream stream)
    {
        var lines = (await ReadHead(stream)).Split("\r\n");
        var words = lines[0].Split(' ');
        var headers = lines.Skip(1).Select(line => line.Split(": ", 2)).ToDictionary(pair => pair[0], pair => pair[^1]);
        var body = new byte[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length > 0)
            await stream.ReadExactlyAsync(body);
        var call = new HttpRequestMessage(new(words[0]), new Uri(new Uri(_world.Connection.Address), words[1])) { Content = new ByteArrayContent(body) };
        // Other headers stay behind; the body's length is set anew by its content.
        foreach (var (name, value) in headers.Where(it => it.Key.Contains("Ravov") || it.Key == "payload-session"))
            call.Headers.TryAddWithoutValidation(name, value);
        return call;
    }
}
