namespace Wendlow.Server;

/// Leaves the signals to quit to the process: it may be the game's, in which the service is only a guest.
sealed class GuestLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
