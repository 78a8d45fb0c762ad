namespace Wendlow;

/// Opens what the player has won, wherever that was. Whoever quits before sees it the next time.
partial class HomeViewController
{
    /// In this order.
    public IReadOnlyList<CurrencyItemConfig> Loot { get; set; } = [];

    public async Task TryOpenAvailableLoot(CancellationToken token)
    {
        var economy = Wallet.Economy;
        foreach (var type in Loot)
            if (economy.GetItem(type) is { Amount: > 0 } held)
                await EconomyManager.Instance.AnimateCollection(held, Scene.Tagged(WendlowManager.RewardView), default, token);
    }
}
