namespace Wendlow;

/// Opens what the player has won, wherever that was. Whoever quits before sees it the next time.
partial class HomeViewController
{
    Task _openingLoot = Task.CompletedTask;

    /// In this order.
    public IReadOnlyList<ScriptableObjectItemConfig> Loot { get; set; } = [];

    static Node? RewardAnchor => Scene.Tagged(WendlowManager.RewardView);

    /// A second caller waits for the first, so nothing is revealed twice.
    public Task TryOpenAvailableLoot(CancellationToken token) => _openingLoot.IsCompleted ? _openingLoot = OpenLoot(token) : _openingLoot;

    async Task OpenLoot(CancellationToken token)
    {
        foreach (var type in Loot)
            if (_economy.GetItem(type) is { Amount: > 0 } held)
                await EconomyManager.Instance.AnimateCollection(held, RewardAnchor, default, token);
    }
}
