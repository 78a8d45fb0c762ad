using System.Collections.Concurrent;

namespace Wendlow.Server;

/// Lets calls wait for their turn without holding a thread, so that there always is one for a short read.
/// Each machine has queues of its own: whoever asks much waits behind herself.
sealed class Turns
{
    static readonly int SearchesAtOnce = Math.Max(1, Environment.ProcessorCount / 4);

    readonly ConcurrentDictionary<(string Machine, bool Writes), SemaphoreSlim> _queues = [];

    public async ValueTask<byte[]> Take(Call call, Endpoint endpoint, Func<byte[]> answer, CancellationToken gone)
    {
        if (!endpoint.Writes && !endpoint.Searches) return answer();
        var queue = _queues.GetOrAdd((call.Machine, endpoint.Writes), it => new(it.Writes ? 1 : SearchesAtOnce));
        // A save that has arrived is stored, also when its game has quit meanwhile.
        await queue.WaitAsync(endpoint.Writes ? CancellationToken.None : gone);
        try
        {
            return answer();
        }
        finally
        {
            queue.Release();
        }
    }
}
