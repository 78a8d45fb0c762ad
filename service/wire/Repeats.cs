using System.Collections.Concurrent;

namespace Wendlow.Server;

/// Remembers the answers to calls that changed something. A client that missed the answer asks again, and must not pay twice.
sealed class Repeats(TimeProvider clock)
{
    // Signatures count in seconds: within the first one, an equal signature is a second wish and no repeat.
    static readonly TimeSpan SecondWish = TimeSpan.FromSeconds(1);
    static readonly TimeSpan Kept = TimeSpan.FromSeconds(60);

    readonly ConcurrentDictionary<string, (DateTimeOffset At, byte[] Answer)> _answers = [];
    readonly Queue<(DateTimeOffset At, string Token)> _order = [];

    public byte[]? Find(string token) =>
        _answers.TryGetValue(token, out var known) && clock.GetUtcNow() - known.At is var age && age >= SecondWish && age < Kept ? known.Answer : null;

    /// One at a time, while anybody may look.
    public void Keep(string token, byte[] answer)
    {
        var now = clock.GetUtcNow();
        while (_order.TryPeek(out var oldest) && now - oldest.At >= Kept) _answers.Remove(_order.Dequeue().Token, out _);
        if (_answers.TryAdd(token, (now, answer))) _order.Enqueue((now, token));
    }
}
