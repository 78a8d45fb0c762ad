using System.Collections.Concurrent;

namespace Wendlow.Server;

/// Remembers the answers to one machine's calls that changed something. A client that missed the answer asks again, and must not pay twice.
sealed class Repeats(TimeProvider clock)
{
    /// In bytes. Whoever asks for more loses only her own oldest answers.
    const int Most = 4 << 20;

    // Signatures count in seconds: within the first one, an equal signature is a second wish and no repeat.
    static readonly TimeSpan SecondWish = TimeSpan.FromSeconds(1);
    static readonly TimeSpan Kept = TimeSpan.FromSeconds(60);

    readonly ConcurrentDictionary<string, (DateTimeOffset At, byte[] Answer)> _answers = [];
    readonly Queue<(DateTimeOffset At, string Token)> _order = [];
    long _size;

    public byte[]? Find(string token) =>
        _answers.TryGetValue(token, out var known) && clock.GetUtcNow() - known.At is var age && age >= SecondWish && age < Kept ? known.Answer : null;

    /// Only one caller at a time may keep an answer; any number may look for one meanwhile.
    public void Keep(string token, byte[] answer)
    {
        var now = clock.GetUtcNow();
        while (_order.TryPeek(out var oldest) && (now - oldest.At >= Kept || _size > Most))
            if (_answers.Remove(_order.Dequeue().Token, out var forgotten))
                _size -= forgotten.Answer.Length;
        if (!_answers.TryAdd(token, (now, answer)))
            return;
        _order.Enqueue((now, token));
        _size += answer.Length;
    }
}
