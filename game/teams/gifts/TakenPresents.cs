namespace Wendlow;

partial class WendlowUserData
{
    /// Dice from her mates that she has been paid, for as long as the service still offers them.
    public HashSet<string> TakenGifts { get; set; } = [];

    /// Messages in the chat whose reward she has been paid, for as long as the service still offers it.
    public HashSet<string> TakenTeamRewards { get; set; } = [];
}

/// What mates give. The service strikes a present off only once the document with its payment is stored, and that remembers it until then.
/// So whenever the game ends, she is paid once.
sealed class TakenPresents(Func<WendlowUserData, HashSet<string>> taken, Func<string, Task<bool>> strikeOff)
{
    HashSet<string> Taken => taken(WendlowUserDataManager.Data);

    public bool Contains(string? id) => id != null && Taken.Contains(id);

    /// Call it in one stretch with the payment.
    public void Add(params string[] ids)
    {
        Taken.UnionWith(ids);
        StrikeOffOnceSaved(ids).Forget();
    }

    /// Asks for all that the service has for her. What she has been paid for among it is struck off now, and what the service no longer has is settled.
    /// None when the service refuses.
    public async Task<List<T>?> Compare<T>(Func<Task<List<T>?>> ask, Func<T, string?> idOf)
    {
        // What she takes while the list is on its way may be newer than it.
        var before = Taken.ToArray();
        var offered = await ask();
        if (offered == null)
            return null;
        var still = before.Intersect(offered.Select(idOf).OfType<string>()).ToArray();
        Taken.ExceptWith(before.Except(still));
        if (still.Length > 0)
            StrikeOffOnceSaved(still).Forget();
        return offered;
    }

    async Task StrikeOffOnceSaved(string[] ids)
    {
        if (await WendlowUserDataManager.SaveToBackend(true))
            await Task.WhenAll(ids.Select(id => ServiceCalls.Ask(() => strikeOff(id))));
    }
}
