namespace Wendlow;

/// Opens what the player has won, wherever that was. Whoever quits before sees it the next time.
partial class HomeViewController
{
    Task _openingLoot = Task.CompletedTask;

    /// In this order.
    public IReadOnlyList<ScriptableObjectItemConfig> Loot { get; set; } = [];

    /// It takes a while to play them, so they never greet her at a start.
    public IReadOnlyList<ScriptableObjectItemConfig> Games { get; set; } = [];

    static Node? RewardAnchor => Scene.Tagged(WendlowManager.RewardView);

    /// A second caller waits for the first, so nothing is revealed twice.
    public Task TryOpenAvailableLoot(CancellationToken token, bool atStart = false) =>
        _openingLoot.IsCompleted ? _openingLoot = OpenLoot(atStart ? Loot : [.. Loot, .. Games], token) : _openingLoot;

    async Task OpenLoot(IReadOnlyList<ScriptableObjectItemConfig> types, CancellationToken token)
    {
        foreach (var type in types)
            if (_economy.GetItem(type) is { Amount: > 0 } held)
                await EconomyManager.Instance.AnimateCollection(held, RewardAnchor, default, token);
    }
}
