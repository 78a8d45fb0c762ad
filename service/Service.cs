using System.Net;

namespace Wendlow.Server;

/// The world behind the game: accounts, documents, content and the other players, served over HTTP.
public sealed class Service : IAsyncDisposable
{
    readonly WebApplication _app;
    readonly Documents _documents;
    readonly ITimer _copies;

    Service(WebApplication app, Documents documents, ITimer copies, Connection connection)
    {
        _app = app;
        _documents = documents;
        _copies = copies;
        Connection = connection;
    }

    /// How the game on this machine gets in.
    public Connection Connection { get; }

    /// Start it beside the opening of the window, with Task.Run. Other machines reach it only if "listen" names an address of the network.
    public static async Task<Service> Start(string folder, TimeProvider? clock = null, Action<string>? log = null, IPAddress? listen = null)
    {
        clock ??= TimeProvider.System;
        log ??= _ => { };
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        var settings = Settings.Load(folder, log);
        var file = new WorldFile(folder, clock, log);
        var documents = file.Open();
        var routes = new Routes(settings, documents, clock, log);
        var app = await Host.Start(listen ?? IPAddress.Loopback, settings.Port, routes.Map);
        var address = new Uri(app.Urls.First());
        settings.Remember(address.Port);
        var copies = clock.CreateTimer(_ => file.CopyDaily(), null, TimeSpan.FromMinutes(1), TimeSpan.FromHours(1));
        return new(app, documents, copies, settings.Connect(address, Settings.ThisMachine));
    }

    public async ValueTask DisposeAsync()
    {
        await _copies.DisposeAsync();
        await _app.DisposeAsync();
        _documents.Dispose();
    }
}
