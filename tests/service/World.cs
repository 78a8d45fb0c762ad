using System.Diagnostics;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Wendlow.Content;
using Wendlow.Server;

namespace Tests.Service;

/// A running service in a folder of its own. Its secrets are fixed: `PlayerWireTests` and `ContentWireTests` hold signatures made with them.
sealed class World : IAsyncDisposable
{
    public const string ApiSecret = "0123456789ABCDEF0123456789ABCDEF0123456789ABCDEF0123456789ABCDEF";
    public const string ApplicationKey = "0123456789abcdef0123456789abcdef01234567";
    public const string GuestKey = "89abcdef0123456789abcdef0123456789abcdef";

    public const string AnalyticsSecret = "0123456789abcdef0123456789abcdef01234567";

    Wendlow.Server.Service? _service;
    string? _artFile;
    Socket? _place;

    public string Folder { get; private init; } = "";
    public Wendlow.Content.GameContent? Content { get; init; }

    /// None unless a test asks for the simulated players.
    public Others? Others { get; init; }
    public IPAddress? Listen { get; set; }
    public WorldClock Clock { get; private set; } = new();
    public List<string> Log { get; } = [];
    public HttpClient Http { get; } = new() { Timeout = TimeSpan.FromSeconds(30) };
    public Connection Connection { get; private set; } = null!;
    public string Database => Path.Combine(Folder, "world.db");

    /// The documents of the running service, on its own connection.
    public Documents Documents => _service!.Documents;

    public static string KeyOf(string guest) => Convert.ToHexStringLower(System.Security.Cryptography.SHA1.HashData(System.Text.Encoding.UTF8.GetBytes(guest)));

    /// `moreArt` are pictures and sounds that the service has and the game has not; `guests` are machines beside this one and Anna's.
    /// A world that stands in `folder` already goes on. Its clock is `ahead` of the computer's.
    public static async Task<World> Start(Action<Documents>? before = null, Wendlow.Content.GameContent? content = null,
        Dictionary<string, byte[]>? moreArt = null, Others? others = null, string[]? guests = null, string? folder = null, TimeSpan ahead = default)
    {
        var world = new World { Folder = folder ?? Directory.CreateTempSubdirectory("world").FullName, Content = content, Others = others };
        world.Clock.Offset = ahead;
        var settings = new Settings
        {
            ApiSecret = ApiSecret,
            FirstSalt = "salt-1",
            SecondSalt = "salt-two-2",
            ContentKey = ApiSecret,
            AnalyticsToken = "00c0ffee",
            AnalyticsSecret = AnalyticsSecret,
            Machines = new() { [Settings.ThisMachine] = ApplicationKey, ["anna"] = GuestKey },
        };
        foreach (var guest in guests ?? [])
            settings.Machines[guest] = KeyOf(guest);
        if (Path.Combine(world.Folder, "service.json") is var file && !File.Exists(file))
            File.WriteAllText(file, JsonSerializer.Serialize(settings));
        if (moreArt != null)
            world.AddArt(moreArt);
        if (before != null)
        {
            using var documents = new Documents(world.Database);
            documents.Together(() => { before(documents); return 0; });
        }
        await world.Run();
        return world;
    }

    /// What games have reported, the oldest first.
    public List<ReportedEvent> Events()
    {
        using var documents = new Documents(Database);
        var events = new List<ReportedEvent>();
        while (true)
        {
            // A search gives one page at most.
            var search = new Search(AnalyticsApi.Collection) { Skip = events.Count };
            search.SortBy("_id", descending: false);
            var page = documents.Find(search);
            if (page.Count == 0)
                return events;
            events.AddRange(page.Select(it => new ReportedEvent(it)));
        }
    }

    public Caller Caller() => new(this, Connection);

    public Caller Caller(string applicationKey) => new(this, Connection with { ApplicationKey = applicationKey });

    public async Task Run()
    {
        _place?.Dispose();
        _service = await Wendlow.Server.Service.Start(Folder, Clock, line =>
        {
            lock (Log) Log.Add(line);
        }, Listen, Content, others: Others, artFile: _artFile);
        Connection = _service.Connection;
    }

    /// The program starts again, and the computer's clock has changed meanwhile.
    public async Task RunAgain(TimeSpan clockMoved)
    {
        await Stop();
        Clock = new() { Offset = Clock.Offset + clockMoved };
        await Run();
    }

    public async Task Stop()
    {
        await End();
        // A game looks for it at its old port again, so nobody else may take that meanwhile.
        _place = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        _place.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
        _place.Bind(new IPEndPoint(IPAddress.Loopback, new Uri(Connection.Address).Port));
    }

    /// The same world in a process of its own, which may be killed.
    public async Task<Process> RunAlone()
    {
        _place?.Dispose();
        var program = typeof(Wendlow.Server.Service).Assembly.Location;
        var process = Process.Start(new ProcessStartInfo("dotnet", [program, "--folder", Folder]) { RedirectStandardOutput = true })!;
        Connection = Connection with { Address = (await process.StandardOutput.ReadLineAsync())! };
        return process;
    }

    public async ValueTask DisposeAsync()
    {
        await End();
        _place?.Dispose();
        Directory.Delete(Folder, true);
    }

    async Task End()
    {
        if (_service != null)
            await _service.DisposeAsync();
        _service = null;
    }

    void AddArt(Dictionary<string, byte[]> files)
    {
        _artFile = Path.Combine(Folder, "art.zip");
        File.Copy(Path.Combine(AppContext.BaseDirectory, "art.zip"), _artFile);
        using var archive = ZipFile.Open(_artFile, ZipArchiveMode.Update);
        foreach (var (name, bytes) in files)
        {
            archive.GetEntry(name)?.Delete();
            using var entry = archive.CreateEntry(name).Open();
            entry.Write(bytes);
        }
    }
}
