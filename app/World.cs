using Wendlow.Content;
using Wendlow.Server;

namespace Wendlow;

/// The service that plays with the game in one process. When it could not start, the next request tries again.
sealed class World(string folder) : IDisposable
{
    Task<Service>? _service = Begin(folder);

    public async Task<Connection> Connect()
    {
        var service = _service ??= Begin(folder);
        try
        {
            return (await service).Connection;
        }
        catch
        {
            _service = null;
            throw;
        }
    }

    /// The program does not wait for ever, whatever holds the service up.
    public void Dispose()
    {
        if (_service is { IsCompletedSuccessfully: true } service)
            Task.Run(async () => await service.Result.DisposeAsync()).Wait(TimeSpan.FromSeconds(3));
    }

    static Task<Service> Begin(string folder) => Task.Run(() => Service.Start(folder, log: text => Log.Info(text, "Service")));
}
