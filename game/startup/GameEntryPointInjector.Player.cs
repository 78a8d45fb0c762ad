/*
 * Brings in the player's account, then builds the economy around her document and hands it to the
 * manager and the home screen. MakeEconomy fills EconomyInjector, which the methods below it read,
 * so it must run first.
 */
namespace Wendlow;

partial class GameEntryPointInjector
{
    internal ConfigEconomyInjector EconomyInjector { get; private set; } = null!;

    async Task ConnectPlayer()
    {
        await _connection.InitPlayerData();
        // Recovery receives InitPlayerData as a function, so it can ask for the player's data
        // again itself.
        await new JourneyRecovery(assets.Safekeeping.RecoveryDialog).Run(_flowStack, _connection.InitPlayerData);
        Log.Info($"Wendlow Player ID: {OlvixApi.PlayerID}");
    }

    /// <summary>
    /// The clock is passed as a function, so the economy reads the service's time when it needs it
    /// and not once here.
    /// </summary>
    void MakeEconomy() => EconomyInjector = assets.Items.MakeEconomy(WendlowManager.UserDataManager, () => OlvixApi.AssumedBackendTime);

    /// <summary>
    /// The corrections object is made now and only its Run waits for the refresh, so
    /// _starDestinations must be loaded before this step.
    /// </summary>
    void CorrectAtFirstRefresh() =>
        EconomyInjector.Economy.OnFirstRefresh = new ProgressCorrections(assets, EconomyInjector.Economy, _starDestinations).Run;

    void OverrideItemTypes()
    {
        // Without a remote value nothing is overridden. A list that is null counts as empty, and
        // new items go ahead of changed ones.
        if (FirebaseManager.HasRemoteConfigValue(EconomyOverrideConfig.Key)
            && FirebaseManager.GetRemoteConfigValue<EconomyOverrideConfig>(EconomyOverrideConfig.Key) is { } overrides)
            EconomyInjector.OverrideConfig([.. overrides.NewItems ?? [], .. overrides.Items ?? []]);
    }

    void StartEconomyManager()
    {
        var items = assets.Items;
        EconomyManager.Instance.Init(EconomyInjector.Economy, items.Cash, items.Experience, items.CollectVisuals, items.CostVisuals);
        EconomyInjector.Economy.Purchased += Wallet.ReportPurchase;
        // Rewards fly from the manager's own node: it outlasts every screen, and what is shown below it lies over them all.
        EconomyManager.Instance.Tag = WendlowManager.RewardView;
    }

    void TakeUpJourney()
    {
        WendlowUserDataManager.InitCurrentJourney();
        assets.Home.HomeScreen.Init(WendlowManager.DataManager, EconomyInjector.Economy, assets.Quests.QuestsInjector.QuestSystem, WendlowManager.Progression);
    }
}
