namespace Wendlow;

/// What the player owns and where she is.
partial class GameEntryPointInjector
{
    /// Three questions and a shield: so a newcomer sees at once what the game is about.
    static readonly int[] FirstDiceRolls = [4, 2, 5, 5];

    internal ConfigEconomyInjector Injector { get; private set; } = null!;

    async Task ConnectPlayer()
    {
        await _connection.InitPlayerData();
        await new JourneyRecovery(assets.Safekeeping.RecoveryDialog).Run(_flowStack, _connection.InitPlayerData);
        Log.Info($"Wendlow Player ID: {OlvixApi.PlayerID}");
    }

    void MakeEconomy() => Injector = assets.Items.MakeEconomy(WendlowManager.UserDataManager, () => OlvixApi.AssumedBackendTime);

    void OverrideItemTypes()
    {
        if (FirebaseManager.HasRemoteConfigValue(EconomyOverrideConfig.Key)
            && FirebaseManager.GetRemoteConfigValue<EconomyOverrideConfig>(EconomyOverrideConfig.Key) is { } overrides)
            Injector.OverrideConfig([.. overrides.NewItems ?? [], .. overrides.Items ?? []]);
    }

    void StartEconomyManager()
    {
        var items = assets.Items;
        EconomyManager.Instance.Init(Injector.Economy, items.Cash, items.Experience, items.CollectVisuals, items.CostVisuals);
    }

    void TakeUpJourney()
    {
        var economy = Injector.Economy;
        WendlowUserDataManager.InitCurrentJourney();
        if (WendlowUserDataManager.WasFirstStart)
            StartNewJourney(economy);
    }

    /// A new traveller sets out with the same things, whatever is left of an interrupted first start.
    void StartNewJourney(Economy economy)
    {
        foreach (var item in assets.Items.StartBundle.ChildItems())
            if (economy.GetItem(economy.GetFactory(item.TypeName)) is { Amount: > 0 } held)
                economy.RemoveItem(held);
        Wallet.Earn(assets.Items.StartBundle.Create(1), "New journey");
        assets.Home.Board.QueueDiceRolls([.. FirstDiceRolls]);
    }
}
