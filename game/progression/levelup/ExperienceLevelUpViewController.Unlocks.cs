namespace Wendlow;

/// What the home screen has to hear of new levels. The features open by themselves, as the player owns their unlocks from now on.
partial class ExperienceLevelUpViewController
{
    public HomeViewController HomeViewController { get; set; } = null!;
    public HelpCityTabViewController HelpCityTabViewController { get; set; } = null!;
    public SequenceTriggerHandle AfterMultiplierUnlockedOnboarding { get; set; } = null!;
    public SequenceTriggerHandle SpinWheelUnlockedOnboarding { get; set; } = null!;
    public ScriptableObjectItemConfig? SouvenirCrateItemConfig { get; set; }
    public ScriptableObjectItemConfig? DailyStreakItem { get; set; }
    public ScriptableObjectItemConfig? MultiplierLevelUpItem { get; set; }
    public ScriptableObjectItemConfig? SpinWheelLevelUpItem { get; set; }
    public UpgradeItemConfig? TeamsUpgrade { get; set; }

    static bool Brings(TierReward level, ScriptableObjectItemConfig? type) => level.Rewards.Any(reward => reward.ItemConfig.TypeName == type?.TypeName);

    /// The locals take no more help until the tutorial of what has opened has had its turn.
    void AnnounceOnboardings(TierReward level)
    {
        if (Brings(level, MultiplierLevelUpItem))
            HelpCityTabViewController.SetPendingOnboarding();
        if (Brings(level, SpinWheelLevelUpItem))
            HelpCityTabViewController.SetPendingOnboarding();
    }

    /// Multiplier and wheel are hers already, but stay hidden until their tutorials show them.
    void ApplyUnlocks(TierReward level)
    {
        if (Brings(level, DailyStreakItem))
        {
            HomeViewController.ForceRefreshDaily();
            HomeViewController.HomeViewTabViewController.UpdateUI();
        }
        if (Brings(level, MultiplierLevelUpItem))
        {
            HomeViewController.ForceHideMultiplier();
            HomeViewController.AddOnboardingToTrigger(AfterMultiplierUnlockedOnboarding);
        }
        if (Brings(level, SpinWheelLevelUpItem))
        {
            HomeViewController.ForceHideSpinWheel();
            HomeViewController.AddOnboardingToTrigger(SpinWheelUnlockedOnboarding);
        }
        if (Brings(level, TeamsUpgrade))
            HomeViewController.OnTeamsUnlocked();
        // Souvenirs bring points.
        if (Brings(level, SouvenirCrateItemConfig))
            WendlowUserDataManager.UpdatePlayerScore();
    }
}
