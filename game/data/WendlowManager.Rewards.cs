namespace Wendlow;

/// Pays rewards and shows them: the player has everything at once, then sees how it arrives. Who shows them otherwise takes `PaidRewards`.
partial class WendlowManager
{
    /// The tag of the node from which rewards fly, unless another place is given.
    public const string RewardView = "RewardView";

    /// Negative amounts are taken. `reason` is for the statistics; what is seen begins when `after` has ended.
    public static Task GiveEconomyRewardsSafely(IEconomyItem item, string reason, CancellationToken token,
        Vector3 spawnPosition = default, bool useMultiplier = false, float duration = 1, ItemVisualsHandle? overrideVisuals = null, Task? after = null) =>
        GiveEconomyRewardsSafely([item], reason, token, spawnPosition, useMultiplier, duration, overrideVisuals, after);

    public static async Task GiveEconomyRewardsSafely(IReadOnlyList<IEconomyItem> items, string reason, CancellationToken token,
        Vector3 spawnPosition = default, bool useMultiplier = false, float duration = 1, ItemVisualsHandle? overrideVisuals = null, Task? after = null)
    {
        var newSouvenir = items.Any(item => item.TypeName.GetItemFactory() is SouvenirItemConfig souvenir && Wallet.Economy.AmountOf(souvenir) < 1);
        using var paid = new PaidRewards(items, reason, useMultiplier ? WendlowUserDataManager.GetDiceMultiplier() : 1);
        await (after ?? Task.CompletedTask);
        while (paid.Waiting is [var next, ..])
        {
            // The other visuals are not for what has a show of its own, nor for what follows it.
            if (next.Amount >= 0 && next.TypeName.GetItemFactory() is IStandaloneCollectView)
                overrideVisuals = null;
            await paid.Show(next, Scene.Tagged(RewardView), spawnPosition, token, duration, overrideVisuals);
        }
        if (newSouvenir)
            WendlowUserDataManager.RefreshExperience();
    }
}
