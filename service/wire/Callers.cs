using System.Collections.Concurrent;
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Wendlow.Server;

/// Keeps one address from taking all the connections that the system has for this process.
sealed class Callers
{
    /// A game opens a few dozen while it loads its pictures, and a family may share an address.
    const int MostConnections = 500;

    readonly ConcurrentDictionary<IPAddress, int> _open = [];

    /// Who has too many is hung up on.
    public ConnectionDelegate Admit(ConnectionDelegate next) => async connection =>
    {
        var address = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
        try
        {
            if (_open.AddOrUpdate(address, 1, (_, open) => open + 1) <= MostConnections)
                await next(connection);
        }
        finally
        {
            _open.AddOrUpdate(address, 0, (_, open) => open - 1);
        }
    };
}
