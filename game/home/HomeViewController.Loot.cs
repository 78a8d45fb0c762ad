namespace Wendlow;

/// Opens what the player has won, wherever that was. Whoever quits before sees it the next time.
partial class HomeViewController
{
    Task _openingLoot = Task.CompletedTask;

    static Node? RewardAnchor => Scene.Tagged(WendlowManager.RewardView);

    /// A second caller waits for the first, so nothing is revealed twice.
    public Task TryOpenAvailableLoot(CancellationToken token, bool atStart = false) =>
        _openingLoot.IsCompleted ? _openingLoot = OpenLoot(atStart, token) : _openingLoot;

    /// What arrives opens itself, and is spent by that. A flag game takes a while, so none greets her at a start.
    async Task OpenLoot(bool atStart, CancellationToken token)
    {
        var loot = Assets.Collectibles.Loot;
        foreach (var type in atStart ? loot : [.. loot, Assets.PinGame.PinGamePropagator])
            if (_economy.GetItem(type) is { Amount: > 0 } held)
                await EconomyManager.Instance.AnimateCollection(held, RewardAnchor, default, token);
    }
}
