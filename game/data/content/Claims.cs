namespace Wendlow;

/// Asks for what the service pays out only once. A wish keeps its number until an answer has come, also over a restart, and the service
/// answers a number that it knows as it did the first time. So an answer that got lost loses nothing.
public sealed class Claims
{
    Task _asking = Task.CompletedTask;

    /// The wish has been sent, and no answer has come yet.
    public static bool IsUnanswered(string wish) => Preferences.Player.Has(KeyOf(wish));

    /// `send` gets the number, and gives none when no answer came.
    public async Task<T?> Ask<T>(string wish, Func<string, Task<T?>> send) where T : class
    {
        // Two at once would share a number, and both be paid.
        while (!_asking.IsCompleted)
            await Task.WhenAny(_asking);
        var answer = Send(KeyOf(wish), send);
        _asking = answer;
        return await answer;
    }

    static string KeyOf(string wish) => "Claim_" + Digest.Sha1(wish);

    static async Task<T?> Send<T>(string key, Func<string, Task<T?>> send) where T : class
    {
        var kept = Preferences.Player;
        var number = kept.Text(key) ?? Guid.NewGuid().ToString("N");
        kept.Set(key, number);
        kept.Save();
        if (await send(number) is not { } answer)
            return null;
        kept.Remove(key);
        kept.Save();
        return answer;
    }
}
