using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Wendlow.Server;

/// Lets other machines into a world.
static class Guests
{
    /// Writes the file that the guest's game needs. A name that is known keeps its key. A running service lets her in at once.
    public static Connection Add(string folder, string name, string file, string? host, string? inviter, Action<string> warn)
    {
        PrivateFiles.CreateFolder(folder);
        var settings = Settings.Load(folder, warn);
        settings.AddMachine(name);
        if (inviter != null)
            settings.Inviters[name] = inviter;
        if (settings.Port == 0)
            settings.Port = FreePort();
        settings.Save();
        var connection = settings.Connect(AddressOf(settings, host), name);
        PrivateFiles.Write(file, connection);
        return connection;
    }

    public static Uri AddressOf(Settings settings, string? host = null) => new UriBuilder("http", host ?? AddressAtHome(), settings.Port).Uri;

    static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    /// The network with a router is the home's; the others belong to virtual machines and the like.
    static string AddressAtHome() => (
        from network in NetworkInterface.GetAllNetworkInterfaces()
        where network.OperationalStatus == OperationalStatus.Up
        let properties = network.GetIPProperties()
        orderby properties.GatewayAddresses.Count == 0
        from own in properties.UnicastAddresses
        where own.Address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(own.Address)
        select own.Address).FirstOrDefault(IPAddress.Loopback).ToString();
}
