using Wendlow.Content;
using Wendlow.Server;

namespace Wendlow;

/// The service that runs in the game's own process. When it could not start, the next `Connect` tries again.
/// Where the service is running alone for guests, the game joins it there, and takes the world over when that one ends.
sealed class HomeWorld : IDisposable
{
    static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(2);

    readonly string _folder;
    readonly CancellationTokenSource _end = new();
    Task<Service>? _service;

    /// Another program has been serving the world: `_service` is there when that one has ended.
    bool _wasTaken;

    public HomeWorld(string folder)
    {
        _folder = folder;
        _service = Begin();
    }

    public WorldClock Clock { get; } = new();

    public async Task<Connection> Connect()
    {
        try
        {
            if (!_wasTaken)
                return (await (_service ??= Begin())).Connection;
        }
        catch (WorldTakenException)
        {
            if (!_wasTaken)
                _service = Task.Run(TakeOver);
            _wasTaken = true;
        }
        catch
        {
            _service = null;
            throw;
        }
        return Service.Find(_folder);
    }

    /// The first call of a process is slow on both sides. This one gets that over with while the splash stands.
    public async Task WarmUp()
    {
        var service = _service!;
        await service.Settled();
        if (service.IsCompletedSuccessfully)
            await Web.Send(new(service.Result.Connection.ContentAddress + "get_cache_index.php") { Headers = [("Ravov-V2", "True")] });
    }

    /// The program does not wait for ever, whatever holds the service up.
    public void Dispose()
    {
        _end.Cancel();
        Task.Run(End).Wait(TimeSpan.FromSeconds(3));
    }

    /// A service that is still starting has to end, too.
    async Task End()
    {
        if (_service is not { } service)
            return;
        await service.Settled();
        if (service.IsCompletedSuccessfully)
            await service.Result.DisposeAsync();
    }

    /// Port and keys stay the same, so the game just goes on.
    async Task<Service> TakeOver()
    {
        while (true)
        {
            await Task.Delay(BetweenLooks, _end.Token);
            var service = Begin();
            await service.Settled();
            if (service.IsCompletedSuccessfully)
                return service.Result;
        }
    }

    Task<Service> Begin() =>
        Task.Run(() => Service.Start(
            _folder, Clock, log: text => Log.Info(text, "Service"), warn: text => Log.Warning(text, "Service"), others: new(),
            error: text => Log.Error(text, null, "Service")));
}
