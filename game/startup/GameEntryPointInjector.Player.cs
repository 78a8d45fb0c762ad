namespace Wendlow;

partial class GameEntryPointInjector
{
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
        Injector.Economy.Purchased += Wallet.ReportPurchase;
        // Rewards fly from the manager's own node: it outlasts every screen, and what is shown below it lies over them all.
        EconomyManager.Instance.Tag = WendlowManager.RewardView;
    }

    void TakeUpJourney()
    {
        WendlowUserDataManager.InitCurrentJourney();
        assets.Home.HomeScreen.Init(WendlowManager.DataManager, Injector.Economy, assets.Quests.QuestsInjector.QuestSystem, WendlowManager.Progression);
    }
}
