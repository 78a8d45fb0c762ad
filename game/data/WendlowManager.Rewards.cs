namespace Wendlow;

/// The one way in which rewards are paid: the player has everything at once, then sees how it arrives.
partial class WendlowManager
{
    /// Seen where rewards fly from, unless somebody says another place.
    public const string RewardView = "RewardView";

    /// Negative amounts are taken. `reason` is for the statistics; what is seen begins when `after` has ended.
    public static Task GiveEconomyRewardsSafely(IEconomyItem item, string reason, CancellationToken token,
        Vector3 spawnPosition = default, bool useMultiplier = false, float duration = 1, ItemVisualsHandle? overrideVisuals = null, Task? after = null) =>
        GiveEconomyRewardsSafely([item], reason, token, spawnPosition, useMultiplier, duration, overrideVisuals, after);

    public static async Task GiveEconomyRewardsSafely(IReadOnlyList<IEconomyItem> items, string reason, CancellationToken token,
        Vector3 spawnPosition = default, bool useMultiplier = false, float duration = 1, ItemVisualsHandle? overrideVisuals = null, Task? after = null)
    {
        var economy = EconomyManager.Instance.Economy;
        var waiting = new List<IEconomyItem>();
        try
        {
            foreach (var item in items)
                if (economy.GetFactory(item.TypeName) is { } type)
                {
                    var given = item.Copy();
                    if (useMultiplier)
                        given.Amount = (int)Math.Min((long)given.Amount * WendlowUserDataManager.GetDiceMultiplier(), int.MaxValue);
                    economy.PauseItemUpdatedCallbacks(type);
                    waiting.Add(given);
                    economy.AddItem(given);
                    Report(given, reason);
                }
                else
                    Log.Error($"There is no item type \"{item.TypeName}\", so {item.Amount} of it are lost.");
            await (after ?? Task.CompletedTask);
            var anchor = Scene.Tagged(RewardView);
            while (waiting is [var next, ..])
            {
                // This lets the counter go at the end.
                if (next.Amount < 0)
                    await EconomyManager.Instance.AnimateRemoval(next, anchor, token, duration, overrideVisuals);
                else
                    await EconomyManager.Instance.AnimateCollection(next, anchor, spawnPosition, token, duration, overrideVisuals);
                waiting.RemoveAt(0);
            }
        }
        finally
        {
            foreach (var item in waiting)
                economy.ResumeItemUpdatedCallbacks(economy.GetFactory(item.TypeName), withUpdate: true);
        }
    }

    /// What is in a bundle counts by itself.
    static void Report(IEconomyItem item, string reason)
    {
        foreach (var part in item is IBundleItem bundle ? bundle.ChildItems : [item])
            if (item.Amount > 0)
                CurrencyTracker.Instance?.CurrencyGot(part.TypeName, part.Amount, reason);
            else if (item.Amount < 0)
                CurrencyTracker.Instance?.CurrencyUsed(part.TypeName, -part.Amount, reason);
    }
}
