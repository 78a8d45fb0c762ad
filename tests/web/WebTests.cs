/*
 * Sends real calls through Web.Send to a SmallServer on this machine and compares the reply with
 * what the server was asked and gave. Send runs the loop until the reply is there. Calls that fail
 * or take too long come back as a reply with an error, while a cancelled call throws. The head
 * given to the server may hold further header lines after the status, which is how the tests add
 * headers to an answer.
 */
using System.IO.Compression;
using System.Text;

namespace Tests;

public sealed class WebTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_get_carries_all_its_headers_as_they_stand()
    {
        using var server = new SmallServer("200 OK\r\nMixed-Case: True");
        // Content headers must go out too, although this call has no body.
        var reply = Send(new(server.Address)
        {
            Headers = [("User-Agent", "playpc/The Game/1.0 - gzip"), ("Content-Type", "application/octet-stream"), ("Content-Encoding", "gzip")],
        });
        Assert.True(reply.Ok);
        Assert.Equal("True", reply.Header("mixed-case"));
        Assert.StartsWith("GET / HTTP/1.1\r\n", server.Asked);
        Assert.Contains("User-Agent: playpc/The Game/1.0 - gzip\r\n", server.Asked);
        Assert.Contains("Content-Type: application/octet-stream\r\n", server.Asked);
        Assert.Contains("Content-Encoding: gzip\r\n", server.Asked);
    }

    [Fact]
    public void A_packed_body_arrives_packed()
    {
        using var packed = new MemoryStream();
        // The inner block closes the gzip stream first, since only then is its end written, and
        // leaveOpen keeps the memory stream usable afterwards.
        using (var gzip = new GZipStream(packed, CompressionMode.Compress, leaveOpen: true))
            gzip.Write("hello"u8);
        using var server = new SmallServer("200 OK\r\nContent-Encoding: gzip", packed.ToArray());
        var reply = Send(new(server.Address));
        Assert.Equal(packed.ToArray(), reply.Body);
        Assert.Equal("gzip", reply.Header("Content-Encoding"));
    }

    /// <summary>
    /// Status 0 means that no usable answer came: a redirect to a file or ftp address is not
    /// followed, and a reply that is not HTTP cannot be read.
    /// </summary>
    [Theory]
    [InlineData("404 Not Found", 404)]
    [InlineData("500 Oops", 500)]
    [InlineData("302 Found\r\nLocation: file:///etc/hostname", 0)]
    [InlineData("302 Found\r\nLocation: ftp://127.0.0.1/film", 0)]
    [InlineData("no answer at all", 0)]
    public void A_bad_answer_is_an_error_and_is_not_asked_for_again(string head, int status)
    {
        using var server = new SmallServer(head, "sorry"u8.ToArray());
        var reply = Send(new(server.Address) { ToFile = Path.Combine(Files.Cache, "film") });
        Assert.False(reply.Ok);
        Assert.Equal(status, reply.Status);
        // Although ToFile is set, the body of an error goes into the reply and no file is left.
        Assert.Equal(status == 0 ? "" : "sorry", Encoding.UTF8.GetString(reply.Body));
        Assert.Equal(1, server.Calls);
        Assert.False(File.Exists(Path.Combine(Files.Cache, "film")));
    }

    /// <summary>
    /// A file address, a port where no server is expected and an address without a host must each
    /// give an error and not throw.
    /// </summary>
    [Theory]
    [InlineData("file:///etc/hostname")]
    [InlineData("http://127.0.0.1:1/")]
    [InlineData("pictures/1.png")]
    public void What_cannot_be_called_is_an_error(string address) => Assert.NotNull(Send(new(address)).Error);

    [Fact]
    public void A_body_can_go_straight_into_a_file_and_tells_how_far_it_is()
    {
        // Large enough to arrive in pieces, and seeded so that each run sends the same bytes.
        var film = new byte[300_000];
        new Random(1).NextBytes(film);
        using var server = new SmallServer("200 OK", film);
        // The test does not make the folder "films" itself.
        var path = Path.Combine(Files.Cache, "films", "one");
        var steps = new List<float>();
        var reply = Send(new(server.Address) { ToFile = path, Progress = steps.Add });
        Assert.Empty(reply.Body);
        Assert.Equal(film, File.ReadAllBytes(path));
        Assert.Equal(1, steps[^1]);
        // Equal to its sorted self, so progress never falls.
        Assert.Equal(steps.Order(), steps);
    }

    [Fact]
    public void Slow_servers_are_given_up_and_cancelled_calls_end()
    {
        // Takes connections but never answers, so only the time limit or the token can end a call.
        using var silent = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        silent.Start();
        var call = new WebCall($"http://{silent.LocalEndpoint}/") { Seconds = 0.1f };
        Assert.Contains("0.1 seconds", Send(call).Error);

        using var impatient = new CancellationTokenSource(100);
        // Seconds = 0 sets no limit, which leaves the token's 100 milliseconds to end the call
        // with an exception.
        Assert.ThrowsAny<OperationCanceledException>(() => _loop.Run(() => Web.Send(call with { Seconds = 0 }, impatient.Token)));
    }

    WebReply Send(WebCall call)
    {
        WebReply? reply = null;
        _loop.Run(async () => reply = await Web.Send(call));
        return reply!;
    }
}
