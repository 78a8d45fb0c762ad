using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Wendlow.Server;

/// Opens the web server inside somebody else's process.
static class Host
{
    /// Takes the port of last time if it is free: clients keep lists with full addresses of pictures.
    public static async Task<WebApplication> Start(IPAddress address, int port, Action<WebApplication> map)
    {
        try
        {
            return await Listen(address, port, map);
        }
        catch (IOException e) when (port != 0 && e.InnerException is AddressInUseException)
        {
            return await Listen(address, 0, map);
        }
    }

    static async Task<WebApplication> Listen(IPAddress address, int port, Action<WebApplication> map)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(server =>
        {
            server.AddServerHeader = false;
            // Too large a body is refused in words that the client understands, after it has been sent.
            server.Limits.MaxRequestBodySize = null;
            server.Listen(address, port);
        });
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        var app = builder.Build();
        map(app);
        await app.StartAsync();
        return app;
    }
}
