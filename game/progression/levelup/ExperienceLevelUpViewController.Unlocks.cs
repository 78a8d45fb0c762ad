namespace Wendlow;

/// What the home screen has to hear of new levels. The features open by themselves, as the player owns their unlocks from now on.
partial class ExperienceLevelUpViewController
{
    public HomeViewController HomeViewController { get; set; } = null!;
    public HelpCityTabViewController HelpCityTabViewController { get; set; } = null!;
    public SequenceTriggerHandle AfterMultiplierUnlockedOnboarding { get; set; } = null!;
    public SequenceTriggerHandle SpinWheelUnlockedOnboarding { get; set; } = null!;
    public ScriptableObjectItemConfig? SouvenirCrateItemConfig { get; set; }

    static bool Brings(TierReward level, ScriptableObjectItemConfig? type) => level.Rewards.Any(reward => reward.ItemConfig.TypeName == type?.TypeName);

    /// The locals take no more help until the tutorial of what has opened has had its turn.
    void AnnounceOnboardings(TierReward level)
    {
        if (Brings(level, HomeViewController.Items.DiceMultiplierUnlock) || Brings(level, HomeViewController.Items.SpinWheelUnlock))
            HelpCityTabViewController.SetPendingOnboarding();
    }

    /// Multiplier and wheel are hers already, but stay hidden until their tutorials show them.
    void HideUnlocks(TierReward level)
    {
        if (Brings(level, HomeViewController.Items.DiceMultiplierUnlock))
            HomeViewController.ForceHideMultiplier();
        if (Brings(level, HomeViewController.Items.SpinWheelUnlock))
            HomeViewController.ForceHideSpinWheel();
    }

    void ApplyUnlocks(TierReward level)
    {
        if (Brings(level, HomeViewController.Items.DailyStreakUnlock))
        {
            HomeViewController.ForceRefreshDaily();
            HomeViewController.HomeViewTabViewController.UpdateUI();
        }
        if (Brings(level, HomeViewController.Items.DiceMultiplierUnlock))
            HomeViewController.AddOnboardingToTrigger(AfterMultiplierUnlockedOnboarding);
        if (Brings(level, HomeViewController.Items.SpinWheelUnlock))
            HomeViewController.AddOnboardingToTrigger(SpinWheelUnlockedOnboarding);
        if (Brings(level, HomeViewController.Items.TeamsUnlock))
            HomeViewController.OnTeamsUnlocked();
        // Souvenirs bring points.
        if (Brings(level, SouvenirCrateItemConfig))
            WendlowUserDataManager.UpdatePlayerScore();
    }
}
