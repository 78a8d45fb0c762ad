using Wendlow.Content;
using Wendlow.Server;

namespace Wendlow;

/// The service that plays with the game in one process. When it could not start, the next request tries again.
/// Where the service is running alone for guests, the game joins it there, and takes the world over when that one ends.
sealed class HomeWorld : IDisposable
{
    static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(5);

    readonly string _folder;
    readonly CancellationTokenSource _end = new();
    Task<Service>? _service;
    Task? _takeover;

    public HomeWorld(string folder)
    {
        _folder = folder;
        _service = Begin();
    }

    public WorldClock Clock { get; } = new();

    public async Task<Connection> Connect()
    {
        var service = _service ??= Begin();
        try
        {
            return (await service).Connection;
        }
        catch (WorldTakenException)
        {
            _service = null;
            _takeover ??= Task.Run(TakeOver);
            return Service.Find(_folder);
        }
        catch
        {
            _service = null;
            throw;
        }
    }

    /// The first call of a process is slow on both sides. This one gets that over with while the splash stands.
    public async Task WarmUp()
    {
        var service = _service!;
        await Task.WhenAny(service);
        if (service.IsCompletedSuccessfully)
            await Web.Send(new(service.Result.Connection.ContentAddress + "get_cache_index.php"));
    }

    /// The program does not wait for ever, whatever holds the service up.
    public void Dispose()
    {
        _end.Cancel();
        if (_service is { IsCompletedSuccessfully: true } service)
            Task.Run(async () => await service.Result.DisposeAsync()).Wait(TimeSpan.FromSeconds(3));
    }

    /// Port and keys stay the same, so the game just goes on.
    async Task TakeOver()
    {
        while (!_end.IsCancellationRequested)
        {
            await Task.Delay(BetweenLooks, _end.Token);
            var service = Begin();
            await Task.WhenAny(service);
            if (!service.IsCompletedSuccessfully)
                continue;
            _service = service;
            _takeover = null;
            return;
        }
    }

    Task<Service> Begin() =>
        Task.Run(() => Service.Start(
            _folder, Clock, log: text => Log.Info(text, "Service"), warn: text => Log.Warning(text, "Service"), others: new(),
            error: text => Log.Error(text, null, "Service")));
}
