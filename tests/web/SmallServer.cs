using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

/// Answers every call on a port of its own with the same bytes and keeps what it was asked.
sealed class SmallServer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    volatile byte[] _answer = [];

    public SmallServer(string head, byte[]? body = null)
    {
        Answer(head, body);
        _listener.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}/";
        _ = Task.Run(Serve);
    }

    public string Address { get; }
    public string Asked { get; private set; } = "";
    public int Calls { get; private set; }

    /// How many calls fail before the first one is answered.
    public int Failures { get; init; }

    /// What every call is answered from now on.
    public void Answer(string head, byte[]? body = null)
    {
        body ??= [];
        _answer = [.. Encoding.ASCII.GetBytes($"HTTP/1.1 {head}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"), .. body];
    }

    public void Dispose() => _listener.Dispose();

    async Task Serve()
    {
        while (true)
        {
            using var client = await _listener.AcceptTcpClientAsync();
            var buffer = new byte[65536];
            var stream = client.GetStream();
            Asked = Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer));
            Calls++;
            await stream.WriteAsync(Calls > Failures ? _answer : "HTTP/1.1 500 Broken\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"u8.ToArray());
        }
    }
}
