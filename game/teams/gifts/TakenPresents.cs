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

    /// `offered` is all that the service has for her. What she has been paid for among it is struck off now; the rest is settled.
    public void Compare(IEnumerable<string> offered)
    {
        Taken.IntersectWith(offered);
        if (Taken.Count > 0)
            StrikeOffOnceSaved([.. Taken]).Forget();
    }

    async Task StrikeOffOnceSaved(string[] ids)
    {
        if (await WendlowUserDataManager.SaveToBackend(true))
            await Task.WhenAll(ids.Select(id => ServiceCalls.Ask(() => strikeOff(id))));
    }
}
