using System.Collections.Concurrent;

namespace Wendlow.Server;

/// Lets writing calls wait without holding a thread. Each machine has a queue of its own: whoever asks much waits behind herself.
sealed class Turns
{
    readonly ConcurrentDictionary<string, SemaphoreSlim> _queues = [];

    public async ValueTask<byte[]> Take(Call call, Endpoint endpoint, Func<byte[]> answer)
    {
        if (!endpoint.Writes)
            return answer();
        var queue = _queues.GetOrAdd(call.Machine, _ => new(1));
        // A save that has arrived is stored, also when its game has quit meanwhile.
        await queue.WaitAsync();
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
