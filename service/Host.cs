using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;

namespace Wendlow.Server;

/// Opens the web server, inside the game's process or in one of its own.
static class Host
{
    /// In bytes. A large save, packed as it travels, fits in. With much more, many clients that come together would make the memory grow by leaps.
    const int Ahead = 12 << 10;

    /// Takes the port of last time if it is free: clients keep lists with full addresses of pictures.
    public static async Task<WebApplication> Start(IPAddress address, int port, Action<WebApplication> map)
    {
        try
        {
            return await Listen(address, port, map);
        }
        catch (Exception e) when (port != 0 && e is SocketException or IOException { InnerException: AddressInUseException })
        {
            return await Listen(address, 0, map);
        }
    }

    /// The process writes numbers and dates in the player's language; the service must not. Holds for all that the caller goes on to start.
    public static void UseOwnCulture()
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
    }

    static async Task<WebApplication> Listen(IPAddress address, int port, Action<WebApplication> map)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(server =>
        {
            server.AddServerHeader = false;
            // Too large a body is refused in words that the client understands, after it has been sent.
            server.Limits.MaxRequestBodySize = null;
            server.Listen(address, port, it => it.Use(new Callers().Admit));
        });
        // The server reads ahead for each connection, whether anybody wants to hear more or not.
        builder.Services.Configure<SocketTransportOptions>(transport => transport.MaxReadBufferSize = Ahead);
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();
        app.Use((context, next) =>
        {
            UseOwnCulture();
            return next(context);
        });
        app.Use(Bodies.HearOut);
        map(app);
        await app.StartAsync();
        return app;
    }
}
