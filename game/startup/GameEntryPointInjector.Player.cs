namespace Wendlow;

/// What the player owns and where she is.
partial class GameEntryPointInjector
{
    /// Three questions and a shield: so a newcomer sees at once what the game is about.
    static readonly int[] FirstDiceRolls = [4, 2, 5, 5];

    /// Everything that can be owned is known by now.
    void StartEconomy(ConfigEconomyInjector injector)
    {
        var items = assets.Items;
        injector.AddItemConfigs(WendlowManager.Cities.SelectMany(city => city.ItemConfigs));
        items.Dice.OverriddenConfig = FirebaseManager.GetRemoteConfigValue<DiceSettings>("dice_settings")?.GetOverrideConfig();
        injector.ResolveDependencies();
        EconomyManager.Instance.Init(injector.Economy, items.Cash, items.Experience, items.CollectVisuals, items.CostVisuals);
        WendlowUserDataManager.FollowShields(injector.Economy, items.ShieldItemConfig, items.NoCapShieldItemConfig);
        WendlowUserDataManager.InitCurrentJourney();
        WendlowUserDataManager.FollowScore(injector.Economy);
        ReopenLostLevels(injector.Economy);
        if (WendlowUserDataManager.WasFirstStart)
            StartNewJourney(injector.Economy);
    }

    /// When points have become worth less, levels that the player has lost can be reached again.
    void ReopenLostLevels(Economy economy)
    {
        var experience = (TieredCurrencyItem)economy.GetItem(assets.Items.Experience)!;
        var reached = assets.Items.Experience.TierGoals.Count(goal => goal <= experience.Amount);
        if (!experience.IsTierClaimed(reached))
            return;
        experience.UnclaimTiersAboveCurrentAmount(reached);
        economy.UpdateItem(experience);
    }

    /// A new traveller sets out with the same things, whatever is left of an interrupted first start.
    void StartNewJourney(Economy economy)
    {
        foreach (var (type, _) in assets.Items.StartBundle.BundleItems)
            if (economy.GetItem(type) is { Amount: > 0 } held)
                economy.RemoveItem(held);
        economy.AddItem(assets.Items.StartBundle.Create(1));
        assets.Home.Board.QueueDiceRolls(FirstDiceRolls);
        WendlowUserDataManager.WasFirstStart = false;
    }
}
