using System.Net;

namespace Wendlow.Server;

/// The world behind the game: accounts, documents, content and the other players, served over HTTP.
public sealed class Service : IAsyncDisposable
{
    static readonly TimeSpan Minute = TimeSpan.FromMinutes(1);

    readonly IDisposable _claim;
    readonly WebApplication _app;
    readonly Documents _documents;
    readonly WorldClock _clock;
    readonly ITimer _copies;
    readonly ITimer _readings;
    ITimer? _pulse;

    Service(IDisposable claim, WebApplication app, Documents documents, WorldClock clock, ITimer copies, Connection connection)
    {
        _claim = claim;
        _app = app;
        _documents = documents;
        _clock = clock;
        _copies = copies;
        _readings = clock.CreateTimer(_ => clock.Keep(documents), null, Minute, Minute);
        Connection = connection;
    }

    public Connection Connection { get; }

    internal Documents Documents => _documents;

    /// Start it beside the opening of the window, with Task.Run. Other machines reach it only if "listen" names an address of the network.
    /// Where its files are the reason, it fails with a `StorageException` and may be started again. What befalls them goes to `warn`.
    /// What goes wrong in a call without the caller being at fault goes to `error`. A folder that is served already gives a `WorldTakenException`.
    /// Without `others` there are no simulated players; with them, the start does not wait until they are made.
    public static async Task<Service> Start(
        string folder, WorldClock? clock = null, Action<string>? log = null, IPAddress? listen = null, GameContent? content = null,
        Action<string>? warn = null, string? artFile = null, Others? others = null, Action<string>? error = null)
    {
        Host.UseOwnCulture();
        clock ??= new();
        log ??= _ => { };
        warn ??= log;
        var lines = new ServiceLog(log, error ?? warn);
        IDisposable? claim = null;
        Documents? documents = null;
        WebApplication? app = null;
        try
        {
            claim = FolderClaim.Take(folder);
            var settings = Settings.Load(folder, warn);
            content ??= GameContent.Shipped;
            var media = new Media(artFile ?? Path.Combine(AppContext.BaseDirectory, "art.zip"));
            var file = new WorldFile(folder, clock, warn);
            documents = file.Open();
            clock.GoOn(documents);
            // What the game stores from now on must not lie in the future of the next start, however soon this one is killed.
            clock.Keep(documents);
            LivingWorld? world = null;
            app = await Host.Start(listen ?? IPAddress.Loopback, settings.Port, it =>
                world = Routes.Map(it, settings, documents, content, media, clock, lines, others, file.Forget));
            var address = Address(app);
            if (settings.Port != 0 && settings.Port != address.Port && settings.Machines.Count > 1)
                warn($"Port {settings.Port} is taken, so the world has moved to {address.Port}. Its guests need new files.");
            settings.Remember(address, Records.Mark(content, media, address));
            if (listen != null && !IPAddress.IsLoopback(listen))
                settings.InvitationLink = $"{Guests.AddressOf(settings)}{InvitationApi.Path}/";
            var copies = clock.CreateTimer(_ => file.CopyDaily(), null, Minute, TimeSpan.FromHours(1));
            return new(claim, app, documents, clock, copies, settings.Connect(address, Settings.ThisMachine)) { _pulse = world?.Start() };
        }
        catch (Exception e)
        {
            if (app != null)
                await app.DisposeAsync();
            documents?.Dispose();
            claim?.Dispose();
            if (DatabaseErrors.FaultOf(e) is { } fault)
                throw new StorageException(fault, folder, e);
            throw;
        }
    }

    /// How the game on this machine gets into a world that another program serves.
    public static Connection Find(string folder)
    {
        var settings = Settings.Peek(folder)!;
        return settings.Connect(new UriBuilder("http", settings.Host, settings.Port).Uri, Settings.ThisMachine);
    }

    /// How this machine reaches the server, also one that listens everywhere.
    static Uri Address(WebApplication app)
    {
        var address = new UriBuilder(app.Urls.First());
        if (IPAddress.TryParse(address.Host.Trim('[', ']'), out var ip) && (ip.Equals(IPAddress.Any) || ip.Equals(IPAddress.IPv6Any)))
            address.Host = IPAddress.Loopback.ToString();
        return address.Uri;
    }

    public async ValueTask DisposeAsync()
    {
        await _copies.DisposeAsync();
        await _readings.DisposeAsync();
        if (_pulse != null)
            await _pulse.DisposeAsync();
        await _app.DisposeAsync();
        _clock.Keep(_documents);
        _documents.Dispose();
        _claim.Dispose();
    }
}
