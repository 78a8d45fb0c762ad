/*
 * Creates the player's document and gives it the item types and counters it works with. The steps
 * run in a fixed order: OpenDocument needs the DataManager that ConnectContent makes,
 * FollowBalances needs the economy from MakeEconomy, and CountScore and FollowScore come once the
 * economy has been resolved.
 */
namespace Wendlow;

/// Ties the player's document to the balances that it follows.
partial class GameEntryPointInjector
{
    static void OpenDocument()
    {
        // MakeEconomy is handed this object, so it must exist before the economy is built.
        WendlowManager.UserDataManager = new();
        // For a developer this replaces the index that ConnectContent fetched, so it has to run
        // after that step.
        if (!WendlowUserDataManager.HasDevMode)
            return;
        Log.Info("Developer Mode Enabled - Clearing Cache Index");
        WendlowManager.DataManager.CacheIndex = WendlowDataManager.NoCacheIndex;
    }

    void FollowBalances() => WendlowUserDataManager.Init(EconomyInjector.Economy, assets.Questions.DifficultyMapping, new DocumentItems
    {
        ProgressionCurrency = assets.Items.Experience,
        Dice = assets.Items.Dice,
        GoldPass = assets.Items.GoldPass,
        DiamondPass = assets.Items.DiamondPass,
        GoldToDiamondPass = assets.Items.GoldToDiamondPass,
        LifeBuoy = assets.Items.ShieldItemConfig,
        NoCapShield = assets.Items.NoCapShieldItemConfig,
        ThousandExperience = assets.Items.ThousandExperience,
        MultiplierUnlock = assets.Items.DiceMultiplierUnlock,
    });

    /// Levels that are reached stay unclaimed: only who pays one marks it.
    static void CountScore()
    {
        WendlowUserDataManager.UpdatePlayerScore();
        Log.Info("Economy done");
    }

    void FollowScore()
    {
        var counters = WendlowUserDataManager.CorrectAnswerCounters.Append(assets.Items.ThousandExperience.TypeName);
        // OfType leaves out null and whatever is not an IItemFactory, so such a counter adds
        // nothing to the score.
        WendlowUserDataManager.AddScoreItemFactories(counters.Select(EconomyInjector.Economy.GetFactory).OfType<IItemFactory>());
        foreach (var city in WendlowManager.Cities)
            WendlowUserDataManager.AddScoreItemFactories(city.ItemConfigs);
        WendlowUserDataManager.AddScoreItemFactories(assets.Collectibles.SpecialSouvenirList.GetSouvenirItems());
    }
}
