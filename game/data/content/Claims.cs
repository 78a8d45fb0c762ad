namespace Wendlow;

partial class WendlowUserData
{
    /// What the service may have granted and nobody has paid yet: the numbers of the claims, each under the digest of its wish.
    public Dictionary<string, string> OpenClaims { get; set; } = [];
}

/// Asks for what the service pays out only once. The claim's number is stored with the player's document before it is sent, and leaves it with the
/// payment. So neither a lost answer nor the end of the game costs her anything: she asks again, and the service
/// answers a number that it knows as it did the first time.
public sealed class Claims
{
    Task _asking = Task.CompletedTask;

    /// The wish may have been granted, but has not been paid.
    public static bool IsOpen(string wish) => WendlowUserDataManager.Data.OpenClaims.ContainsKey(KeyOf(wish));

    /// `send` gets the number, and gives none when no answer came. `pay` gives at once what the answer grants; if it fails, the claim stays open.
    public async Task<T?> Ask<T>(string wish, Func<string, Task<T?>> send, Action<T> pay) where T : class
    {
        // Two at once would share a number, and both be paid.
        while (!_asking.IsCompleted)
            await _asking.Settled();
        var answer = Send(KeyOf(wish), send, pay);
        _asking = answer;
        return await answer;
    }

    static string KeyOf(string wish) => Digest.Sha1(wish);

    static async Task<T?> Send<T>(string key, Func<string, Task<T?>> send, Action<T> pay) where T : class
    {
        var run = Game.RunToken;
        var open = WendlowUserDataManager.Data.OpenClaims;
        if (!open.TryGetValue(key, out var number))
            open[key] = number = Guid.NewGuid().ToString("N");
        if (!await WendlowUserDataManager.SaveToBackend(true) || await send(number) is not { } answer)
            return null;
        // After a restart the claim is still open in the document that was loaded then.
        run.ThrowIfCancellationRequested();
        pay(answer);
        open.Remove(key);
        WendlowUserDataManager.SetDirty().Forget();
        return answer;
    }
}
